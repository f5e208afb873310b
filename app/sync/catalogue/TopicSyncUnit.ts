import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { ApiAccessCoreData } from "../requests/ApiAccessCoreData";
import { SyncUnit } from "../SyncUnit";
import { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";
import type { TopicSaver, TopicsAnswer } from "./TopicSaver";

export class TopicSyncUnit extends AbstractParentSyncUnit {
  protected override syncUnit = SyncUnit.TOPICS;

  constructor(
    dates: SyncDatesManger,
    private readonly saver: TopicSaver,
  ) {
    super(dates);
  }

  protected override async proceed(): Promise<void> {
    const request = ApiAccessCoreData.getTopicsRequest<TopicsAnswer>();
    await this.exchange(request, (answer) => this.saver.saveFromServer(answer));
  }
}
