/*
 * Checks which link a recording gets and that downloads survive an expired token, with a signed-in
 * learner and a new `standin` for each test. The functions under test are imported when they are
 * needed, after the sign-in in `beforeEach`.
 */
import { signInBusyLearner } from "@/auth/testing/signInBusyLearner";
import type { App } from "@/auth/testing/startApp";
import { createStandin, type Standin } from "../../../standin/createStandin";

let standin: Standin;
let app: App;

beforeEach(async () => {
  vi.spyOn(console, "log").mockImplementation(() => {});
  vi.spyOn(console, "error").mockImplementation(() => {});
  standin = await createStandin();
  app = await signInBusyLearner(standin);
  await app.loadCurrentUser();
});
afterEach(() => standin.close());

const audioLinkOf = async (id: number) => (await import("./audioLinkOf")).audioLinkOf(id);
const downloadItem = async (tag: string) =>
  (await import("@/content/downloads/downloadItem")).downloadItem(tag);

test("a downloaded recording is only used in its own language", async () => {
  const { DownloadedManager } = await import("@/content/downloads/DownloadedManager");
  const { StoreResetManager } = await import("@/core/stores/StoreResetManager");
  await downloadItem("audio-4");
  expect(await audioLinkOf(4)).toMatch(/qolvera_content_audio\/es-en\/4\.mp3$/);

  await app.DatabaseDownloader.getInstance().download("fr-en");
  app.LanguageFactory.setCurrent(
    app.LanguageFactory.getByCode("fr-en") ?? app.LanguageFactory.getDefault(),
  );
  // `audioLinkOf` asks the store before it looks for a file, so the store has to be filled for the
  // new language before the next call.
  new StoreResetManager().clearOnLanguageChange();
  await new DownloadedManager().refreshStore();
  expect(await audioLinkOf(4)).toContain("action=get-mp3");
});

test("sounds still load if the access token expires early", async () => {
  const { SoundFile } = await import("./SoundFile");
  const { SpeechDownloader } = await import("../speech/SpeechDownloader");
  const { signal } = new AbortController();
  // A rejected download fetches a new token, so the token has to expire again before the next kind
  // of download is tried.
  standin.control.expire("access");
  await new SoundFile().fetch(await audioLinkOf(4), signal);
  const recording = await app.CurrentDatabase.getValue<number>("SELECT audio FROM QVCaption");
  standin.control.expire("access");
  expect(await new SpeechDownloader().downloadAudioItem(recording ?? 0)).toBe(true);
  standin.control.expire("access");
  await downloadItem("audio-4");
  // A URL would end in `action=get-mp3`, so this matches only the path of the downloaded file.
  expect(await audioLinkOf(4)).toMatch(/4\.mp3$/);
});
