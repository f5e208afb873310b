import { ErrorManager } from "@/api/ErrorManager";
import { LogTag } from "@/core/shared/LogTag";
import { sqlite } from "@/platform/sqlite";
import type { SqliteConnection } from "@/platform/sqlite/types";
import { ALIAS, columnOf } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";

/** By what rows are looked up, besides their unique keys. */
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

/** A tapped word is sought whatever its capitals. */
const SPELLING = `LOWER(${columnOf(ALIAS.DEFINITION.TRADITIONAL)})`;

const FIRST_COLUMNS = `
  SELECT tables.name || '.' || first.name AS indexed
  FROM sqlite_master tables, pragma_index_list(tables.name) indexes, pragma_index_info(indexes.name) first
  WHERE tables.type = 'table' AND first.seqno = 0 AND indexes.partial = 0`;

/**
 * The server's files are only sure to have unique indexes. Without the others, each list of words
 * due for review would read the whole table of answers once for every word.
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
    await database.run("COMMIT");
  } finally {
    await database.close();
  }
}

/** A file that lacks one is slower, but of use. */
async function addIndex(database: SqliteConnection, table: string, column: string): Promise<void> {
  const name = `${table}_by_${column.replace(/\W/g, "_")}`;
  try {
    await database.run(`CREATE INDEX IF NOT EXISTS ${name} ON ${table}(${column})`);
  } catch (error) {
    new ErrorManager(error).log([LogTag.DATABASE]);
  }
}
