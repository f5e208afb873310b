import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import type { SqlRow, SqlValue } from "@/platform/sqlite/types";
import { Database } from "../Database";
import { isDamage } from "../file/quarantineDamagedFile";
import { ALIAS, columnOf } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import { DatabaseTableManager } from "../writing/DatabaseTableManager";
import { MOVED_TABLES, ownSets } from "./stashedRows";

const PORTION = 1000;

const { TABLE: _table, ...DATES } = ALIAS.USER.SYNC_DATES;
/**
 * The sync dates of the learner's own data, which stay valid. The dates of the catalog are reset,
 * because the catalog in the new file is older than in the damaged one.
 */
const LASTING_DATES: readonly string[] = [
  DATES.ASSIGNMENTS,
  DATES.CONTENT_STATUS,
  DATES.DAILY_GOAL,
  DATES.FLUENCY,
  DATES.PLAYLIST,
  DATES.USER_FLASHCARD,
  DATES.VOCAB,
];

const ASIDE = /_of_\d+$/;
const isLearners = (table: string) =>
  ASIDE.test(table) || (MOVED_TABLES as readonly string[]).includes(table);

const OWN_ROWS: Record<string, string> = {
  [TABLES.FLASHCARD]: "is_official = 0",
  [TABLES.FLASHCARD_WORD]: `flashcard IN (${ownSets()})`,
};

/**
 * Logs that damaged rows are lost. Throws any other error, such as a full disk: the rows are still
 * there for the next try.
 */
function lose(rows: string, failure: unknown): void {
  if (!isDamage(failure)) throw failure;
  LogFactory.getOuter().error(`${rows} are lost: ${failure}`, [LogTag.DATABASE]);
}

/**
 * Copies the learners' data from a damaged database to a new one, as far as it can be read. The
 * server may not have received all of it yet.
 */
export async function rescueLearnerRows(damagedPath: string, path: string): Promise<void> {
  const damaged = new Database(undefined, damagedPath);
  const database = new Database(undefined, path);
  try {
    const tables = await findTables(damaged);
    await database.prepare();
    await database.inTransaction(async () => {
      let isWhole = tables.includes(TABLES.USER) && (await copy(TABLES.USER, damaged, database));
      const owner = await database.getValue(`SELECT max(pk) FROM ${TABLES.USER}`);
      // If the owner isn't known, only copy rows that are set aside for a certain learner. Other
      // rows could end up in another learner's data.
      for (const table of tables.filter((name) => name !== TABLES.USER))
        if (owner || ASIDE.test(table)) isWhole = (await copy(table, damaged, database)) && isWhole;
      // Reset the dates of the catalog, or all dates if some rows couldn't be read, so that the
      // next sync requests this data again.
      const outdated = Object.values(DATES).filter(
        (date) => !isWhole || !LASTING_DATES.includes(date),
      );
      const changes = outdated.map((date) => `${columnOf(date)} = NULL`);
      for (const table of tables.filter((name) => name.replace(ASIDE, "") === TABLES.USER))
        await database.execute(`UPDATE ${table} SET ${changes}`);
    });
  } finally {
    await damaged.close();
    await database.close();
  }
}

/** Finds the tables with learners' data. Returns none if the file is too damaged. */
async function findTables(damaged: Database): Promise<string[]> {
  try {
    await damaged.prepare();
    const names = "SELECT name FROM sqlite_master WHERE type = 'table'";
    return (await damaged.getColumn<string>(names)).filter(isLearners);
  } catch (error) {
    lose("All rows", error);
    return [];
  }
}

/** Copies a table. Resolves to false if some rows couldn't be read. */
async function copy(table: string, damaged: Database, database: Database): Promise<boolean> {
  const tables = new DatabaseTableManager(database);
  const fields = await new DatabaseTableManager(damaged).getTableFields(table);
  if (ASIDE.test(table))
    await tables.createTable(
      table,
      Object.fromEntries(fields.map(({ name, type }) => [name, type])),
    );
  const known = new Set((await tables.getTableFields(table)).map(({ name }) => name));
  // Words of official sets may already use the same keys, so these rows get new ones.
  if (table === TABLES.FLASHCARD_WORD) known.delete("pk");
  const columns = fields.map(({ name }) => name).filter((name) => known.has(name));
  const { rows, isWhole } = await readRows(damaged, table, columns);
  const places = columns.map(() => "?");
  await database.executeMany(
    `INSERT OR REPLACE INTO ${table} (${columns}) VALUES (${places})`,
    rows,
  );
  return isWhole;
}

/**
 * Reads the rows up to the first damaged one. Begins with the newest rows, because the server may
 * already have the older ones.
 */
async function readRows(database: Database, table: string, columns: readonly string[]) {
  const rows: SqlValue[][] = [];
  const query = `SELECT rowid AS place, ${columns} FROM ${table}
    WHERE rowid < ? AND ${OWN_ROWS[table] ?? "true"} ORDER BY rowid DESC LIMIT ${PORTION}`;
  let end = Number.MAX_SAFE_INTEGER;
  try {
    let portion: SqlRow[];
    do {
      portion = await database.getList(query, [end]);
      for (const { place, ...row } of portion) {
        rows.push(Object.values(row));
        end = Number(place);
      }
    } while (portion.length === PORTION);
  } catch (error) {
    lose(`Rows of ${table}`, error);
    return { rows: rows.reverse(), isWhole: false };
  }
  return { rows: rows.reverse(), isWhole: true };
}
