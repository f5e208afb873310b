import { createHash } from "node:crypto";
import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  writeFileSync,
} from "node:fs";
import path from "node:path";
import { sqlite } from "../../app/platform/sqlite/index.node.ts";
import { loadPair } from "../content/load";
import { publishedAt } from "../records/catalogue";
import { type Row, rowsOf } from "./rows";
import { statementsFor, TABLES } from "./tables";

/** The databases are stored on disk, so that not every test run has to build them again. */
const CACHE = path.join(import.meta.dirname, "../../node_modules/.cache/standin-databases");

async function makeFile(file: string, rows: Record<string, Row[]>): Promise<void> {
  writeFileSync(file, "");
  const database = await sqlite.open(file);
  await database.run("BEGIN");
  for (const [name, table] of Object.entries(TABLES))
    for (const statement of statementsFor(name, table)) await database.run(statement);
  for (const [name, list] of Object.entries(rows)) {
    if (!list[0]) continue;
    const columns = Object.keys(list[0]);
    const places = columns.map(() => "?").join(", ");
    // The keys "QVWord of captions" and "QVWord of examples" both stand for the table QVWord.
    const into = `${name.split(" ")[0]}(${columns.join(", ")})`;
    const values = list.map((row) => columns.map((column) => row[column] ?? null));
    await database.runMany(`INSERT INTO ${into} VALUES (${places})`, values);
  }
  await database.run("COMMIT");
  await database.close();
}

function forgetOthers(pairCode: string, current: string): void {
  for (const name of readdirSync(CACHE)) {
    const isOld = name.startsWith(`${pairCode}.`) && name.endsWith(".db") && name !== current;
    if (isOld) rmSync(path.join(CACHE, name), { force: true });
  }
}

async function readOrMake(pairCode: string, now: number): Promise<Uint8Array> {
  const rows = rowsOf(loadPair(pairCode), now);
  const content = createHash("sha1")
    .update(JSON.stringify([TABLES, rows]))
    .digest("hex");
  const name = `${pairCode}.${content}.db`;
  const file = path.join(CACHE, name);
  if (existsSync(file)) return readFileSync(file);
  mkdirSync(CACHE, { recursive: true });
  // Writes the file under another name first, because another process may be making the same file.
  const unfinished = `${file}.${process.pid}`;
  await makeFile(unfinished, rows);
  const bytes = readFileSync(unfinished);
  renameSync(unfinished, file);
  forgetOthers(pairCode, name);
  return bytes;
}

const files = new Map<string, Promise<Uint8Array>>();

/** The database file for devices. Rebuilt daily: publication dates are relative to today. */
export function databaseFile(pairCode: string, now: number): Promise<Uint8Array> {
  const key = `${pairCode} ${publishedAt(now, 0)}`;
  const file = files.get(key) ?? readOrMake(pairCode, now);
  files.set(key, file);
  return file;
}
