import { fakeFiles, files } from "../files/index.node";
import { sqlite } from "./index.node";

const path = () => `${files.directories.cache}words.db`;

async function newDatabase(words: number) {
  await files.writeText(path(), "");
  const connection = await sqlite.open(path());
  await connection.run("CREATE TABLE word (pk INTEGER PRIMARY KEY, name TEXT, seen INTEGER)");
  const rows = Array.from({ length: words }, (_, pk) => [pk, `word ${pk}`, 0]);
  await connection.run("BEGIN");
  await connection.runMany("INSERT INTO word VALUES (?, ?, ?)", rows);
  await connection.run("COMMIT");
  return connection;
}

beforeEach(() => void fakeFiles());

test("values are read as they were written, except that booleans become numbers", async () => {
  const connection = await newDatabase(0);
  const values = ["Été, 夏, 🌞", true, 2 ** 40, -1.5, null, ""];
  const [row] = await connection.all(
    "SELECT ? AS a, ? AS b, ? AS c, ? AS d, ? AS e, ? AS f",
    values,
  );
  expect(Object.values(row ?? {})).toEqual(["Été, 夏, 🌞", 1, 2 ** 40, -1.5, null, ""]);
  expect(await connection.all("SELECT ? AS a, ? AS b", [1])).toEqual([{ a: 1, b: null }]);
});

test("SQLite uses the device's clock and time zone", async () => {
  const connection = await newDatabase(0);
  const now = new Date();
  const ask = `SELECT strftime('%s', 'now') AS now, strftime('%H %d %j', ?, 'unixepoch', 'localtime') AS local,
    length(hex(zeroblob(20000000))) AS long`;
  const [row] = await connection.all(ask, [now.getTime() / 1000]);
  expect(Math.abs(Number(row?.now) - now.getTime() / 1000)).toBeLessThan(5);
  const [hour, day] = [now.getHours(), now.getDate()].map((part) => `${part}`.padStart(2, "0"));
  expect(row).toMatchObject({ long: 40_000_000 });
  expect(row?.local).toMatch(new RegExp(`^${hour} ${day} \\d{3}$`));
});

test("full-text search ignores case and accents", async () => {
  const connection = await newDatabase(0);
  await connection.run("CREATE VIRTUAL TABLE found USING fts4(name, tokenize=unicode61)");
  await connection.run("INSERT INTO found VALUES ('Éxito seguro')");
  const found = await connection.all("SELECT name FROM found WHERE found MATCH 'exit*'");
  expect(found).toHaveLength(1);
});

test("a statement still works after its table has changed", async () => {
  const connection = await newDatabase(1);
  const insert = "INSERT INTO word VALUES (?, ?, ?)";
  await expect(connection.run(insert, [0, "again", 0])).rejects.toThrow("UNIQUE");
  expect(await connection.run(insert, [1, "next", 0])).toEqual({ changes: 1, lastInsertRowId: 1 });
  const all = "SELECT * FROM word WHERE pk = 1";
  await connection.all(all);
  await connection.run("ALTER TABLE word RENAME COLUMN seen TO known");
  expect(await connection.all(all)).toEqual([{ pk: 1, name: "next", known: 0 }]);
});

/** Loads the modules again, without the state of the first ones, as after a crash. */
async function nextLaunch() {
  vi.resetModules();
  return (await import("./index.node")).sqlite;
}

async function killedWhileWriting() {
  const connection = await newDatabase(5000);
  const open = path();
  // With such a small cache, SQLite writes to the file before the transaction has ended.
  await connection.run("PRAGMA cache_size = 5");
  await connection.run("BEGIN");
  await connection.run("UPDATE word SET name = name || ' changed', seen = 1");
  // Use copies, because this process keeps the files open: Windows can't replace open files.
  fakeFiles();
  for (const ending of ["", "-journal"]) await files.copy(open + ending, path() + ending);
}

const summary = "SELECT count(*) AS words, sum(seen) AS seen FROM word";

test("the database contains only committed data after a crash", async () => {
  await killedWhileWriting();
  const connection = await (await nextLaunch()).open(path());
  expect(await connection.all(summary)).toEqual([{ words: 5000, seen: 0 }]);
  expect(await connection.all("PRAGMA integrity_check")).toEqual([{ integrity_check: "ok" }]);
});

test("a new database isn't changed by the journal of the old one", async () => {
  const download = `${files.directories.cache}download`;
  await (await newDatabase(10)).close();
  await files.move(path(), download);
  await killedWhileWriting();
  await files.move(download, path());
  const connection = await (await nextLaunch()).open(path());
  expect(await connection.all(summary)).toEqual([{ words: 10, seen: 0 }]);
  expect(await connection.all("PRAGMA integrity_check")).toEqual([{ integrity_check: "ok" }]);
});

test("a database that was created with write-ahead logging can be opened", async () => {
  await (await newDatabase(10)).close();
  const bytes = await files.readBytes(path());
  await files.writeBytes(path(), bytes.fill(2, 18, 20));
  expect(await (await sqlite.open(path())).all(summary)).toEqual([{ words: 10, seen: 0 }]);
});

test("SQLite works even if `Table.grow` ignores the function passed to it, as in Safari", async () => {
  const { grow } = WebAssembly.Table.prototype;
  const safariGrow = vi.spyOn(WebAssembly.Table.prototype, "grow");
  onTestFinished(() => safariGrow.mockRestore());
  safariGrow.mockImplementation(function (this: WebAssembly.Table, count) {
    return grow.call(this, count);
  });
  await (await newDatabase(10)).close();
  const connection = await (await nextLaunch()).open(path());
  expect(await connection.all(summary)).toEqual([{ words: 10, seen: 0 }]);
});

test("opening a missing database creates no file", async () => {
  await expect(sqlite.open(path())).rejects.toThrow();
  expect(await files.exists(path())).toBe(false);
});
