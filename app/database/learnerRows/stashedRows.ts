import type { Database } from "../Database";
import { LEARNER_TABLES, TABLES } from "../schema/TABLES";
import { DatabaseTableManager } from "../writing/DatabaseTableManager";
import { clearLearnerRows } from "./clearLearnerRows";

/**
 * The table in which a learner's rows are set aside while someone else uses the database, such as
 * "QVVocab_of_12". It is in the same file, so that rows can be moved in one transaction.
 */
const stashOf = (table: string, learnerId: number) => `${table}_of_${learnerId}`;

/**
 * The tables whose rows are set aside. They include the words of flashcard sets, because sets of
 * different learners may have the same IDs.
 */
export const MOVED_TABLES = [TABLES.FLASHCARD_WORD, ...Object.values(LEARNER_TABLES)];

export const ownSets = (table: string = TABLES.FLASHCARD) =>
  `SELECT pk FROM ${table} WHERE is_official = 0`;

function ownRows(table: string, learnerId: number): string {
  if (table === TABLES.USER) return `WHERE pk = ${learnerId}`;
  if (table === TABLES.FLASHCARD_WORD) return `WHERE flashcard IN (${ownSets()})`;
  return table === TABLES.FLASHCARD ? "WHERE is_official = 0" : "";
}

const clearWords = (database: Database, sets: string) =>
  database.execute(`DELETE FROM ${TABLES.FLASHCARD_WORD} WHERE flashcard IN (${sets})`);

/** Finds the tables in which rows of this learner are set aside. */
const findStashes = (database: Database, learnerId: number): Promise<string[]> =>
  database.getColumn<string>(
    "SELECT name FROM sqlite_master WHERE type = 'table' AND name GLOB ?",
    [stashOf("*", learnerId)],
  );

export const hasStashedRows = async (database: Database, learnerId: number): Promise<boolean> =>
  (await findStashes(database, learnerId)).length > 0;

export async function stashRows(database: Database, learnerId: number): Promise<void> {
  await restoreRows(database, learnerId);
  for (const table of MOVED_TABLES) {
    const rows = `SELECT * FROM ${table} ${ownRows(table, learnerId)}`;
    await database.execute(`CREATE TABLE ${stashOf(table, learnerId)} AS ${rows}`);
  }
  await clearWords(database, ownSets());
  await clearLearnerRows(database);
}

/**
 * Moves a learner's rows back to the normal tables. Rows that are already there are newer, and
 * stay. Only the words of the learner's flashcard sets are replaced.
 */
export async function restoreRows(database: Database, learnerId: number): Promise<void> {
  const tables = new DatabaseTableManager(database);
  const found = new Set(await findStashes(database, learnerId));
  if (found.size) await clearWords(database, ownSets(stashOf(TABLES.FLASHCARD, learnerId)));
  for (const table of MOVED_TABLES) {
    const stash = stashOf(table, learnerId);
    if (!found.has(stash)) continue;
    const names = (await tables.getTableFields(stash)).map(({ name }) => name);
    // Newer words may already use the same keys, so these rows get new ones.
    const isKeyTaken = table === TABLES.FLASHCARD_WORD;
    const columns = names.filter((name) => !isKeyTaken || name !== "pk").join(", ");
    await database.execute(
      `INSERT OR IGNORE INTO ${table} (${columns}) SELECT ${columns} FROM ${stash}`,
    );
    await tables.dropTable(stash);
  }
}

/**
 * Deletes all data of this learner, including rows that are set aside. Other learners' data stays.
 */
export function forgetLearner(database: Database, learnerId: number): Promise<void> {
  return database.inTransaction(async () => {
    const tables = new DatabaseTableManager(database);
    for (const stash of await findStashes(database, learnerId)) await tables.dropTable(stash);
    const owner = await database.getValue(`SELECT pk FROM ${TABLES.USER} WHERE pk = ?`, [
      learnerId,
    ]);
    if (owner === undefined) return;
    await clearWords(database, ownSets());
    await clearLearnerRows(database);
  });
}
