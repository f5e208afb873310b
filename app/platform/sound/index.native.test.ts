/*
 * Checks that a sound reports only the changes that the device makes itself, not those that its
 * own `play` and `pause` cause. The mocked player changes its status at once but reports it later,
 * so reports can be outdated.
 */
import type { AudioStatus } from "expo-audio";
import { sounds } from "./index.native";

/** Mocks the device's player, which reports changes with a delay. */
const device = vi.hoisted(() => {
  const status = { isLoaded: true, playing: false, playbackState: "ready" };
  let report = (_status: object) => {};
  const change = (playing: boolean) => {
    status.playing = playing;
    // The copy preserves the state of this moment, because `status` may change again before the
    // report is delivered.
    const told = { ...status };
    queueMicrotask(() => report(told));
  };
  return {
    change,
    player: {
      currentStatus: status,
      addListener(_name: string, listener: typeof report) {
        report = listener;
      },
      play: () => change(true),
      pause: () => change(false),
    },
  };
});
vi.mock("expo-audio", () => ({
  setAudioModeAsync: async () => {},
  createAudioPlayer: () => device.player as unknown as { currentStatus: AudioStatus },
}));
vi.mock("../files", () => ({ files: {} }));

test("a sound reports when the device pauses or resumes it", async () => {
  const onPlayingChanged = vi.fn();
  const sound = await sounds.loadAsset(1, { onPlayingChanged });
  // A timer runs after all queued microtasks, so the pending reports have been delivered by then.
  const told = () => new Promise((resolve) => setTimeout(resolve));
  await sound.play();
  sound.pause();
  // The report of the pause arrives after this call. It says false, but the current status is true
  // again, as intended, so nothing is reported.
  await sound.play();
  await told();
  expect(onPlayingChanged).not.toHaveBeenCalled();
  device.change(false);
  await told();
  device.change(true);
  await told();
  expect(onPlayingChanged.mock.calls).toEqual([[false], [true]]);
});
