import type { Database } from "../Database";
import { ALIAS, columnOf } from "../schema/ALIAS";
import { LEARNER_TABLES, OLD_LEARNER_TABLES, TABLES } from "../schema/TABLES";
import { DatabaseRemoveHelper } from "../writing/DatabaseRemoveHelper";
import { DatabaseTableManager } from "../writing/DatabaseTableManager";

/**
 * Deletes the learner's data, but not the words in the learner's own flashcard sets: callers that
 * also want to delete those do so first (`clearWords`).
 */
export async function clearLearnerRows(database: Database): Promise<void> {
  const tables = new DatabaseTableManager(database);
  const remover = new DatabaseRemoveHelper(database);
  const isOfficial = columnOf(ALIAS.FLASHCARD.IS_OFFICIAL);
  // Not in parallel: a full disk ends the transaction, and later deletions couldn't be rolled back.
  for (const table of Object.values(LEARNER_TABLES)) {
    if (table === TABLES.FLASHCARD) await remover.removeWithFieldData(table, isOfficial, [0]);
    else await tables.clearTable(table);
  }
  // Otherwise, a migration that is still pending would bring these rows back.
  for (const table of Object.values(OLD_LEARNER_TABLES)) await tables.dropTable(table);
}
