import type { SQLiteOpenOptions } from "expo-sqlite";
import { fakeFiles, files } from "../files/index.node";
import { sqlite } from "./index.native";
import { sqlite as nodeSqlite } from "./index.node";
import type { Sqlite, SqlValue } from "./types";

/**
 * Mocks the device's SQLite, which responds with a delay. It fails if calls overlap, if it has to
 * finalize statements itself, or if a database is closed while it has open statements.
 */
vi.mock("expo-sqlite", () => {
  let isBusy = false;
  async function alone<Result>(respond: () => Result): Promise<Awaited<Result>> {
    if (isBusy) throw new Error("Calls overlap.");
    isBusy = true;
    try {
      await new Promise((resolve) => setTimeout(resolve, 1));
      return await respond();
    } finally {
      isBusy = false;
    }
  }
  return {
    async openDatabaseAsync(name: string, options: SQLiteOpenOptions, directory: string) {
      const connection = await nodeSqlite.open(`${directory}/${name}`);
      const open = new Set<string>();
      const close = () => {
        if (options.finalizeUnusedStatementsBeforeClosing !== false) throw new Error("Crash.");
        if (open.size > 0) throw new Error("Statements are open.");
        return connection.close();
      };
      const prepare = (sql: string) => ({
        executeAsync: (values: SqlValue[]) =>
          alone(async () => {
            const isRead = sql.startsWith("SELECT");
            const rows = isRead ? await connection.all(sql, values) : [];
            const result = isRead ? {} : await connection.run(sql, values);
            return {
              ...result,
              resetAsync: () => alone(() => {}),
              getAllAsync: () => alone(() => rows),
            };
          }),
        finalizeAsync: () => alone(() => open.delete(sql)),
      });
      return {
        execAsync: () => alone(() => {}),
        prepareAsync: (sql: string) => alone(() => open.add(sql) && prepare(sql)),
        closeAsync: () => alone(close),
      };
    },
  };
});

test("statements that are started together run one after another", async () => {
  fakeFiles();
  const path = `${files.directories.cache}words.db`;
  await expect(sqlite.open(path)).rejects.toThrow("No database");
  await files.writeText(path, "");
  const connection = await sqlite.open(path);
  const results = await Promise.allSettled([
    connection.run("CREATE TABLE word (name TEXT UNIQUE)"),
    connection.run("INSERT INTO word VALUES (?)", ["one"]),
    connection.run("INSERT INTO word VALUES (?)", ["one"]),
    connection.run("INSERT INTO word VALUES (?)", ["two"]),
    connection.all("SELECT name FROM word"),
    connection.close(),
  ]);
  expect(results.map(({ status }) => status === "fulfilled")).toEqual([
    true,
    true,
    false,
    true,
    true,
    true,
  ]);
  expect(results[4]).toMatchObject({ value: [{ name: "one" }, { name: "two" }] });
});

test("writing many rows on a phone stores the same values as on other platforms", async () => {
  fakeFiles();
  const texts = ["Été, 🌞", "12", "1.50", "null", "[1]", 'a"\\\n\0b', "half \ud83c", ""];
  const values = [...texts, 1_766_571_846.123, -0.1, 2 ** 53 - 1, true, false, null];
  const written = async (engine: Sqlite, name: string) => {
    const path = `${files.directories.cache}${name}.db`;
    await files.writeText(path, "");
    const connection = await engine.open(path);
    await connection.run("CREATE TABLE word (pk INTEGER PRIMARY KEY, value, seen DEFAULT 1)");
    await connection.run("INSERT INTO word VALUES (0, 'before', 5)");
    const upsert =
      "INSERT INTO word (pk,value) VALUES (?,?) ON CONFLICT (pk) DO UPDATE SET value=excluded.value";
    const result = await connection.runMany(upsert, [...values.entries()]);
    return [result, await connection.all("SELECT *, typeof(value) AS type FROM word")];
  };
  expect(await written(sqlite, "phone")).toEqual(await written(nodeSqlite, "other"));
});
