import { CurrentDatabase } from "@/database/CurrentDatabase";
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import type { DatabaseRemoveHelper } from "@/database/writing/DatabaseRemoveHelper";
import type { ListedContent } from "./ContentListResponse";

const isAdded = ({ action }: ListedContent) => action === "add";

/** Saves the learner's favorite and recently used items, which share one table. */
export class LearningContentSaver {
  constructor(
    private readonly insertHelper: DatabaseInsertHelper,
    private readonly removeHelper: DatabaseRemoveHelper,
    private readonly database = CurrentDatabase,
  ) {}

  async saveFromServer(
    favorites: readonly ListedContent[] | undefined,
    nowLearning: readonly ListedContent[] | undefined,
  ): Promise<void> {
    await this.saveFavorites(favorites);
    await this.saveNowLearning(nowLearning);
  }

  /**
   * Keeps the rows of former favorites, because they may still be recently used items. A negative
   * date means "not recently used". It stays negative if the server sends a favorite again.
   */
  async saveFavorites(list: readonly ListedContent[] = []): Promise<void> {
    if (list.length === 0) return;
    const idsWhere = async (condition: string) =>
      new Set(
        await this.database.getColumn<number>(
          `SELECT pk FROM ${TABLES.LEARNING} WHERE ${condition}`,
        ),
      );
    const recent = await idsWhere("adddate > 0");
    const hiddenFavorites = await idsWhere("adddate < 0 AND isfavorite = 1");
    await this.insertHelper.insertFields(
      TABLES.LEARNING,
      ["pk", "isfavorite", "adddate"],
      list.map((entry) => {
        const { content_id: id, date } = entry;
        if (isAdded(entry)) return [id, 1, hiddenFavorites.has(id) ? -date : date];
        return [id, 0, recent.has(id) ? date : -date];
      }),
    );
  }

  async saveNowLearning(list: readonly ListedContent[] = []): Promise<void> {
    await this.removeNowLearning(
      list.filter((entry) => !isAdded(entry)).map(({ content_id, date }) => [content_id, date]),
    );
    await this.insertHelper.insertFields(
      TABLES.LEARNING,
      ["pk", "adddate"],
      list.filter(isAdded).map(({ content_id, date }) => [content_id, date]),
    );
  }

  /**
   * Removes items from the recently used ones, unless they were used again after their removal. The
   * row of a favorite is kept, but its date becomes negative.
   */
  async removeNowLearning(removed: readonly (readonly [id: number, date: number])[]) {
    if (removed.length === 0) return;
    const favorites = await this.database.getList<{ pk: number; adddate: number }>(
      `SELECT pk, adddate FROM ${TABLES.LEARNING} WHERE isfavorite = 1`,
    );
    const dates = new Map(favorites.map(({ pk, adddate }) => [pk, adddate]));
    await this.removeHelper.removeIfMadeUntil(
      TABLES.LEARNING,
      "adddate",
      removed.filter(([id]) => !dates.has(id)),
    );
    const hidden = removed.flatMap(([id, date]) => {
      const added = dates.get(id) ?? 0;
      return added > 0 && added <= date ? [[id, -added]] : [];
    });
    await this.insertHelper.insertFields(TABLES.LEARNING, ["pk", "adddate"], hidden);
  }
}
