import { files } from "@/platform/files/index.node";
import { holdSecureConfig } from "@/platform/secureConfig/index.node";
import { createStandin, type Standin } from "../../../standin/createStandin";
import { DatabaseFactory } from "../DatabaseFactory";
import { DatabaseDownloader } from "./DatabaseDownloader";

let standin: Standin;
beforeAll(async () => {
  standin = await createStandin();
  holdSecureConfig(standin.settings);
});
beforeEach(() => standin.reset());
afterAll(async () => {
  await DatabaseFactory.forceCloseDatabase();
  await standin.close();
});

const isInstalled = (code: string) => DatabaseFactory.getChecker().isInstalledForLanguage(code);

test.each([
  ["the address is refused", "get-database", { kind: "refuse", status: 500 }, "Can't get URL"],
  ["the file is missing", "database", { kind: "refuse", status: 404 }, "status: 404"],
  ["the file breaks off", "database", { kind: "cut" }, "Can't download database file: "],
  ["the file is empty", "database", { kind: "empty" }, "The file is no database"],
] as const)(
  "when %s, nothing is installed and the next try succeeds",
  async (_, call, fault, text) => {
    const downloader = DatabaseDownloader.getInstance();
    standin.control.disturb(call, fault, 1);
    const broken = downloader.download("it-en");
    expect(downloader.isDownloading()).toBe(true);
    await expect(broken).rejects.toContain(text);
    expect(downloader.isDownloading()).toBe(false);
    expect(await isInstalled("it-en")).toBe(false);
    const progress: number[] = [];
    await downloader.download("it-en", { progressCallback: (done) => progress.push(done) });
    expect([progress[0], progress.at(-1)]).toEqual([0, 100]);
    const database = await DatabaseFactory.getDatabase("it-en");
    expect(await database.getValue("SELECT count(*) FROM QVFormat")).toBeGreaterThan(0);
    await DatabaseFactory.forceCloseDatabase();
    await files.delete(
      DatabaseFactory.getPathResolver().getPathToInstalledFileForLanguageCode("it-en"),
    );
  },
);
