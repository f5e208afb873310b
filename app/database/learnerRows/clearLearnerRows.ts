import type { Database } from "../Database";
import { ALIAS, columnOf } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import { DatabaseRemoveHelper } from "../writing/DatabaseRemoveHelper";
import { DatabaseTableManager } from "../writing/DatabaseTableManager";

const LEARNER_TABLES = [
  TABLES.PROGRESS,
  TABLES.CONTENT_STATUS,
  TABLES.DAILY_GOAL_CALENDAR,
  TABLES.DOWNLOADED,
  TABLES.GAME_POINTS,
  TABLES.USER_FLASHCARD,
  TABLES.FLASHCARD,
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

/** What a learner did goes; contents, dictionary, catalogue and the service's own sets stay. */
export async function clearLearnerRows(database: Database): Promise<void> {
  const tables = new DatabaseTableManager(database);
  const remover = new DatabaseRemoveHelper(database);
  const isOfficial = columnOf(ALIAS.FLASHCARD.IS_OFFICIAL);
  await Promise.all(
    LEARNER_TABLES.map((table) =>
      table === TABLES.FLASHCARD
        ? remover.removeWithFieldData(table, isOfficial, [0])
        : tables.clearTable(table),
    ),
  );
}
