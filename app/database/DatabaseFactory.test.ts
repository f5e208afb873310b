/*
 * Checks how the current database is opened, switched, closed and set aside when damaged, and how
 * the writing tools change its rows. Two language databases are installed afresh before each test,
 * and statements go through CurrentDatabase, which opens the file of the current language when
 * none is open. DatabaseFactory keeps its open database in static fields, so a test that needs a
 * real opening closes the database first.
 */
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { files } from "@/platform/files";
import { sqlite } from "@/platform/sqlite";
import { CurrentDatabase } from "./CurrentDatabase";
import { DatabaseFactory } from "./DatabaseFactory";
import { DatabaseToolsFactory } from "./DatabaseToolsFactory";
import { installDatabase } from "./testing/installDatabase";

const countOf = (table: string) =>
  CurrentDatabase.getValue<number>(`SELECT count(*) FROM ${table}`);

/**
 * Changes only the stored id. A database that is already open stays assigned to the learner it was
 * opened for.
 */
const signIn = (id: number) => StorageFactory.getDefault().setNumber(STORAGE_KEYS.USER.ID, id);

beforeEach(async () => {
  signIn(-1);
  await installDatabase("en-ja");
  await installDatabase("es-en");
});
// The open database outlives each test in static fields, so the last one has to be closed here.
afterAll(() => DatabaseFactory.forceCloseDatabase());

test("the app uses the new language's database after a language change", async () => {
  const spanish = await CurrentDatabase.get();
  expect(await countOf("QVContent")).toBeGreaterThan(0);
  LanguageFactory.setCurrent(LanguageFactory.getByCode("en-ja") ?? (new Error() as never));
  // Both calls start before the new file is open. The second has to wait for the first one's
  // opening and share its result, or the same file would be opened twice.
  const [first, second] = await Promise.all([CurrentDatabase.get(), CurrentDatabase.get()]);
  expect(first).toBe(second);
  expect(first?.getFullPathToFile()).toContain("/files/databases/Qolvera_en-ja.db");
  // This handle was taken before the switch and its file is now closed. Late statements on it get
  // empty results and no error, so work that still holds it ends quietly.
  expect(await spanish.getList("SELECT pk FROM QVContent")).toEqual([]);
  expect(await spanish.execute("DELETE FROM QVContent")).toEqual({
    changes: 0,
    lastInsertRowId: 0,
  });
});

test("opening a missing database creates no file", async () => {
  await expect(DatabaseFactory.getDatabase("fr-en")).rejects.toThrow();
  expect(await DatabaseFactory.getChecker().isInstalledForLanguage("fr-en")).toBe(false);
  expect(await countOf("QVContent")).toBeGreaterThan(0);
});

test("waiting callers try again if opening the database fails", async () => {
  // With a database still open, get would return it at once and the mocked failure would never be
  // reached.
  await DatabaseFactory.forceCloseDatabase();
  const open = vi.spyOn(sqlite, "open").mockRejectedValueOnce(new Error("The worker is gone"));
  const first = CurrentDatabase.get();
  // These two calls are made while the first opening is still pending. When it fails, one of them
  // opens the database again and the other waits for that attempt, which gives two calls of open
  // for three callers.
  const others = Promise.all([CurrentDatabase.get(), CurrentDatabase.get()]);
  await expect(first).rejects.toThrow("The worker is gone");
  const [second, third] = await others;
  expect(second).toBe(third);
  expect(open).toHaveBeenCalledTimes(2);
  open.mockRestore();
});

test.each([
  ["header", "SQLite format"],
  ["schema", "CREATE TABLE QVUser"],
])("a database with a damaged %s no longer counts as installed", async (_part, text) => {
  signIn(7);
  const path = DatabaseFactory.getPathResolver().getPathToInstalledFileForLanguageCode("en-ja");
  const bytes = Buffer.from(await files.readBytes(path));
  // Overwrites five bytes in place and keeps the file's length: "SQLite format" becomes "?????e
  // format", and "CREATE TABLE QVUser" becomes "?????E TABLE QVUser".
  await files.writeBytes(path, bytes.fill("?", bytes.indexOf(text), bytes.indexOf(text) + 5));
  await expect(DatabaseFactory.getDatabase("en-ja")).rejects.toThrow();
  expect(await DatabaseFactory.getChecker().isInstalledForLanguage("en-ja")).toBe(false);
  // The failed opening moves the file aside under this name, which is why the checker no longer
  // finds it at its usual path.
  expect(await files.exists(`${path}.damaged`)).toBe(true);
});

test("an unfinished transaction is committed when the database of another language is opened", async () => {
  const database = await CurrentDatabase.get();
  await database.transactionStart();
  // Two starts and one end leave the transaction unfinished, so the deletion is still uncommitted
  // when the next opening closes this database.
  await Promise.all([database.transactionStart(), database.execute("DELETE FROM QVTopic")]);
  await database.transactionEnd();
  await DatabaseFactory.getDatabase("en-ja");
  // Reads through the current language's database, which is opened again for it. A count of 0
  // shows that closing kept the deletion.
  expect(await countOf("QVTopic")).toBe(0);
});

