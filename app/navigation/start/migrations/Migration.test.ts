import { storedUserId } from "@/core/session/storedUserId";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { DatabaseDownloader } from "@/database/file/DatabaseDownloader";
import { installDatabase } from "@/database/testing/installDatabase";
import { _ } from "@/i18n/_";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { files } from "@/platform/files/index.node";
import { fakeKeyValues, keyValueStore } from "@/platform/keyValue/index.node";
import { sqlite } from "@/platform/sqlite/index.node";
import { MIGRATION_ITEMS } from "./MIGRATION_ITEMS";
import { Migration } from "./Migration";

const stored = () => StorageFactory.getDefault();
const column = (sql: string) => CurrentDatabase.getColumn(sql);
const pathOf = (code: string) =>
  DatabaseFactory.getPathResolver().getPathToInstalledFileForLanguageCode(code);

async function writePreferences(xml: string) {
  const directory = String(files.directories.document).replace(/[^/]+\/$/, "shared_prefs/");
  await files.createDirectory(directory);
  await files.writeText(`${directory}Qolvera.xml`, `<?xml version='1.0'?><map>${xml}</map>`);
}

/**
 * Simulates an app that was closed during a transaction. Only the journal next to the database can
 * undo the transaction.
 */
async function endWhileWriting(path: string) {
  // Leave a copy, because the original stays open: Windows can't replace open files.
  const open = `${path}.open`;
  await files.move(path, open);
  const connection = await sqlite.open(open);
  for (const sql of ["PRAGMA cache_size = 5", "BEGIN", "UPDATE QVWord SET type = 'half'"])
    await connection.run(sql);
  for (const ending of ["", "-journal"]) await files.copy(open + ending, path + ending);
}

beforeEach(async () => {
  vi.spyOn(console, "log").mockImplementation(() => {});
  fakeKeyValues();
  await installDatabase();
});
afterAll(() => DatabaseFactory.forceCloseDatabase());

test("the data of the oldest versions is migrated", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  for (const sql of [
    "CREATE TABLE QVUser_a AS SELECT * FROM QVUser",
    "INSERT INTO QVUser_a (pk, name) VALUES (7, 'Ana'), (8, 'Ben')",
    "INSERT INTO QVVocab (definition, user) VALUES (1, 7)",
    "INSERT INTO QVOfflineList (listtype, entitytype, obj_id) VALUES ('favorite', 1, 3)",
    "CREATE TABLE QVFluency_a (pk INTEGER)",
    "CREATE TABLE Quiz_started (pk INTEGER)",
    "INSERT INTO QVProgress (pk) VALUES (1)",
  ]) {
    await CurrentDatabase.execute(sql);
  }
  await DatabaseFactory.forceCloseDatabase();
  const oldPath = pathOf("es-en").replace("databases/", "").replace(".db", ".sqlite");
  await files.move(pathOf("es-en"), oldPath);
  await endWhileWriting(oldPath);
  await writePreferences(`<string name="AccessToken">a&amp;b</string>
    <string name="accessExpiresIn">1753</string><int name="user_active_id" value="7" />
    <long name="last_sync_all" value="1712345678" /><string name="userPrimaryLang7">es-en</string>`);
  LanguageFactory.setCurrent(LanguageFactory.getDefault());

  const migration = new Migration();
  expect(migration.needsMigration()).toBe(true);
  const progress: number[] = [];
  await migration.setProgressCallback((percent) => progress.push(percent)).proceedMigration();

  expect([progress[0], progress.at(-1)]).toEqual([0, 100]);
  expect(progress.length).toBeGreaterThan(2);
  expect(progress).toEqual(progress.toSorted((one, other) => one - other));
  expect(new Migration().needsMigration()).toBe(false);
  expect(LanguageFactory.getCurrent().code).toBe("es-en");
  expect(stored().getString(STORAGE_KEYS.TOKEN.ACCESS)).toBe("a&b");
  expect(stored().getNumber(STORAGE_KEYS.TOKEN.EXPIRE_TIMESTAMP)).toBe(1753);
  expect(stored().getNumber(STORAGE_KEYS.SYNC.LAST)).toBe(1712345678);
  await DatabaseFactory.forceCloseDatabase();
  expect(await column("SELECT name FROM QVUser")).toEqual(["Ana"]);
  expect(await column("SELECT user FROM QVVocab")).toEqual([7]);
  expect(await column("SELECT pk FROM QVProgress")).toEqual([]);
  expect(await column("SELECT count(*) FROM QVWord WHERE type = 'half'")).toEqual([0]);
  const old = "name IN ('QVUser_a', 'QVFluency_a', 'Quiz_started')";
  expect(await column(`SELECT name FROM sqlite_master WHERE ${old}`)).toEqual(["QVFluency_a"]);
});

