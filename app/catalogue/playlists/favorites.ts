import { DateManager } from "@/core/helpers/DateManager";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";

/** Where the mark stands, and the date that moves with it. */
const MARKS = {
  content: { table: TABLES.LEARNING, mark: "isfavorite", date: "adddate", others: {} },
  flashcard: {
    table: TABLES.USER_FLASHCARD,
    mark: "is_favorite",
    date: "date_subscribe",
    // Also a set that is no favourite any more stays one that the learner follows.
    others: { is_subscribed: true },
  },
};

/** Nothing else can be a favourite. */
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
  // What was taken out of Recently Used doesn't turn up there again because it is no favourite any more.
  const isHidden = !isMarked && before < 0;
  const now = isHidden ? before : new DateManager().currentTimestamp();
  const row = { pk: id, [mark]: isMarked, [date]: now, ...others };
  await inserter.insertFields(table, Object.keys(row), [Object.values(row)]);
}
