import { NO_NETWORK } from "@/api/errors/failures";
import { ConnectionStore } from "@/core/stores/ConnectionStore";
import { NO_AUDIO_FILE_ID } from "@/core/stores/SpeechStore";
import type { CaptionType } from "@/database/captions/CaptionType";
import type { ContentType } from "@/database/content/ContentType";
import { files } from "@/platform/files/index.node";
import { type FakeSound, fakeSounds, loadedSounds } from "@/platform/sound/index.node";
import { fakeTextToSpeech } from "@/platform/textToSpeech/index.node";
import { timers } from "@/platform/timers";
import { EntityLoader } from "../captions/EntityLoader";
import { audioLinkOf } from "../playback/audioLinkOf";
import { Speech } from "../speech/Speech";
import { PlayerController } from "./PlayerController";

const sound = `${files.directories.document}sound.mp3`;
vi.mock("../playback/audioLinkOf", () => ({ audioLinkOf: vi.fn(async () => sound) }));
vi.mock("@/content/watching/ContentStatusManager", () => ({
  ContentStatusManager: class {
    markAsWatched = async () => {};
  },
}));

/** Starts at second 10. From there, the captions are at 0–2, 3.03–5 and 5–8 seconds. */
const content = { id: 1, type: "audio", startPosition: 10, duration: 9 } as ContentType;
const captions = [
  { id: 1, startTime: 10, stopTime: 12 },
  { id: 2, startTime: 13.03, stopTime: 15 },
  { id: 3, startTime: 15, stopTime: 18 },
] as CaptionType[];

const onEnd = vi.fn();
const onError = vi.fn();
let controller: PlayerController;

async function start(options: ConstructorParameters<typeof PlayerController>[1] = {}) {
  controller = new PlayerController(content, { onEnd, onError, ...options });
  await controller.loadCaptions();
  await controller.loadAudio();
}
const now = () => controller.state.getState();
const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);

beforeEach(async () => {
  await files.writeText(sound, "sound");
  vi.useFakeTimers({ now: 1000 });
  vi.spyOn(EntityLoader.prototype, "loadContentCaptions").mockResolvedValue(captions);
  vi.clearAllMocks();
  fakeSounds(() => 60);
});
afterEach(() => {
  controller.unload();
  vi.useRealTimers();
});

test("captions appear on time at normal speed", async () => {
  await start();
  expect(now()).toMatchObject({ page: 0, isPlaying: true, duration: 9 });
  await pass(2.21);
  expect(now().page).toBe(0);
  await pass(0.01);
  expect(now().page).toBe(1);
  await pass(10);
  expect(now().page).toBe(2);
  expect(onEnd).toHaveBeenCalledTimes(1);
  expect(loadedSounds).toEqual([]);
});

test("starting playback stops a word that is still being spoken", async () => {
  fakeTextToSpeech(10_000);
  const speaking = Speech.getInstance().play({ id: NO_AUDIO_FILE_ID, text: "Hola" });
  await start();
  await speaking;
  expect(now().isPlaying).toBe(true);
});

test("offline, a playback error asks the learner to check the connection", async () => {
  ConnectionStore.getState().setConnected(false);
  vi.mocked(audioLinkOf).mockRejectedValueOnce({ code: NO_NETWORK, message: "" });
  await start();
  controller.onVideoError("Webview error");
  ConnectionStore.getState().setConnected(true);
  expect(onError.mock.calls).toEqual(Array(2).fill(["Please check your Internet connection."]));
});

test("captions appear on time at half speed", async () => {
  await start();
  controller.setPlaybackRate(0.5);
  await pass(4.42);
  expect(now().page).toBe(0);
  await pass(0.02);
  expect(now().page).toBe(1);
});

test("the play button is ignored for a moment after an automatic pause starts or ends", async () => {
  await start({ isUseAutoPause: true });
  while (!now().isAutoPaused) await pass(0.05);
  await pass(0.1);
  controller.togglePlay();
  await pass(0.3);
  expect(now()).toMatchObject({ page: 0, isPlaying: false });
  controller.play();
  await pass(0.1);
  controller.togglePlay();
  await pass(0.2);
  expect(now()).toMatchObject({ page: 1, isPlaying: true });
});

test("playback pauses at the end of each caption if automatic pauses are turned on", async () => {
  await start({ isUseAutoPause: true });
  await pass(3);
  expect(now()).toMatchObject({ page: 0, isPlaying: false, isAutoPaused: true });
  controller.play();
  await pass(0.1);
  expect(now()).toMatchObject({ page: 1, isPlaying: true, isAutoPaused: false });
  await pass(5);
  expect(now()).toMatchObject({ page: 1, isAutoPaused: true });
  expect(now().position).toBeCloseTo(5);
});

