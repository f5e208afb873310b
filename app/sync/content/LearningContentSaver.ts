import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import type { DatabaseRemoveHelper } from "@/database/writing/DatabaseRemoveHelper";
import type { ListedContent } from "./ContentListAnswer";

const isAdded = ({ action }: ListedContent) => action === "add";

/** Favourites and the recently used contents: one table holds both. */
export class LearningContentSaver {
  constructor(
    private readonly insertHelper: DatabaseInsertHelper,
    private readonly removeHelper: DatabaseRemoveHelper,
  ) {}

  async saveFromServer(
    favorites: readonly ListedContent[] | undefined,
    nowLearning: readonly ListedContent[] | undefined,
  ): Promise<void> {
    await this.saveFavorites(favorites);
    await this.saveNowLearning(nowLearning);
  }

  /** A former favourite may still be a recently used content: its row stays. */
  async saveFavorites(list: readonly ListedContent[] = []): Promise<void> {
    await this.insertHelper.insertFields(
      TABLES.LEARNING,
      ["pk", "isfavorite", "adddate"],
      list.map((entry) => [entry.content_id, isAdded(entry) ? 1 : 0, entry.date]),
    );
  }

  /** What became a favourite after its removal stays: that is the same row. */
  async saveNowLearning(list: readonly ListedContent[] = []): Promise<void> {
    const removed = list.filter((entry) => !isAdded(entry));
    await this.removeHelper.removeIfMadeUntil(
      TABLES.LEARNING,
      "adddate",
      removed.map(({ content_id, date }) => [content_id, date]),
    );
    await this.insertHelper.insertFields(
      TABLES.LEARNING,
      ["pk", "adddate"],
      list.filter(isAdded).map(({ content_id, date }) => [content_id, date]),
    );
  }
}
