/*
 * Tests when `useGrowingList` adds items, with layout and scroll events made by hand because
 * nothing is really laid out here.
 */
import { act, renderHook } from "@testing-library/react";
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from "react-native";
import { useGrowingList } from "./useGrowingList";

const ITEMS = Array.from({ length: 30 }, (_item, index) => index);

/** Simulates a list in which five items are one and a half times as long as the window. */
function showList(horizontal: boolean) {
  const { result } = renderHook(() => useGrowingList(ITEMS, { step: 5, horizontal }));
  // The window is 700 long and the content 1050. After scrolling by 10, 340 remain beyond the
  // window, less than half its length, so more items are due.
  const layout = { width: 700, height: 700 };
  act(() => {
    const { scrolling } = result.current;
    scrolling.onLayout({ nativeEvent: { layout } } as LayoutChangeEvent);
    scrolling.onContentSizeChange(1050, 1050);
  });
  const scroll = () =>
    act(() => {
      // Both axes get the same offset, so the helper works in either direction.
      const nativeEvent = { contentOffset: { x: 10, y: 10 } };
      result.current.scrolling.onScroll({ nativeEvent } as NativeSyntheticEvent<NativeScrollEvent>);
    });
  // `count` is a function because each render replaces `result.current`.
  return { count: () => result.current.shown.length, scroll };
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test.each([
  ["a vertical list adds more items after a while, even if the learner doesn't scroll", false, 10],
  ["a horizontal list only adds more items when the learner scrolls", true, 5],
])("%s", async (_rule, horizontal, later) => {
  const scrolled = showList(horizontal);
  expect(scrolled.count()).toBe(5);
  scrolled.scroll();
  expect(scrolled.count()).toBe(10);
  const left = showList(horizontal);
  await act(() => vi.advanceTimersByTimeAsync(1000));
  expect(left.count()).toBe(later);
});
