import type { SyncDatesManger } from "../dates/SyncDatesManger";
import type { ProgressRefresher } from "../listeners/ProgressRefresher";
import { ApiAccessProgress } from "../requests/ApiAccessProgress";
import { SyncUnit } from "../SyncUnit";
import { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";
import type { ProgressAnswer, ProgressSaver } from "./ProgressSaver";

export class ProgressSyncUnit extends AbstractParentSyncUnit {
  protected override syncUnit = SyncUnit.PROGRESS;

  constructor(
    dates: SyncDatesManger,
    private readonly saver: ProgressSaver,
    private readonly refresher: ProgressRefresher,
  ) {
    super(dates);
  }

  override abort(): void {
    super.abort();
    this.refresher.setLoading(false);
  }

  protected override async proceed(): Promise<void> {
    this.refresher.setLoading(true);
    try {
      await this.exchange(
        ApiAccessProgress.getAllProgressRequest<ProgressAnswer>(),
        async (answer) => {
          await this.saver.saveFromServer(answer);
          this.refresher.setProgressFromServer(answer.data);
        },
      );
    } finally {
      this.refresher.setLoading(false);
    }
  }
}
