import { DateManager } from "@/core/helpers/DateManager";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";

/** The table and column of the favorite flag, and the date column that changes with it. */
const MARKS = {
  content: { table: TABLES.LEARNING, mark: "isfavorite", date: "adddate", others: {} },
  flashcard: {
    table: TABLES.USER_FLASHCARD,
    mark: "is_favorite",
    date: "date_subscribe",
    // The learner stays subscribed to a set that is no longer a favorite.
    others: { is_subscribed: true },
  },
};

/** The kinds of items that can be favorites. */
type FavoriteKind = keyof typeof MARKS;

export const isFavoriteKind = (kind: string): kind is FavoriteKind => kind in MARKS;

export async function isFavorite(kind: string, id: number): Promise<boolean> {
  if (!isFavoriteKind(kind)) return false;
  const { table, mark } = MARKS[kind];
  return Boolean(await CurrentDatabase.getValue(`SELECT ${mark} FROM ${table} WHERE pk = ?`, [id]));
}

export async function markFavorite(
  inserter: DatabaseInsertHelper,
  kind: FavoriteKind,
  id: number,
  isMarked: boolean,
): Promise<void> {
  const { table, mark, date, others } = MARKS[kind];
  const found = `SELECT ${date} FROM ${table} WHERE pk = ?`;
  const before = (await CurrentDatabase.getValue<number>(found, [id])) ?? 0;
  // A negative date hides an item from the recently used ones. It stays hidden if it is unmarked.
  const isHidden = !isMarked && before < 0;
  const now = isHidden ? before : new DateManager().currentTimestamp();
  const row = { pk: id, [mark]: isMarked, [date]: now, ...others };
  await inserter.insertFields(table, Object.keys(row), [Object.values(row)]);
}
