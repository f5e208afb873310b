/*
 * Measures how long the app takes to sync a large catalogue into emptied tables. Requests are
 * answered with the same prepared bytes, so no real server takes part. The app's side goes through
 * SynchronizeManager, while writeBare decodes the same bytes and inserts the rows itself, over a
 * separate connection to the current database. Both sides thus start from encoded JSON and end
 * with rows in the same file.
 */
import { ApiTokenProvider } from "@/api/ApiTokenProvider";
import { User } from "@/core/session/User";
import { DevToolsStore } from "@/core/stores/DevToolsStore";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { DatabaseToolsFactory } from "@/database/DatabaseToolsFactory";
import { installDatabase } from "@/database/testing/installDatabase";
import { connectSync } from "@/navigation/start/connectSync";
import { fakeHttp } from "@/platform/http/index.node";
import { sqlite } from "@/platform/sqlite/index.node";
import type { SqliteConnection } from "@/platform/sqlite/types";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { SyncUnit } from "@/sync/SyncUnit";
import { UserSaver } from "@/sync/userData/UserSaver";
import { compare } from "./compare";

const CAPTIONS_OF_EACH = 12;

/**
 * The caption ids run on from item to item: the first item has 1 to 12, the second 13 to 24, and
 * the last one ends at 120,000. The order of a caption's fields matters, because writeBare inserts
 * them by position.
 */
const contents = Array.from({ length: 10_000 }, (_, i) => ({
  content_id: i + 1,
  action: "add",
  youtube: `video${i}`,
  excerpt_start: 0,
  excerpt_length: 60,
  public: "2025-07-20 12:00:00",
  title_eng: `Story ${i}`,
  title_analytic_en: `Story ${i}`,
  summary: "About a cat",
  difficulty: 1,
  unique_words: 40,
  type: "video",
  format: 2,
  order: i,
  lesson_id: null,
  excerptLengthHMS: "1:00",
  featured_words: 12,
  topics: "3,5",
  rating: 4.5,
  rating_count: 10,
  captions: Array.from({ length: CAPTIONS_OF_EACH }, (_caption, j) => ({
    id: i * CAPTIONS_OF_EACH + j + 1,
    caption_english: `The sentence number ${j} of story ${i}`,
    words_count: 7,
    unique_words: 6,
    glued: `${i} ${j}`,
    audio: j,
  })),
}));
const response = new TextEncoder().encode(
  JSON.stringify({
    success: true,
    actions: { browse: contents, favorite: [], "now-learning": [], unloved: [] },
  }),
);

const TABLES = ["QVContent", "QVCaption", "QVContentTopic", "QVRating"];
/**
 * Each column name becomes a question mark: "content_id, topic_id" gives "?, ?".
 */
const insert = (table: string, columns: string) =>
  `INSERT INTO ${table} (${columns}) VALUES (${columns.replace(/\w+/g, "?")})`;
const INSERTS = {
  content: insert(
    "QVContent",
    "pk, youtubeid, startsec, durationsec, public, title_eng, title_analytic_en, summary, difficulty, unique_words, content_type, format, ordering, lessonid, durationhms, featured_words, arecaptdownl",
  ),
  caption: insert(
    "QVCaption",
    "pk, engtext, words_count, unique_words, hash, audio, content, arewordsdownl",
  ),
  topic: insert("QVContentTopic", "content_id, topic_id"),
  rating: insert("QVRating", "type, entity, avg, count"),
};

let connection: SqliteConnection;

/** Saves the server's response without the app's code, in a single transaction. */
async function writeBare(): Promise<void> {
  const { actions } = JSON.parse(new TextDecoder().decode(response));
  const browse: typeof contents = actions.browse;
  await connection.run("BEGIN");
  // The values follow the columns of INSERTS.content one for one, so a change to either has to be
  // made in both. Date.parse returns milliseconds, and the division turns them into seconds. The 0
  // at the end is for arecaptdownl.
  await connection.runMany(
    INSERTS.content,
    browse.map((c) => [
      c.content_id,
      c.youtube,
      c.excerpt_start,
      c.excerpt_length,
      Date.parse(c.public) / 1000,
      c.title_eng,
      c.title_analytic_en,
      c.summary,
      c.difficulty,
      c.unique_words,
      c.type,
      c.format,
      c.order,
      c.lesson_id,
      c.excerptLengthHMS,
      c.featured_words,
      0,
    ]),
  );
  // Object.values yields id, caption_english, words_count, unique_words, glued and audio, which
  // line up with the columns from pk to audio. JSON keeps that order. The item's id and a 0 for
  // arewordsdownl complete the row.
  await connection.runMany(
    INSERTS.caption,
    browse.flatMap((c) => c.captions.map((one) => [...Object.values(one), c.content_id, 0])),
  );
  // Adds one row for each topic: "3,5" of item 1 gives [1, 3] and [1, 5], so 20,000 rows in all.
  await connection.runMany(
    INSERTS.topic,
    browse.flatMap((c) => c.topics.split(",").map((topic) => [c.content_id, Number(topic)])),
  );
  await connection.runMany(
    INSERTS.rating,
    browse.map((c) => ["content", c.content_id, c.rating, c.rating_count]),
  );
  await connection.run("COMMIT");
}

beforeAll(async () => {
  await installDatabase();
  DevToolsStore.getState().toggleShowSyncLogs();
  connectSync();
  fakeHttp(async () => ({ status: 200, headers: {}, bytes: response }));
  const token = { access_token: "a", refresh_token: "r", expires_in: 9e6, refresh_expires_in: 9e6 };
  ApiTokenProvider.getInstance().setTokenData(token);
  const learner = { user_id: 11, username: "Ana", email: "ana@example.com", language_level: 1 };
  // The same record sets the current user and is saved in the database, so both hold learner 11.
  const record = { ...learner, role_code: "user", created: 0, primary_lang: "es-en" };
  User.setCurrentFromServer(record);
  await new UserSaver((await DatabaseToolsFactory.getAllTools()).inserter).add(record);
  connection = await sqlite.open((await DatabaseFactory.getPathToCurrentDatabase()) ?? "");
});
afterAll(async () => {
  fakeHttp();
  await connection.close();
  await DatabaseFactory.forceCloseDatabase();
});

test("time of the first sync", async () => {
  await compare("10,000 items with their 120,000 captions synced", 1.3, {
    before: async () => {
      // Each run writes the same ids again, so the rows of the run before have to go first.
      for (const table of TABLES) await connection.run(`DELETE FROM ${table}`);
    },
    ours: () => SynchronizeManager.getInstance().syncUnit(SyncUnit.LIST_CONTENT),
    bare: writeBare,
  });
});
