import { startTimeout } from "./startTimeout";

test("the timeout starts again when the app returns from the background", () => {
  vi.useFakeTimers();
  const giveUp = vi.fn();
  startTimeout(5000, giveUp);
  // Time passes, but no timer runs, as in the background.
  vi.setSystemTime(Date.now() + 60_000);
  vi.advanceTimersByTime(5000 + 4999);
  expect(giveUp).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(giveUp).toHaveBeenCalledTimes(1);
  vi.useRealTimers();
});
