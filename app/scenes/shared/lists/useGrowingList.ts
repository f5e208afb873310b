import { useCallback, useRef, useState } from "react";
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from "react-native";

interface GrowingListOptions {
  /** How many items are added at a time. */
  step: number;
  horizontal?: boolean;
  /** More come when less than this is left, in lengths of what is seen. */
  ahead?: number;
}

/** Shows the first items, and more whenever their end comes near: cards are costly to draw. */
export function useGrowingList<Item>(items: readonly Item[], options: GrowingListOptions) {
  const { step, horizontal = false, ahead = 1.5 } = options;
  const [count, setCount] = useState(step);
  const lengths = useRef({ seen: 0, all: 0, before: 0 });

  const measure = useCallback(
    (measured: Partial<typeof lengths.current>) => {
      const { seen, all, before } = Object.assign(lengths.current, measured);
      const isNear = seen > 0 && all > 0 && all - before - seen <= ahead * seen;
      if (isNear) setCount((shown) => (shown < items.length ? shown + step : shown));
    },
    [items.length, step, ahead],
  );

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
