import { fakeSounds, loadedSounds } from "@/platform/sound/index.node";
import { Melody } from "./Melody";

test("plays one sound effect at a time, and releases it when it ends or the device pauses it", async () => {
  vi.useFakeTimers();
  fakeSounds(() => 1);
  const melody = Melody.getInstance();
  await melody.playCorrectAnswer();
  await melody.playIncorrectAnswer();
  expect(loadedSounds).toMatchObject([{ isPlaying: true }]);
  vi.advanceTimersByTime(1000);
  expect(loadedSounds).toEqual([]);
  await melody.playDailyGoalSound();
  loadedSounds[0]?.changePlaying(false);
  expect(loadedSounds).toEqual([]);
  vi.useRealTimers();
});
