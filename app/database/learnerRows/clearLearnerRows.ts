import type { Database } from "../Database";
import { ALIAS, columnOf } from "../schema/ALIAS";
import { LEARNER_TABLES, OLD_LEARNER_TABLES, TABLES } from "../schema/TABLES";
import { DatabaseRemoveHelper } from "../writing/DatabaseRemoveHelper";
import { DatabaseTableManager } from "../writing/DatabaseTableManager";

/** What a learner did goes; contents, dictionary, catalogue and the service's own sets stay. */
export async function clearLearnerRows(database: Database): Promise<void> {
  const tables = new DatabaseTableManager(database);
  const remover = new DatabaseRemoveHelper(database);
  const isOfficial = columnOf(ALIAS.FLASHCARD.IS_OFFICIAL);
  // Not side by side: a full disk ends the transaction, and nothing would undo those after it.
  for (const table of Object.values(LEARNER_TABLES)) {
    if (table === TABLES.FLASHCARD) await remover.removeWithFieldData(table, isOfficial, [0]);
    else await tables.clearTable(table);
  }
  // Otherwise, a migration that is still pending would bring these rows back.
  for (const table of Object.values(OLD_LEARNER_TABLES)) await tables.dropTable(table);
}
