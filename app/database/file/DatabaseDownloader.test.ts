import { StorageFactory } from "@/core/storage/StorageFactory";
import { files } from "@/platform/files/index.node";
import { fakeSecureConfig } from "@/platform/secureConfig/index.node";
import { sqlite } from "@/platform/sqlite";
import { createStandin, type Standin } from "../../../standin/createStandin";
import { CurrentDatabase } from "../CurrentDatabase";
import { DatabaseFactory } from "../DatabaseFactory";
import { fillDatabase } from "../testing/fillDatabase";
import { installDatabase } from "../testing/installDatabase";
import { DatabaseDownloader } from "./DatabaseDownloader";
import { damagedPathOf } from "./quarantineDamagedFile";

let standin: Standin;
beforeAll(async () => {
  standin = await createStandin();
  fakeSecureConfig(standin.settings);
});
beforeEach(() => standin.reset());
afterAll(async () => {
  await DatabaseFactory.forceCloseDatabase();
  await standin.close();
});

const isInstalled = (code: string) => DatabaseFactory.getChecker().isInstalledForLanguage(code);

const pathResolver = DatabaseFactory.getPathResolver();
const pathOf = (code: string) => pathResolver.getPathToInstalledFileForLanguageCode(code);

/**
 * The connection is closed before its file is deleted. If the file stayed, the next download of
 * this pair would find it installed and return without doing anything.
 */
async function uninstall(code: string) {
  await DatabaseFactory.forceCloseDatabase();
  await files.delete(pathOf(code));
}

test.each([
  [
    "the request for the download address fails",
    "get-database",
    { kind: "refuse", status: 500 },
    "Can't get URL",
  ],
  ["the file is missing on the server", "database", { kind: "refuse", status: 404 }, "status: 404"],
  [
    "the downloaded file is incomplete",
    "database",
    { kind: "cut" },
    "Can't download database file: ",
  ],
  ["the downloaded file is empty", "database", { kind: "empty" }, "The file is no database"],
] as const)("no database is installed if %s", async (_, call, fault, text) => {
  const downloader = DatabaseDownloader.getInstance();
  standin.control.injectFault(call, fault, 1);
  // Not awaited yet, so that the running state can be seen. `download` sets it before its first
  // `await`, so it is already true on the next line.
  const broken = downloader.download("it-en");
  expect(downloader.isDownloading()).toBe(true);
  // The downloader throws plain strings instead of `Error` objects, so `toContain` can search the
  // text.
  await expect(broken).rejects.toContain(text);
  expect(downloader.isDownloading()).toBe(false);
  expect(await isInstalled("it-en")).toBe(false);
  const progress: number[] = [];
  // The same downloader must work again after a failure, which shows that no state or partial file
  // blocks the second attempt.
  await downloader.download("it-en", { progressCallback: (done) => progress.push(done) });
  expect([progress[0], progress.at(-1)]).toEqual([0, 100]);
  const database = await DatabaseFactory.getDatabase("it-en");
  expect(await database.getValue("SELECT count(*) FROM QVFormat")).toBeGreaterThan(0);
  await uninstall("it-en");
});

test("downloading a database resets the sync dates of the dictionary", async () => {
  const storage = StorageFactory.getDefault().setLanguageCode("it-en");
  const keys = ["definitions_last_sync_date", "mappings_last_sync_date"];
  // Any date other than 0 will do, so that the zeros below can only come from the reset.
  for (const key of keys) storage.setNumber(key, 1755680000);
  await DatabaseDownloader.getInstance().download("it-en");
  expect(keys.map((key) => storage.getNumber(key))).toEqual([0, 0]);
  await uninstall("it-en");
});

test("a download replaces an empty database file", async () => {
  await files.createDirectory(pathResolver.getInstalledDatabaseDirectory());
  // An empty file has size 0 and therefore doesn't count as installed, so the download goes ahead.
  await files.writeText(pathOf("it-en"), "");
  await DatabaseDownloader.getInstance().download("it-en");
  const database = await DatabaseFactory.getDatabase("it-en");
  expect(await database.getValue("SELECT count(*) FROM QVFormat")).toBeGreaterThan(0);
  await uninstall("it-en");
});

test("a download deletes incomplete files of earlier downloads", async () => {
  const directory = pathResolver.getInstalledDatabaseDirectory();
  await files.createDirectory(directory);
  // The leftover belongs to another language pair and has an extra suffix, yet it is deleted
  // because its name contains ".download".
  await files.writeText(`${pathOf("ja-en")}.download.part7`, "half");
  await DatabaseDownloader.getInstance().download("it-en");
  expect(await files.list(directory)).toEqual([pathResolver.getFileName("it-en")]);
  await uninstall("it-en");
});

test("a damaged database is kept if the disk is too full to copy the learner's data", async () => {
  // Enough rows that copying them needs new pages, which the limit below forbids.
  const WORDS_COUNT = 5000;
  await installDatabase("it-en");
  await fillDatabase({ QVUser: [{ pk: 7 }] });
  const words = Array.from({ length: WORDS_COUNT }, (_, definition) => [definition, 7]);
  const insert = "INSERT INTO QVVocab (definition, user) VALUES (?, ?)";
  await (await CurrentDatabase.get()).executeMany(insert, words);
  await DatabaseFactory.forceCloseDatabase();
  // With the file at the damaged path, nothing is installed for the pair, so the download runs and
  // then tries to copy the learner's rows from there.
  await files.move(pathOf("it-en"), damagedPathOf(pathOf("it-en")));
  // Keeps the real function, because the mock would otherwise call itself.
  const { open } = sqlite;
  let isFull = false;
  const opening = vi.spyOn(sqlite, "open").mockImplementation(async (path) => {
    const connection = await open(path);
    // Once the damaged file has been opened, the flag stays true, so this connection and all later
    // ones are limited. Earlier steps of the download still have room.
    isFull ||= path === damagedPathOf(pathOf("it-en"));
    // SQLite doesn't go below the current size of a database, so existing pages stay usable and
    // only growth fails.
    if (isFull) await connection.run("PRAGMA max_page_count = 1");
    return connection;
  });
  const downloader = DatabaseDownloader.getInstance();
  await expect(downloader.download("it-en")).rejects.toContain("disk is full");
  // Without this, the second attempt would run out of space too.
  opening.mockRestore();
  await downloader.download("it-en");
  // All rows arrive only if the failed attempt left the damaged file in place, since they exist
  // nowhere else.
  expect(await CurrentDatabase.getValue("SELECT count(*) FROM QVVocab")).toBe(WORDS_COUNT);
  await uninstall("it-en");
});
