/*
 * Runs real downloads against a local server, with a signed-in learner, and checks their traces in
 * four places: the store, the database, the files and the alerts. The server can be told to cut,
 * empty, lose or delay an answer. Before each test, a new server and app are started and the
 * directory for Spanish is created, so that it can be listed even if no download succeeds.
 */
import { signInBusyLearner } from "@/auth/testing/signInBusyLearner";
import type { App } from "@/auth/testing/startApp";
import { createStandin, type Standin } from "../../../standin/createStandin";

let standin: Standin;
let app: App;
let root: string;
let directory: string;

beforeEach(async () => {
  vi.spyOn(console, "log").mockImplementation(() => {});
  vi.spyOn(console, "error").mockImplementation(() => {});
  standin = await createStandin();
  app = await signInBusyLearner(standin);
  await app.loadCurrentUser();
  // Has to match the root that `DownloadedContentPathResolver` builds, which also appends the name
  // without a slash.
  root = `${(await files()).directories.cache}qolvera_content_audio`;
  directory = `${root}/es-en`;
  await (await files()).createDirectory(directory);
});
afterEach(() => standin.close());

const files = async () => (await import("@/platform/files")).files;
const stateOf = async (tag: string) =>
  (await import("@/core/stores/DownloadStateStore")).DownloadStateStore.getState().data[tag];
const download = async (tag: string) => (await import("./downloadItem")).downloadItem(tag);
const manager = async () => new (await import("./DownloadedManager")).DownloadedManager();
const count = (sql: string) => app.CurrentDatabase.getValue<number>(sql);
/**
 * Downloads the language's database before making it current. An unknown code falls back to the
 * default language.
 */
async function changeTo(code: string): Promise<void> {
  const { LanguageFactory, DatabaseDownloader } = app;
  await DatabaseDownloader.getInstance().download(code);
  LanguageFactory.setCurrent(LanguageFactory.getByCode(code) ?? LanguageFactory.getDefault());
}
/**
 * Picks an item with featured words, because the tests count words after the download. Returns 0
 * if there is none.
 */
const somethingToPlay = async () =>
  (await count("SELECT pk FROM QVContent WHERE featured_words > 0 LIMIT 1")) ?? 0;

test("an item is downloaded with its words and its recording", async () => {
  const id = await somethingToPlay();
  // With the table emptied, the words counted below must come from the download.
  await app.CurrentDatabase.execute("DELETE FROM QVWord");
  await download(`video-${id}`);
  expect(await stateOf(`video-${id}`)).toEqual({ inProgress: false, downloaded: true });
  // Temporary directories lie one level higher, so this list shows just the recordings.
  expect(await (await files()).list(directory)).toEqual([`${id}.mp3`]);
  const captions = `SELECT pk FROM QVCaption WHERE content = ${id} AND arewordsdownl = 1`;
  expect(await count(`SELECT COUNT(*) FROM QVWord WHERE caption IN (${captions})`)).toBeGreaterThan(
    10,
  );
  expect(await count(`SELECT arecaptdownl FROM QVContent WHERE pk = ${id}`)).toBe(1);

  await (await manager()).delete(`video-${id}`, app.User.getCurrent().id);
  expect(await (await manager()).fetchAll()).toEqual([]);
  expect(await (await files()).list(directory)).toEqual([]);
  // `delete` replaces the whole entry of the tag, so `inProgress` is gone as well.
  expect(await stateOf(`video-${id}`)).toEqual({ downloaded: false });
});

// The faults hit different steps. The first two spoil the archive, before anything is saved.
// Without the table, the recording has already been moved and captions and words have been written
// when the last step fails, so both the file cleanup and the rollback are needed.
test.each([
  ["is cut off", () => standin.control.injectFault("content-zip", { kind: "cut" })],
  ["is empty", () => standin.control.injectFault("content-zip", { kind: "empty" })],
  [
    "can't be saved",
    () => app.CurrentDatabase.execute("DROP TABLE QVDownloaded").then(() => undefined),
  ],
])("a download that %s leaves nothing behind", async (_how, injectFault) => {
  const id = await somethingToPlay();
  await app.CurrentDatabase.execute("DELETE FROM QVWord");
  await injectFault();
  await download(`video-${id}`);
  expect(await stateOf(`video-${id}`)).toEqual({ inProgress: false, downloaded: false });
  expect(app.AlertStore.getState().alerts).toHaveLength(1);
  expect(await (await files()).list(directory)).toEqual([]);
  expect(await count("SELECT COUNT(*) FROM QVWord")).toBe(0);
});

test("several downloads that fail at the same time show one error", async () => {
  // The fault applies twice, once for each of the two downloads.
  standin.control.injectFault("flashcard-zip", { kind: "lost" }, 2);
  await Promise.all(["flashcard-1001", "flashcard-1002"].map(download));
  expect(await stateOf("flashcard-1002")).toEqual({ inProgress: false, downloaded: false });
  expect(app.AlertStore.getState().alerts).toHaveLength(1);
});

test("a download that fills the disk leaves nothing behind, and works once there is room", async () => {
  const id = await somethingToPlay();
  const { files: disk } = await import("@/platform/files");
  // Kept from before the spy is set, because calling `disk.writeBytes` inside the mock would call
  // the mock again.
  const { writeBytes } = disk;
  const isFull = vi.spyOn(disk, "writeBytes").mockImplementation(async (path, bytes) => {
    // The archive still fits on the disk. Other files written this way break off after 100 bytes,
    // so the failure comes while unpacking.
    if (path.endsWith(".zip")) return writeBytes(path, bytes);
    await writeBytes(path, bytes.slice(0, 100));
    throw new Error("ENOSPC: no space left on device");
  });
  await download(`video-${id}`);
  expect(await stateOf(`video-${id}`)).toEqual({ inProgress: false, downloaded: false });
  expect(app.AlertStore.getState().alerts).toHaveLength(1);
  expect(await disk.list(directory)).toEqual([]);
  isFull.mockRestore();
  // The same tag can be tried again because the failure has set `inProgress` back to false.
  await download(`video-${id}`);
  expect(await disk.list(directory)).toEqual([`${id}.mp3`]);
});

