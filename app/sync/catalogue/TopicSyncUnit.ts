/*
 * Downloads the topics and stores them. The unit supplies the request and the reader, and the
 * saver writes the result to the topic table. `readTopics` is also the source of the response type
 * that both classes use, so the two can't drift apart.
 */
import { type Infer, read } from "@/api/responseReaders";
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import { ApiAccessCoreData } from "../requests/ApiAccessCoreData";
import { SyncUnit } from "../SyncUnit";
import { DownloadingSyncUnit } from "../units/DownloadingSyncUnit";

const readTopics = read.record({
  data: read.list(read.record({ id: read.number, name: read.text }, { popularity: read.number })),
});
type TopicsResponse = Infer<typeof readTopics>;

export class TopicSyncUnit extends DownloadingSyncUnit<TopicsResponse> {
  protected override syncUnit = SyncUnit.TOPICS;
  protected override readResponse = readTopics;

  protected override createRequest() {
    return ApiAccessCoreData.getTopicsRequest();
  }
}

export class TopicSaver {
  constructor(private readonly insertHelper: DatabaseInsertHelper) {}

  /**
   * This only inserts, so a topic that is no longer in the response keeps its row.
   */
  async saveFromServer({ data }: TopicsResponse): Promise<void> {
    const columns = { id: "pk", name: "name", popularity: "popularity" };
    await this.insertHelper.insertWithMap(TABLES.TOPIC, columns, data);
  }
}
