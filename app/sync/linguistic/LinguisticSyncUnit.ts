import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { ApiFreeCoreData } from "../requests/ApiFreeCoreData";
import { SyncUnit } from "../SyncUnit";
import { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";
import type { LinguisticAnswer, LinguisticSaver } from "./LinguisticSaver";

export class LinguisticSyncUnit extends AbstractParentSyncUnit {
  protected override syncUnit = SyncUnit.LINGUISTIC;
  protected override minimumIntervalBetweenSyncSEC = 86400;

  constructor(
    dates: SyncDatesManger,
    private readonly saver: LinguisticSaver,
  ) {
    super(dates);
  }

  protected override async proceed(): Promise<void> {
    const request = ApiFreeCoreData.getLinguisticRequest<LinguisticAnswer>(
      this.lastSyncedTimestamp,
    );
    await this.exchange(request, (answer) => this.saver.saveFromServer(answer));
  }
}
