import { ErrorManager } from "@/api/ErrorManager";
import { LogTag } from "@/core/shared/LogTag";
import { sqlite } from "@/platform/sqlite";
import type { SqliteConnection } from "@/platform/sqlite/types";
import { ALIAS, columnOf } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";

/** The columns by which queries look up rows, in addition to unique keys. */
const LOOKUPS: readonly (readonly [table: string, column: string])[] = [
  [TABLES.ALTERNATIVE_WORD, ALIAS.ALTERNATIVE_WORD.DEFINITION],
  [TABLES.CAPTION, ALIAS.CAPTION.CONTENT_ID],
  [TABLES.CAPTION, ALIAS.CAPTION.HASH],
  [TABLES.COMPREHENSIBLE, ALIAS.COMPREHENSIBLE.DEFINITION_ID],
  [TABLES.CONTENT, ALIAS.CONTENT.FORMAT_ID],
  [TABLES.CONTENT, ALIAS.CONTENT.PUBLIC],
  [TABLES.CONTENT_TOPIC, ALIAS.CONTENT_TOPIC.TOPIC_ID],
  [TABLES.DEFINITION_PREVIEW_CAPTION, ALIAS.DEFINITION_PREVIEW_CAPTION.DEFINITION_ID],
  [TABLES.FLUENCY, ALIAS.FLUENCY.CAPTION_ID],
  [TABLES.FLUENCY, ALIAS.FLUENCY.DEFINITION_ID],
  [TABLES.FLUENCY, ALIAS.FLUENCY.DUE],
  [TABLES.PROGRESS, ALIAS.PROGRESS.CONTENT_ID],
  [TABLES.PROGRESS, ALIAS.PROGRESS.FLASHCARD_ID],
  [TABLES.VOCAB, ALIAS.VOCAB.CONTENT_ID],
  [TABLES.VOCAB, ALIAS.VOCAB.DEFINITION_ID],
  [TABLES.WORD, ALIAS.WORD.CAPTION_ID],
  [TABLES.WORD, ALIAS.WORD.EXAMPLE_ID],
];

/**
 * Columns that must be unique together, because saving a row again has to replace the old one. Of
 * duplicate rows, the one with the highest `latest` column is kept.
 */
const KEYS = [
  { table: TABLES.EXAMPLE, columns: ["definition", "uuid"], latest: "pk" },
  { table: TABLES.VOCAB, columns: ["user", "definition"], latest: "adddate" },
];

/** Tapped words are looked up regardless of capital letters. */
const SPELLING = `LOWER(${columnOf(ALIAS.DEFINITION.TRADITIONAL)})`;

const FIRST_COLUMNS = `
  SELECT tables.name || '.' || first.name AS indexed
  FROM sqlite_master tables, pragma_index_list(tables.name) indexes, pragma_index_info(indexes.name) first
  WHERE tables.type = 'table' AND first.seqno = 0 AND indexes.partial = 0`;

/** Finds unique indexes over one or both of the given columns. */
const UNIQUE_INDEXES = `
  SELECT 1 FROM pragma_index_list(?) indexes
  WHERE indexes."unique" AND NOT indexes.partial AND NOT EXISTS (
    SELECT 1 FROM pragma_index_info(indexes.name) part
    WHERE ifnull(part.name, '') COLLATE NOCASE NOT IN (?, ?))`;

/**
 * Adds the indexes that the app's queries need, because the server's files may have only a few.
 * Without them, loading the words due for review would read all answers, not only the due ones.
 */
export async function addMissingIndexes(path: string): Promise<void> {
  const database = await sqlite.open(path);
  try {
    const rows = await database.all(FIRST_COLUMNS);
    const known = new Set(rows.map(({ indexed }) => String(indexed).toLowerCase()));
    await database.run("BEGIN");
    for (const [table, aliased] of LOOKUPS) {
      const column = columnOf(aliased);
      if (!known.has(`${table}.${column}`.toLowerCase())) await addIndex(database, table, column);
    }
    await addIndex(database, TABLES.DEFINITION, SPELLING);
    for (const { table, columns, latest } of KEYS) {
      if ((await database.all(UNIQUE_INDEXES, [table, ...columns])).length) continue;
      await database.run(removeDoubles(table, columns, latest));
      await addIndex(database, table, columns.join(), "UNIQUE INDEX");
    }
    await database.run("COMMIT");
  } finally {
    await database.close();
  }
}

/**
 * A statement that deletes duplicate rows and keeps the latest one. Rows with NULL in one of these
 * columns don't count as duplicates.
 */
const removeDoubles = (table: string, columns: readonly string[], latest: string) =>
  `DELETE FROM ${table} WHERE pk IN (
    SELECT pk FROM (
      SELECT pk, row_number() OVER (PARTITION BY ${columns} ORDER BY ${latest} DESC, pk DESC) AS place
      FROM ${table} WHERE ${columns.map((column) => `${column} IS NOT NULL`).join(" AND ")})
    WHERE place > 1)`;

/** Only logs errors, because the app can also use the database without the index. */
async function addIndex(
  database: SqliteConnection,
  table: string,
  columns: string,
  kind = "INDEX",
): Promise<void> {
  const name = `${table}_by_${columns.replace(/\W/g, "_")}`;
  try {
    await database.run(`CREATE ${kind} IF NOT EXISTS ${name} ON ${table}(${columns})`);
  } catch (error) {
    new ErrorManager(error).log([LogTag.DATABASE]);
  }
}
