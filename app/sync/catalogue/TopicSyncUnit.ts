import { ApiAccessCoreData } from "../requests/ApiAccessCoreData";
import { SyncUnit } from "../SyncUnit";
import { DownloadingSyncUnit } from "../units/DownloadingSyncUnit";
import type { TopicsAnswer } from "./TopicSaver";

export class TopicSyncUnit extends DownloadingSyncUnit<TopicsAnswer> {
  protected override syncUnit = SyncUnit.TOPICS;

  protected override createRequest() {
    return ApiAccessCoreData.getTopicsRequest<TopicsAnswer>();
  }
}