test("a failed download of a flashcard set doesn't delete the recording of a video with the same ID", async () => {
  // The recording of a video or audio item with ID 1 has the same path that a flashcard set with
  // ID 1 would get.
  await (await files()).writeText(`${directory}/1.mp3`, "the voices of a content");
  standin.control.injectFault("flashcard-zip", { kind: "cut" });
  await download("flashcard-1");
  expect(await stateOf("flashcard-1")).toEqual({ inProgress: false, downloaded: false });
  expect(await (await files()).list(directory)).toEqual(["1.mp3"]);
});

test("a download deletes temporary files that an earlier run of the app has left behind", async () => {
  // A name made of digits marks a temporary directory, and this one isn't registered as in use by
  // the current run.
  await (await files()).createDirectory(`${root}/1700000000000`);
  await (await files()).writeText(`${root}/1700000000000/7.zip`, "half an archive");
  const id = await somethingToPlay();
  // Each download registers its own directory before it clears leftovers, so the two must not
  // delete each other's files.
  await Promise.all([download(`video-${id}`), download("flashcard-1")]);
  expect(await (await files()).list(root)).toEqual(["es-en"]);
});

test("a download is discarded if the learner changes the language before it finishes", async () => {
  const id = await somethingToPlay();
  // The delay keeps the answer back while the language is changed below.
  standin.control.injectFault("content-zip", { kind: "slow", ms: 2000 });
  const running = download(`video-${id}`);
  await changeTo("ja-en");
  // This empties the table of the new language, so any word found later would have been written to
  // the wrong database.
  await app.CurrentDatabase.execute("DELETE FROM QVWord");
  await running;
  expect(await (await manager()).fetchAll()).toEqual([]);
  expect(await count("SELECT COUNT(*) FROM QVWord")).toBe(0);
  expect(app.AlertStore.getState().alerts).toEqual([]);
});

test("the words of a downloaded item are downloaded again after its captions were updated", async () => {
  const { completeDownloads } = await import("@/player/captions/completeDownloads");
  const { ContentDownloader } = await import("./ContentDownloader");
  const id = await somethingToPlay();
  await download(`video-${id}`);
  const words = `SELECT COUNT(*) FROM QVWord JOIN QVCaption c ON c.pk = caption WHERE content = ${id}`;
  const before = await count(words);
  await new ContentDownloader().downloadContent(id);
  // Saving the item anew replaces its captions, and their words are lost until `completeDownloads`
  // fetches them.
  expect(await count(words)).toBe(0);
  await completeDownloads();
  expect(await count(words)).toBe(before);
  // Without this, the test would also pass if there had been no words at all, as 0 equals 0.
  expect(before).toBeGreaterThan(10);
});

test("a download stays deleted if a database transaction fails at the same time", async () => {
  const { inTransaction } = await import("@/sync/inTransaction");
  const id = await somethingToPlay();
  await download(`video-${id}`);
  // Not awaited, so that the transaction is still open while the item is deleted. If the deletion
  // became part of it, the rollback would bring the row back.
  const failing = inTransaction(async ({ inserter }) => {
    await inserter.insertFields("QVTopic", ["pk"], [[900]]);
    await new Promise((resolve) => setTimeout(resolve, 100));
    throw new Error("The answer is broken");
  });
  await Promise.all([
    expect(failing).rejects.toThrow("broken"),
    (await manager()).delete(`video-${id}`, app.User.getCurrent().id),
  ]);
  expect(await (await manager()).fetchAll()).toEqual([]);
});

test("items with the same ID in two languages are downloaded and deleted separately", async () => {
  const userId = app.User.getCurrent().id;
  await download("audio-4");
  await changeTo("fr-en");
  await download("audio-4");
  const { files: disk } = await import("@/platform/files");
  const french = await disk.readBytes(`${root}/fr-en/4.mp3`);
  // Different bytes show that the second download neither reused nor overwrote the Spanish
  // recording.
  expect(await disk.readBytes(`${root}/es-en/4.mp3`)).not.toEqual(french);
  // French is the current language here, so its recording is the one to go.
  await (await manager()).delete("audio-4", userId);
  expect(await disk.list(`${root}/fr-en`)).toEqual([]);
  expect(await disk.list(`${root}/es-en`)).toEqual(["4.mp3"]);
});

test("downloads from older versions of the app are still found, except audio without its recording", async () => {
  const { fillDatabase } = await import("@/database/testing/fillDatabase");
  await fillDatabase({
    QVDownloaded: [
      { type: "content", obj_id: 5 },
      { type: "content", obj_id: 6 },
      { type: "audio", obj_id: 7 },
      { type: "flashcard", obj_id: 1 },
    ],
  });
  // Lies in the root instead of a language's directory, where `getItemPath` looks second.
  await (await files()).writeText(`${root}/5.mp3`, "a recording from before");
  await (await manager()).refreshStore();
  const tags = ["audio-5", "audio-6", "audio-7", "video-5", "flashcard-1"];
  const states = await Promise.all(tags.map(stateOf));
  // Item 5 is stored as "content" and has a recording, so it counts as both video and audio. Items
  // 6 and 7 have none, so their audio tags get no entry.
  expect(states.map((state) => state?.downloaded)).toEqual([
    true,
    undefined,
    undefined,
    true,
    true,
  ]);
});
