import { startTransition, useCallback, useEffect, useRef, useState } from "react";
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from "react-native";
import { timers } from "@/platform/timers";

interface GrowingListOptions {
  /** How many items are added at a time. */
  step: number;
  horizontal?: boolean;
  /**
   * More items are added if less than this is left to scroll, in multiples of the visible length.
   */
  ahead?: number;
}

/**
 * In milliseconds. Vertical lists add more items after this time, when the first items are visible.
 */
const REST = 700;

/**
 * Renders only enough items to fill the screen, because cards are slow to render. More are added
 * when the learner scrolls near the end. Vertical lists also add some after a moment, because most
 * learners scroll down a page, but only few scroll a horizontal row.
 */
export function useGrowingList<Item>(items: readonly Item[], options: GrowingListOptions) {
  const { step, horizontal = false, ahead = 1.5 } = options;
  const [count, setCount] = useState(step);
  const lengths = useRef({ seen: 0, all: 0, before: 0, isAtRest: false });

  const measure = useCallback(
    (measured: Partial<typeof lengths.current>) => {
      const { seen, all, before, isAtRest } = Object.assign(lengths.current, measured);
      const wanted = before > 0 || isAtRest ? ahead * seen : 0;
      const isNear = seen > 0 && all > 0 && all - before - seen <= wanted;
      if (isNear) setCount((shown) => (shown < items.length ? shown + step : shown));
    },
    [items.length, step, ahead],
  );

  useEffect(() => {
    lengths.current.isAtRest = false;
    if (horizontal) return;
    const timer = timers.after(REST, () =>
      // In a transition, so that React handles touches first.
      startTransition(() => measure({ isAtRest: true })),
    );
    return () => timers.cancel(timer);
  }, [horizontal, measure]);

  return {
    shown: items.slice(0, count),
    /** Props for the `ScrollView` around the items. */
    scrolling: {
      horizontal,
      scrollEventThrottle: 100,
      onLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
        measure({ seen: horizontal ? layout.width : layout.height }),
      onContentSizeChange: (width: number, height: number) =>
        measure({ all: horizontal ? width : height }),
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
        measure({ before: nativeEvent.contentOffset[horizontal ? "x" : "y"] }),
    },
  };
}
