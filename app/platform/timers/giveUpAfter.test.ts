import { giveUpAfter } from "./giveUpAfter";

test("who comes back from the background still waits as long, and then no longer", () => {
  vi.useFakeTimers();
  const giveUp = vi.fn();
  giveUpAfter(5000, giveUp);
  // Time passes, but no timer runs, as in the background.
  vi.setSystemTime(Date.now() + 60_000);
  vi.advanceTimersByTime(5000 + 4999);
  expect(giveUp).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(giveUp).toHaveBeenCalledTimes(1);
  vi.useRealTimers();
});
