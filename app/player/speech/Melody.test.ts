/*
 * Checks that a sound effect is released when another one starts, when it ends and when its
 * playing state changes.
 */
import { fakeSounds, loadedSounds } from "@/platform/sound/index.node";
import { Melody } from "./Melody";

test("only one sound effect plays at a time", async () => {
  vi.useFakeTimers();
  fakeSounds(() => 1);
  const melody = Melody.getInstance();
  await melody.playCorrectAnswer();
  await melody.playIncorrectAnswer();
  expect(loadedSounds).toMatchObject([{ isPlaying: true }]);
  vi.advanceTimersByTime(1000);
  expect(loadedSounds).toEqual([]);
  await melody.playDailyGoalSound();
  // `Melody` handles this like the end of the sound.
  loadedSounds[0]?.changePlaying(false);
  expect(loadedSounds).toEqual([]);
  vi.useRealTimers();
});
