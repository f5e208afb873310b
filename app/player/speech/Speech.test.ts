/*
 * Checks how `Speech` chooses between a recording and text-to-speech, and which modes
 * `SpeechStore` goes through meanwhile. `answer` replies to download requests with zip archives,
 * while sounds and voices are fakes. Downloaded files aren't cleared between the tests, so a test
 * that expects a download needs an id that isn't on the device yet.
 */
import { zipSync } from "fflate";
import {
  NO_AUDIO_FILE_ID,
  type SpeechData,
  SpeechPlayMode,
  SpeechStore,
  speechModeOf,
} from "@/core/stores/SpeechStore";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { files } from "@/platform/files";
import { fakeSounds, loadedSounds, sounds } from "@/platform/sound/index.node";
import { fakeTextToSpeech, spoken } from "@/platform/textToSpeech/index.node";
import { ApiAccessBinaryArchive } from "@/sync/archives/ApiAccessBinaryArchive";
import { Speech } from "./Speech";
import { SpeechDownloader } from "./SpeechDownloader";

const speech = Speech.getInstance();
const { LOADING_NORMAL, PLAY_NORMAL, PLAY_SLOW, NONE } = SpeechPlayMode;
const unrecorded = (text: string): SpeechData => ({ id: NO_AUDIO_FILE_ID, text });

let modes: SpeechPlayMode[];
// Only changes of the mode count, so setting just `data` adds nothing to `modes`.
SpeechStore.subscribe(({ mode }, before) => void (mode !== before.mode && modes.push(mode)));

const recordings = (ids: readonly number[]) =>
  zipSync(Object.fromEntries(ids.map((id) => [`${id}.mp3`, Uint8Array.of(1)])));
const answer = vi.fn(async (ids: readonly number[]) => recordings(ids));
vi.spyOn(ApiAccessBinaryArchive, "getSpeechAudioRequest").mockImplementation(
  (ids) => ({ run: () => answer(ids) }) as never,
);

beforeEach(() => {
  // Comes first, because it can still change the mode and would add `NONE` to the new list.
  speech.stop();
  modes = [];
  answer.mockClear();
  fakeSounds(() => 0.01);
  fakeTextToSpeech();
});

test("a recording is only downloaded once for both speeds", async () => {
  await speech.play({ id: 1, text: "uno" });
  await speech.play({ id: 1, text: "uno" }, false);
  // The second call finds the file, so it goes straight to `PLAY_SLOW` without a loading mode.
  expect(modes).toEqual([LOADING_NORMAL, PLAY_NORMAL, NONE, PLAY_SLOW, NONE]);
  expect(answer).toHaveBeenCalledTimes(1);
  expect(loadedSounds).toEqual([]);
});

test("text-to-speech says words whose recording is missing or can't be downloaded", async () => {
  await speech.play(unrecorded("dos"));
  expect(answer).not.toHaveBeenCalled();
  answer.mockRejectedValueOnce(new Error("offline"));
  // After the failed download no path is found, so the voice takes over, at its own slow rate of
  // 0.6 and not the 0.7 of recordings.
  await speech.play({ id: 2, text: "tres" }, false);
  expect(spoken).toEqual([
    { text: "dos", language: "en-US", rate: 1 },
    { text: "tres", language: "en-US", rate: 0.6 },
  ]);
});

test("text-to-speech skips single letters with `disallowLetters`", async () => {
  await speech.play(unrecorded("a"), true, { disallowLetters: true });
  expect(spoken).toEqual([]);
});

test("text-to-speech says Chinese words of one character even with `disallowLetters`", async () => {
  const language = LanguageFactory.getCurrent();
  LanguageFactory.setCurrent(LanguageFactory.getByCode("zh-en") ?? language);
  await speech.play(unrecorded("我"), true, { disallowLetters: true });
  // Restored before the check, so that a failed check doesn't leave Chinese set for later tests.
  LanguageFactory.setCurrent(language);
  expect(spoken).toMatchObject([{ text: "我" }]);
});

test("a word that is being spoken isn't interrupted by the same word", async () => {
  fakeTextToSpeech(10_000);
  const first = speech.play(unrecorded("uno"));
  // `play` first awaits the search for a recording, so the voice doesn't start within the call.
  await vi.waitFor(() => expect(spoken).toHaveLength(1));
  // Returns at once although it asks for the slow speed: the text is the same, so the mode stays
  // `PLAY_NORMAL`.
  await speech.play(unrecorded("uno"), false);
  expect(speechModeOf(unrecorded("uno"))).toBe(PLAY_NORMAL);
  expect(speechModeOf(unrecorded("dos"))).toBe(NONE);
  const second = speech.play(unrecorded("dos"));
  // Starting `dos` stops `uno`, which also resolves the first call.
  await first;
  await vi.waitFor(() => expect(speechModeOf(unrecorded("dos"))).toBe(PLAY_NORMAL));
  speech.stop();
  await second;
  expect(spoken.map(({ text }) => text)).toEqual(["uno", "dos"]);
});

test("a recording that arrives after `stop` isn't played", async () => {
  answer.mockImplementationOnce(async () => {
    speech.stop();
    return recordings([3]);
  });
  await speech.play({ id: 3, text: "cuatro" });
  await speech.play({ id: 3, text: "cuatro" });
  // `stop` ends the first call before `PLAY_NORMAL`; the second one loads again and plays.
  expect(modes).toEqual([LOADING_NORMAL, NONE, LOADING_NORMAL, PLAY_NORMAL, NONE]);
});

test("a recording that can't be played is downloaded again the next time", async () => {
  await speech.play({ id: 4, text: "cinco" });
  vi.spyOn(sounds, "load").mockRejectedValueOnce(new Error("No sound"));
  await speech.play({ id: 4, text: "cinco" });
  await speech.play({ id: 4, text: "cinco" });
  // These are the first and the third call: the failed load in between deleted the file.
  expect(answer).toHaveBeenCalledTimes(2);
});

test("at most 700 recordings are downloaded in one archive", async () => {
  const ids = Array.from({ length: 750 }, (_, index) => index + 1);
  answer.mockResolvedValueOnce(recordings([1, 2]));
  await new SpeechDownloader().downloadAudioList(ids);
  await new SpeechDownloader().downloadAudioList([1, 2, 1]);
  // There is just one request: ids beyond the limit are left out, and the second list needs no
  // download because 1 and 2 are on the device.
  expect(answer.mock.calls.map(([asked]) => asked.length)).toEqual([700]);
});

test("recordings that are already on the device aren't overwritten by a download", async () => {
  await speech.play({ id: 801, text: "seis" });
  const written = vi.spyOn(files, "writeBytes");
  await new SpeechDownloader().downloadAudioList([801, 802]);
  const recorded = written.mock.calls.flatMap(([path]) => path.match(/\d+\.mp3$/) ?? []);
  expect(recorded).toEqual(["802.mp3"]);
});
