/*
 * Checks how often a progress bar reports the end of its growth and that its fill ends up 60%
 * wide, animated or not. Fake timers let the time pass without waiting.
 */
import { act, render } from "@testing-library/react";
import { QVProgress } from "./QVProgress";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test.each([
  [
    "an animated progress bar reports the end of its animation once",
    { animateFrom: 0, animationDuration: 300 },
    1,
  ],
  [
    "an animated progress bar without a duration reports the end of its animation once",
    { animateFrom: 20, animationDuration: undefined },
    1,
  ],
  [
    "a progress bar with a negative start value reports no animation",
    { animateFrom: -1, animationDuration: 300 },
    0,
  ],
  [
    "a progress bar without a start value reports no animation",
    { animateFrom: undefined, animationDuration: 300 },
    0,
  ],
])("%s", async (_what, growth, calls) => {
  const onAnimationCompleted = vi.fn();
  // Each call makes a new callback, so the second render would reveal a growth that starts again
  // whenever its props change.
  const bar = () => (
    <QVProgress progress={60} {...growth} onAnimationCompleted={() => onAnimationCompleted()} />
  );
  const { rerender, container } = render(bar());
  // 400 ms is more than the longest growth in the table, 300 ms.
  await act(() => vi.advanceTimersByTimeAsync(400));
  rerender(bar());
  await act(() => vi.advanceTimersByTimeAsync(400));

  expect(onAnimationCompleted).toHaveBeenCalledTimes(calls);
  // The fill must be a direct child of the progress bar for this to find it.
  const fill = container.querySelector<HTMLElement>("[role=progressbar] > div");
  expect(fill?.style.width).toBe("60%");
});
