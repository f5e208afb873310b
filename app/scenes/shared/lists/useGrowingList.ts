import { startTransition, useCallback, useEffect, useRef, useState } from "react";
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from "react-native";
import { timers } from "@/platform/timers";

interface GrowingListOptions {
  /** How many items are added at a time. */
  step: number;
  horizontal?: boolean;
  /** More come when less than this is left, in lengths of what is seen. */
  ahead?: number;
}

/** By then the learner sees the first items, and nobody waits for the next ones. */
const REST = 700;

/**
 * Shows the items that fill the screen, and later more, whenever their end comes near: cards are
 * costly to draw. Down a page most learners go; along a row few, so its next cards wait for them.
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
      // A touch meanwhile comes first.
      startTransition(() => measure({ isAtRest: true })),
    );
    return () => timers.cancel(timer);
  }, [horizontal, measure]);

  return {
    shown: items.slice(0, count),
    /** For the `ScrollView` around the items. */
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