test("the current caption is played again and again if repeat is turned on", async () => {
  await start();
  controller.toggleRepeat();
  await pass(2.5);
  expect(now().page).toBe(0);
  expect(now().position).toBeLessThan(0.5);
  controller.onPrevPageCall();
  await pass(20);
  expect(now()).toMatchObject({ page: 2, isPlaying: true });
  expect(onEnd).not.toHaveBeenCalled();
});

test("the back arrow leads from the first caption to the last one, and the next arrow back to the first", async () => {
  await start();
  controller.onPrevPageCall();
  expect(now()).toMatchObject({ page: 2, position: 5 });
  controller.onNextPageCall();
  expect(now()).toMatchObject({ page: 0, position: 0 });
});

test("dragging the slider immediately shows the caption at the new position", async () => {
  await start();
  controller.seekStart();
  controller.onSeek(4);
  expect(now()).toMatchObject({ page: 1, isPlaying: false });
  controller.seekEnd(4);
  await pass(0.1);
  expect(now().isPlaying).toBe(true);
  expect(loadedSounds[0]?.position()).toBeCloseTo(14.1);
});

test("playback starts at the caption that the learner chose while the audio was loading", async () => {
  controller = new PlayerController(content);
  await controller.loadCaptions();
  const load = controller.loadAudio();
  controller.onNextPageCall();
  await load;
  expect(loadedSounds[0]?.position()).toBeCloseTo(13.03);
});

test("jumping back just before an automatic pause prevents the pause", async () => {
  await start({ isUseAutoPause: true });
  controller.onNextPageCall();
  await pass(1.96);
  const { seekTo } = loadedSounds[0] as FakeSound;
  vi.spyOn(loadedSounds[0] as FakeSound, "seekTo").mockImplementation(async (seconds) => {
    await timers.wait(45);
    await seekTo(seconds);
  });
  controller.onPrevPageCall();
  await pass(0.5);
  expect(now()).toMatchObject({ page: 0, isPlaying: true, isAutoPaused: false });
});

test("audio that loads while another page is open stays silent until the learner returns", async () => {
  controller = new PlayerController(content, { onEnd, onError });
  const load = controller.loadAudio();
  controller.pauseCurrentState();
  controller.play();
  await load;
  expect(loadedSounds[0]?.isPlaying).toBe(false);
  controller.resumeCurrentState();
  expect(loadedSounds[0]?.isPlaying).toBe(true);
  controller.pause();
  controller.pauseCurrentState();
  controller.resumeCurrentState();
  expect(now().isPlaying).toBe(false);
});

test.each(["before", "after"])(
  "playback that is interrupted %s the lookup page opens continues when the page closes",
  async (order) => {
    await start();
    const lookUp = () => {
      if (order === "before") controller.interrupt();
      controller.pauseCurrentState();
      if (order === "after") controller.interrupt();
      expect(loadedSounds[0]?.isPlaying).toBe(false);
      controller.goOn();
      controller.resumeCurrentState();
      return now().isPlaying;
    };
    expect(lookUp()).toBe(true);
    controller.togglePlay();
    expect(lookUp()).toBe(false);
    controller.togglePlay();
    expect(lookUp()).toBe(true);
  },
);

test("playback continues after a phone call unless another page is open", async () => {
  await start();
  loadedSounds[0]?.changePlaying(false);
  expect(now().isPlaying).toBe(false);
  loadedSounds[0]?.changePlaying(true);
  expect(now().isPlaying).toBe(true);
  loadedSounds[0]?.changePlaying(false);
  controller.pauseCurrentState();
  loadedSounds[0]?.changePlaying(true);
  expect([now().isPlaying, loadedSounds[0]?.isPlaying]).toEqual([false, false]);
  controller.resumeCurrentState();
  expect(loadedSounds[0]?.isPlaying).toBe(true);
});

test("a playback error is only reported if the learner hasn't left the player", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  vi.spyOn(console, "log").mockImplementation(() => {});
  await start();
  loadedSounds[0]?.fail(new Error("gone"));
  expect(onError).toHaveBeenCalledWith("Can't play audio. Incorrect format.");
  const [sound] = loadedSounds;
  controller.unload();
  sound?.fail(new Error("gone"));
  expect(onError).toHaveBeenCalledTimes(1);
});

test("no sound or timer keeps running after the learner leaves the player", async () => {
  for (const after of [0, 0, 1, 2.2, 3, 9]) {
    controller = new PlayerController(content, { isUseAutoPause: after > 2 });
    await controller.loadCaptions();
    const load = controller.loadAudio();
    if (after > 0) await load;
    await pass(after);
    controller.unload();
    await load;
  }
  await pass(0);
  expect(loadedSounds).toEqual([]);
  expect(vi.getTimerCount()).toBe(0);
});
