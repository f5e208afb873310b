import type { Database } from "../Database";
import { ALIAS, columnOf } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import { DatabaseRemoveHelper } from "../writing/DatabaseRemoveHelper";
import { DatabaseTableManager } from "../writing/DatabaseTableManager";

const BEFORE_FLASHCARDS = [
  TABLES.PROGRESS,
  TABLES.CONTENT_STATUS,
  TABLES.DAILY_GOAL_CALENDAR,
  TABLES.DOWNLOADED,
  TABLES.GAME_POINTS,
  TABLES.USER_FLASHCARD,
];
const AFTER_FLASHCARDS = [
  TABLES.ASSIGNMENTS,
  TABLES.COMPREHENSIBLE,
  TABLES.DAILY_STREAK,
  TABLES.FLUENCY,
  TABLES.LEARNING,
  TABLES.OFFLINE_CONNECTION,
  TABLES.OFFLINE_LIST,
  TABLES.PLAYLIST,
  TABLES.PLAYLIST_ITEM,
  TABLES.RATING,
  TABLES.VOCAB,
  TABLES.USER,
];

/** What a learner did goes; contents, dictionary and catalogue stay. */
export async function clearLearnerRows(database: Database): Promise<void> {
  const tables = new DatabaseTableManager(database);
  const clear = (table: string) => tables.clearTable(table);
  await Promise.all([
    ...BEFORE_FLASHCARDS.map(clear),
    new DatabaseRemoveHelper(database).removeWithFieldData(
      TABLES.FLASHCARD,
      columnOf(ALIAS.FLASHCARD.IS_OFFICIAL),
      [0],
    ),
    ...AFTER_FLASHCARDS.map(clear),
  ]);
}