test("learners see only their own words", async () => {
  const write = async (learner: number) => {
    signIn(learner);
    await CurrentDatabase.execute("INSERT INTO QVUser (pk) VALUES (0), (?)", [learner]);
    await CurrentDatabase.execute("INSERT INTO QVVocab (definition, user) VALUES (1, ?)", [
      learner,
    ]);
  };
  await write(7);
  // Rows are assigned to a learner while a database is being opened, so a new id takes effect only
  // after closing and reopening.
  await DatabaseFactory.forceCloseDatabase();
  expect(await countOf("QVVocab")).toBe(1);
  signIn(8);
  await DatabaseFactory.forceCloseDatabase();
  expect(await countOf("QVVocab")).toBe(0);
  expect(await countOf("QVContent")).toBeGreaterThan(0);
});

describe("the database tools", () => {
  test("change only the given columns of existing rows", async () => {
    const progress: number[] = [];
    const inserter = await DatabaseToolsFactory.getInserter();
    const rows = (name: string | null) => Array.from({ length: 1001 }, (_, i) => [i + 1, name]);
    await inserter.insertFields("QVTopic", ["pk", "name"], rows("old"));
    // The progress callback is set only now, so the first insert adds nothing to the list. These
    // rows name no "name" column, and the old names must survive.
    await inserter
      .setOnProgressUpdate((percentage) => progress.push(percentage))
      .insertFields(
        "QVTopic",
        ["pk", "popularity"],
        rows(null).map(([pk]) => [pk, 5]),
      );
    // The values match steps of 500, 500 and 1 rows, rounded down: 500 of 1001 is 49.95 percent,
    // 1000 of 1001 is 99.9 percent, and the last row makes it 100.
    expect(progress).toEqual([49, 99, 100]);
    expect(
      await CurrentDatabase.getRow("SELECT name, popularity FROM QVTopic WHERE pk = 1001"),
    ).toEqual({ name: "old", popularity: 5 });
  });

  test("can write again after an error because of a full disk", async () => {
    // RAISE(ROLLBACK) makes SQLite end the whole transaction by itself, so the inserter can't
    // count on one still being open after the error.
    await CurrentDatabase.execute(
      "CREATE TRIGGER fill BEFORE INSERT ON QVTopic BEGIN SELECT RAISE(ROLLBACK, 'disk is full'); END",
    );
    const { inserter } = await DatabaseToolsFactory.getAllTools();
    await expect(inserter.insertField("QVTopic", "name", ["a"])).rejects.toThrow("disk is full");
    await inserter.insertField("QVFormat", "name", ["written afterwards"]);
    // Reopening before the read proves that the row reached the file and wasn't just visible
    // inside an open transaction.
    await DatabaseFactory.forceCloseDatabase();
    expect(
      await CurrentDatabase.getColumn("SELECT name FROM QVFormat ORDER BY pk DESC LIMIT 1"),
    ).toEqual(["written afterwards"]);
  });

  test("update and delete rows, and remove columns", async () => {
    const { inserter, updater, remover, tableManager } = await DatabaseToolsFactory.getAllTools();
    await tableManager.clearTable("QVTopic");
    const names = { id: "pk", name: "name" };
    const topics = ["a", "b", "c", "4", "5"].map((name, i) => ({ id: i + 1, name }));
    await inserter.insertWithMap("QVTopic", names, topics);
    await updater.updateFieldWithCase(
      "QVTopic",
      "name",
      new Map([
        ["a", "A"],
        ["x", "X"],
      ]),
    );
    // Both mapped columns must match. Row 2 is "b" and goes, but row 3 is "c", so the pair of 3
    // and "b" removes nothing.
    await remover.removeWithMap("QVTopic", names, [
      { id: 2, name: "b" },
      { id: 3, name: "b" },
    ]);
    // The server sends some texts as numbers.
    await remover.removeWithMap("QVTopic", { name: "name" }, [{ name: 4 }]);
    await remover.removeWithFieldData("QVTopic", "name", [5]);
    await CurrentDatabase.execute("CREATE INDEX by_popularity ON QVTopic(popularity)");
    await CurrentDatabase.execute("CREATE INDEX by_name ON QVTopic(name)");
    // The column name matches regardless of case. The index on the dropped column goes with it,
    // while the one on name has to remain.
    await tableManager.dropFields("QVTopic", ["POPULARITY"]);
    expect(await tableManager.getTableIndexes("QVTopic")).toMatchObject([{ name: "by_name" }]);
    expect(await CurrentDatabase.getList("SELECT * FROM QVTopic")).toEqual([
      { pk: 1, name: "A" },
      { pk: 3, name: "c" },
    ]);
    // The rejection is a plain string and not an Error, so toBe compares the text itself.
    await expect(tableManager.dropFields("QVTopic", ["pk"])).rejects.toBe(
      "Cannot delete all primary keys from the table",
    );
  });
});
