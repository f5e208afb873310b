import { CurrentDatabase } from "@/database/CurrentDatabase";
import { CaptionsFetcher } from "@/database/captions/CaptionsFetcher";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { DatabaseToolsFactory } from "@/database/DatabaseToolsFactory";
import { SQL } from "@/database/queries/SQL";
import { ALIAS } from "@/database/schema/ALIAS";
import { TABLES } from "@/database/schema/TABLES";
import { installDatabase } from "@/database/testing/installDatabase";
import { sqlite } from "@/platform/sqlite/index.node";
import type { SqliteConnection, SqlRow } from "@/platform/sqlite/types";
import { CaptionSaver } from "@/sync/content/CaptionSaver";
import { compare } from "./compare";

const CAPTIONS = Array.from({ length: 65_000 }, (_, i) => ({
  id: i + 1,
  startTime: i,
  stopTime: i + 2.5,
  caption_english: `The sentence number ${i} of a story`,
  content_id: Math.floor(i / 12),
  audio: i,
  unique_words: 6,
  words_count: 7,
}));
const CAPTION_ROWS = CAPTIONS.map((caption) => [...Object.values(caption), 1]);
const BARE_INSERT =
  "INSERT INTO QVCaption (pk, starttime, stoptime, engtext, content, audio, unique_words, words_count, arewordsdownl) VALUES (?,?,?,?,?,?,?,?,?)";

const { CONTENT, CONTENT_VIEW, RATING } = ALIAS;

/** A query like those that load the pages of the app's lists. */
class SQLNewestContents extends SQL<{ id: number }> {
  override getSQL() {
    return this.createSQL()
      .from(TABLES.CONTENT, CONTENT.TABLE)
      .left_join(
        TABLES.CONTENT_VIEWS,
        CONTENT_VIEW.TABLE,
        `${CONTENT_VIEW.CONTENT_ID} = ${CONTENT.ID}`,
      )
      .left_join(
        TABLES.RATING,
        RATING.TABLE,
        `${RATING.ENTITY_ID} = ${CONTENT.ID} AND ${RATING.ENTITY_TYPE} = ?`,
        "content",
      )
      .field(CONTENT.ID, "id")
      .field(CONTENT.TITLE, "title")
      .field(CONTENT_VIEW.VIEWS, "views")
      .field(RATING.AVERAGE, "average")
      .order(CONTENT.PUBLIC, false)
      .limit(20);
  }
}

let connection: SqliteConnection;

/** Fills the database, and opens a second connection to it that bypasses the app's code. */
beforeAll(async () => {
  await installDatabase();
  const { inserter } = await DatabaseToolsFactory.getAllTools();
  const contents = Array.from({ length: 10_000 }, (_, i) => [
    i + 1,
    `Story ${i}`,
    (i * 7919) % 10_007,
  ]);
  await inserter.insertFields("QVContent", ["pk", "title_eng", "public"], contents);
  await inserter.insertFields(
    "QVContentViewsCount",
    ["content", "views"],
    contents.map(([id]) => [id, 5]),
  );
  await inserter.insertFields(
    "QVRating",
    ["type", "entity", "avg"],
    contents.map(([id]) => ["content", id, 4]),
  );
  const path = (await DatabaseFactory.getPathToCurrentDatabase()) ?? "";
  await DatabaseFactory.forceCloseDatabase();
  connection = await sqlite.open(path);
});
afterAll(async () => {
  await connection.close();
  await DatabaseFactory.forceCloseDatabase();
});

test("time to write 65,000 captions", async () => {
  const before = () => connection.run("DELETE FROM QVCaption");
  await compare("65,000 captions written", 1.3, {
    before,
    ours: async () => {
      const { inserter, remover } = await DatabaseToolsFactory.getAllTools();
      await new CaptionSaver(new CaptionsFetcher(), inserter, remover).saveFromServer(CAPTIONS);
    },
    bare: async () => {
      await connection.run("BEGIN");
      await connection.runMany(BARE_INSERT, CAPTION_ROWS);
      await connection.run("COMMIT");
    },
  });
});

test("time to load a page of a list", async () => {
  const { text, values } = new SQLNewestContents().toSqlString();
  const plan = await connection.all(`EXPLAIN QUERY PLAN ${text}`, values);
  const scans = plan
    .map((row: SqlRow) => String(row.detail))
    .filter((step) => /^SCAN \w+$/.test(step));
  console.log(scans.length ? `✘ scans whole tables: ${scans.join(", ")}` : "✔ no table is scanned");
  await compare("a page of 20 joined rows out of 10,000", 2, {
    repeat: 300,
    ours: () => CurrentDatabase.getList(new SQLNewestContents().toSqlString()),
    bare: () => connection.all(text, values),
  });
});

test("time to search", async () => {
  const tables = await DatabaseToolsFactory.getTableManager();
  await tables.createVirtualTable("bench_search", ["title"]);
  const titles = CAPTIONS.slice(0, 20_000).map(({ caption_english }) => [caption_english]);
  await connection.run("BEGIN");
  await connection.runMany("INSERT INTO bench_search (title) VALUES (?)", titles);
  await connection.run("COMMIT");
  const typed = ["s*", "se*", "sent*", "sentence 1*", "sentence 19*"];
  const text = "SELECT rowid, title FROM bench_search WHERE bench_search MATCH ? LIMIT 20";
  await compare("a search, key by key", 2, {
    ours: async () => {
      for (const word of typed) await CurrentDatabase.getList(text, [word]);
    },
    bare: async () => {
      for (const word of typed) await connection.all(text, [word]);
    },
  });
  await tables.dropTable("bench_search");
});