/** Simulates a full disk: the writes from number `first` to number `last` fail. */
function failWrites(first: number, last: number) {
  const { open } = sqlite;
  let count = 0;
  return vi.spyOn(sqlite, "open").mockImplementation(async (path) => {
    const connection = await open(path);
    const run: typeof connection.run = async (sql, values) => {
      if (/^(INSERT|DELETE|DROP)/.test(sql) && ++count >= first && count <= last)
        throw new Error("database or disk is full");
      return connection.run(sql, values);
    };
    return { ...connection, run };
  });
}

test.each([
  ["the learner's row is copied", 1, 1],
  ["the answers are copied", 3, 3],
  ["anything is written", 1, Number.POSITIVE_INFINITY],
])(
  "all words and answers are kept if a full disk stops the migration before %s",
  async (_, first, last) => {
    vi.spyOn(console, "error").mockImplementation(() => {});
    for (const sql of [
      "CREATE TABLE QVUser_a AS SELECT * FROM QVUser",
      "INSERT INTO QVUser_a (pk, name) VALUES (8, 'Ben'), (7, 'Ana')",
      "CREATE TABLE QVFluency_a AS SELECT * FROM QVFluency",
      "INSERT INTO QVFluency_a (pk, definition) VALUES (1, 5), (2, 6)",
      "INSERT INTO QVFluency (pk, definition) VALUES (1, 6)",
      "INSERT INTO QVVocab (definition, user) VALUES (1, 7)",
      "INSERT INTO QVOfflineList (listtype, entitytype, obj_id) VALUES ('favorite', 1, 3)",
    ]) {
      await CurrentDatabase.execute(sql);
    }
    await DatabaseFactory.forceCloseDatabase();
    await writePreferences(`<int name="user_active_id" value="7" />`);
    const opening = failWrites(first, last);
    await expect(new Migration().proceedMigration()).rejects.toThrow("disk is full");
    opening.mockRestore();

    LanguageFactory.setCurrent(LanguageFactory.getByCode("es-en") ?? LanguageFactory.getDefault());
    expect(await column("SELECT user FROM QVVocab")).toEqual([7]);
    await DatabaseFactory.forceCloseDatabase();
    await new Migration().proceedMigration();
    expect(await column("SELECT user FROM QVVocab")).toEqual([7]);
    expect(await column("SELECT definition FROM QVFluency ORDER BY definition")).toEqual([5, 6]);
    expect(await column("SELECT name FROM QVUser")).toEqual(["Ana"]);
  },
);

test.each([
  ["a database couldn't be migrated", () => failWrites(1, 1)],
  [
    "only some of the old settings could be stored",
    () => {
      const { set } = keyValueStore;
      return vi.spyOn(keyValueStore, "set").mockImplementation((key, value) => {
        if (key.includes(STORAGE_KEYS.SYNC.LAST)) throw new Error("disk is full");
        set(key, value);
      });
    },
  ],
])("a learner who has signed out stays signed out even if %s", async (_, fail) => {
  await CurrentDatabase.execute("CREATE TABLE QVUser_a AS SELECT * FROM QVUser");
  await DatabaseFactory.forceCloseDatabase();
  await writePreferences(`<string name="AccessToken">old</string>
    <int name="user_active_id" value="7" /><long name="last_sync_all" value="1712345678" />`);
  const failure = fail();
  await expect(new Migration().proceedMigration()).rejects.toThrow("disk is full");
  failure.mockRestore();
  for (const key of [STORAGE_KEYS.TOKEN.ACCESS, STORAGE_KEYS.USER.ID]) stored().remove(key);
  await new Migration().proceedMigration();
  expect(stored().getString(STORAGE_KEYS.TOKEN.ACCESS)).toBe("");
  expect(storedUserId()).toBeUndefined();
});

test("the learner's name is migrated even if the old table has other columns", async () => {
  for (const sql of [
    "CREATE TABLE QVUser_a (pk INTEGER PRIMARY KEY, avatar TEXT, name TEXT)",
    "INSERT INTO QVUser_a VALUES (7, 'cat', 'Ana')",
    "INSERT INTO QVOfflineList (listtype, entitytype, obj_id) VALUES ('favorite', 1, 3)",
  ])
    await CurrentDatabase.execute(sql);
  await DatabaseFactory.forceCloseDatabase();
  await writePreferences(`<int name="user_active_id" value="7" />
    <string name="userPrimaryLang7">es-en</string>`);
  await new Migration().proceedMigration();
  expect(await column("SELECT name FROM QVUser")).toEqual(["Ana"]);
  expect(await column("SELECT obj_id FROM QVOfflineList")).toEqual([3]);
});

