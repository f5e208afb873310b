/*
 * Replaces the topic rows of the items that come with topics. `topicsOf` splits the server's text,
 * and `saveFromServerList` deletes the old rows of these items before it inserts one row for each
 * topic.
 */
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import type { DatabaseRemoveHelper } from "@/database/writing/DatabaseRemoveHelper";
import { type BrowseContent, idOfContent } from "./ContentListResponse";

/**
 * "4,,9" gives "4" and "9". Blank parts have to go, because they would be parsed as NaN below.
 */
const topicsOf = ({ topics }: BrowseContent) =>
  (topics ?? "").split(",").filter((topic) => topic.trim() !== "");

export class ContentTopicsSaver {
  constructor(
    private readonly insertHelper: DatabaseInsertHelper,
    private readonly removeHelper: DatabaseRemoveHelper,
  ) {}

  /** If an item comes without topics, its old ones are kept. */
  async saveFromServerList(browse: readonly BrowseContent[]): Promise<void> {
    const contents = browse.filter((entry) => idOfContent(entry) && topicsOf(entry).length > 0);
    const ids = new Set(contents.map(idOfContent));
    // Without this step, topics that an item no longer has would stay.
    await this.removeHelper.removeWithFieldData(TABLES.CONTENT_TOPIC, "content_id", [...ids]);
    await this.insertHelper.insertFields(
      TABLES.CONTENT_TOPIC,
      ["content_id", "topic_id"],
      contents.flatMap((entry) =>
        topicsOf(entry).map((topic) => [idOfContent(entry), Number.parseInt(topic, 10)]),
      ),
    );
  }
}
