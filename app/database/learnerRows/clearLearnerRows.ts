import type { Database } from "../Database";
import { ALIAS, columnOf } from "../schema/ALIAS";
import { LEARNER_TABLES, TABLES } from "../schema/TABLES";
import { DatabaseRemoveHelper } from "../writing/DatabaseRemoveHelper";
import { DatabaseTableManager } from "../writing/DatabaseTableManager";

/** What a learner did goes; contents, dictionary, catalogue and the service's own sets stay. */
export async function clearLearnerRows(database: Database): Promise<void> {
  const tables = new DatabaseTableManager(database);
  const remover = new DatabaseRemoveHelper(database);
  const isOfficial = columnOf(ALIAS.FLASHCARD.IS_OFFICIAL);
  await Promise.all(
    Object.values(LEARNER_TABLES).map((table) =>
      table === TABLES.FLASHCARD
        ? remover.removeWithFieldData(table, isOfficial, [0])
        : tables.clearTable(table),
    ),
  );
}