test("a database that couldn't be migrated at launch is migrated when it is opened later", async () => {
  for (const sql of [
    "CREATE TABLE QVUser_a AS SELECT * FROM QVUser",
    "INSERT INTO QVUser_a (pk, name, lastfluencysync) VALUES (8, 'Ben', 90), (7, 'Ana', 100)",
    "CREATE TABLE QVFluency_a AS SELECT * FROM QVFluency",
    "INSERT INTO QVFluency_a (pk, definition, last_answer) VALUES (1, 5, 100)",
  ])
    await CurrentDatabase.execute(sql);
  await DatabaseFactory.forceCloseDatabase();
  await writePreferences(`<int name="user_active_id" value="7" />
    <string name="userPrimaryLang7">es-en</string>`);
  const opening = failWrites(1, 1);
  await expect(new Migration().proceedMigration()).rejects.toThrow("disk is full");
  opening.mockRestore();

  // Another learner uses the device before the next launch.
  for (const [learner, answers] of [
    [8, []],
    [7, [5]],
  ] as const) {
    stored().setNumber(STORAGE_KEYS.USER.ID, learner);
    await DatabaseFactory.forceCloseDatabase();
    expect(await column("SELECT definition FROM QVFluency")).toEqual(answers);
  }
  // Otherwise, unsent answers would never be sent.
  expect(await column("SELECT lastfluencysync FROM QVUser")).toEqual([100]);
  await CurrentDatabase.execute("INSERT INTO QVDownloaded (obj_id) VALUES (2)");
  await DatabaseFactory.forceCloseDatabase();
  await new Migration().proceedMigration();
  expect(await column("SELECT obj_id FROM QVDownloaded")).toEqual([2]);
});

test("an old database that couldn't be moved at launch is used instead of a new download", async () => {
  await CurrentDatabase.execute("INSERT INTO QVVocab (definition, user) VALUES (1, 7)");
  await DatabaseFactory.forceCloseDatabase();
  await files.move(
    pathOf("es-en"),
    pathOf("es-en").replace("databases/", "").replace(".db", ".sqlite"),
  );
  await DatabaseDownloader.getInstance().download("es-en");
  expect(await column("SELECT user FROM QVVocab")).toEqual([7]);
});

test("a repeated migration keeps what the learner has done since the first attempt", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  await CurrentDatabase.execute("CREATE TABLE Quiz_started (pk INTEGER)");
  await files.writeText(pathOf("en-ja"), "no database".repeat(1000));
  await writePreferences(
    `<string name="AccessToken">old</string><int name="user_active_id" value="7" />`,
  );
  await expect(new Migration().proceedMigration()).rejects.toThrow("not a database");
  expect(stored().getString(STORAGE_KEYS.TOKEN.ACCESS)).toBe("old");

  stored().setString(STORAGE_KEYS.TOKEN.ACCESS, "new");
  await CurrentDatabase.execute("INSERT INTO QVProgress (pk) VALUES (1)");
  await new Migration().proceedMigration();
  expect(new Migration().needsMigration()).toBe(false);
  expect(stored().getString(STORAGE_KEYS.TOKEN.ACCESS)).toBe("new");
  expect(await column("SELECT pk FROM QVProgress")).toEqual([1]);
});

test("the texts are in the learner's language immediately after an update from the oldest versions", async () => {
  await writePreferences(`<int name="user_active_id" value="7" />
    <string name="userPrimaryLang7">en-ja</string>`);
  await new Migration().proceedMigration();
  expect(_("Settings")).toBe("設定");
});

test("captions only count as downloaded if their video was downloaded", async () => {
  stored().setNumber("latestMigrationStorageKey", 400550);
  await CurrentDatabase.execute("UPDATE QVContent SET arecaptdownl = 1");
  await CurrentDatabase.execute(
    "INSERT INTO QVDownloaded (pk, obj_id, type) VALUES (1, 2, 'video'), (2, 3, 'flashcard')",
  );
  await new Migration().proceedMigration();
  expect(await column("SELECT pk FROM QVContent WHERE arecaptdownl = 1")).toEqual([2]);
});

test("duplicate words are removed if the vocabulary has lost its unique index", async () => {
  stored().setNumber("latestMigrationStorageKey", 403000);
  await CurrentDatabase.execute("DROP INDEX QVVocab_user_definition");
  await CurrentDatabase.execute(
    "INSERT INTO QVVocab (user, definition, adddate) VALUES (7, 1, 9), (7, 1, 5)",
  );
  await new Migration().proceedMigration();
  expect(await column("SELECT adddate FROM QVVocab")).toEqual([9]);
});

test("a failed migration runs again at the next launch", async () => {
  await CurrentDatabase.execute("DROP TABLE QVContentTopic");
  await expect(new Migration().proceedMigration()).rejects.toThrow("QVContentTopic");
  expect(stored().getNumber("latestMigrationStorageKey")).toBe(403000);
  expect(new Migration().needsMigration()).toBe(true);
});

test("the numbers of released migrations never change", () => {
  const versions = Object.keys(MIGRATION_ITEMS).map(Number);
  expect(versions.slice(0, 3)).toEqual([400550, 403000, 407000]);
});
