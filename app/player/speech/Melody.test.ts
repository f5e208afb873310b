import { heldSounds, holdSounds } from "@/platform/sound/index.node";
import { Melody } from "./Melody";

test("one effect sounds at a time, and none is held once it was heard or the device has paused it", async () => {
  vi.useFakeTimers();
  holdSounds(() => 1);
  const melody = Melody.getInstance();
  await melody.playCorrectAnswer();
  await melody.playIncorrectAnswer();
  expect(heldSounds).toMatchObject([{ isPlaying: true }]);
  vi.advanceTimersByTime(1000);
  expect(heldSounds).toEqual([]);
  await melody.playDailyGoalSound();
  heldSounds[0]?.changePlaying(false);
  expect(heldSounds).toEqual([]);
  vi.useRealTimers();
});
