import { act, render } from "@testing-library/react";
import { QVProgress } from "./QVProgress";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test.each([
  { animateFrom: 0, animationDuration: 300, calls: 1 },
  { animateFrom: 20, animationDuration: undefined, calls: 1 },
  { animateFrom: -1, animationDuration: 300, calls: 0 },
  { animateFrom: undefined, animationDuration: 300, calls: 0 },
])(
  "reports the end of the animation once, if there is an animation: %o",
  async ({ calls, ...growth }) => {
    const onAnimationCompleted = vi.fn();
    const bar = () => (
      <QVProgress progress={60} {...growth} onAnimationCompleted={() => onAnimationCompleted()} />
    );
    const { rerender, container } = render(bar());
    await act(() => vi.advanceTimersByTimeAsync(400));
    rerender(bar());
    await act(() => vi.advanceTimersByTimeAsync(400));

    expect(onAnimationCompleted).toHaveBeenCalledTimes(calls);
    const fill = container.querySelector<HTMLElement>("[role=progressbar] > div");
    expect(fill?.style.width).toBe("60%");
  },
);
