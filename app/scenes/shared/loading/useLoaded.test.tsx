/*
 * Checks how `useLoaded` orders, skips and repeats loads, by deciding by hand when each load ends
 * and whether the page is in front. `show` renders the hook under a fake navigation,
 * `bringToFront` covers or uncovers the page, and `answers` holds the open promises until a test
 * settles them.
 */
import { NavigationContext } from "@react-navigation/native";
import { act, renderHook } from "@testing-library/react";
import type { ContextType, PropsWithChildren } from "react";
import { LogTag } from "@/core/shared/LogTag";
import { useLoaded } from "./useLoaded";

let isInFront: boolean;
/**
 * `addListener` ignores the event name, so this holds the listeners of all events, and
 * `bringToFront` calls each of them.
 */
let listeners: (() => void)[];
/** A fake navigation, so that the test decides whether the page is in front. */
const navigation = {
  isFocused: () => isInFront,
  addListener: (_event: string, listener: () => void) => {
    listeners.push(listener);
    return () => {};
  },
} as unknown as ContextType<typeof NavigationContext>;
const Page = ({ children }: PropsWithChildren) => (
  <NavigationContext value={navigation}>{children}</NavigationContext>
);
const bringToFront = (value: boolean) =>
  act(async () => {
    // Set before the listeners run, because they may ask `isFocused` at once.
    isInFront = value;
    for (const listener of listeners) listener();
  });

let answers: { give: (value: string) => void; fail: (error: unknown) => void }[];
/**
 * Each call adds one entry, so `answers[1]` settles the second load, whatever the state of the
 * first.
 */
const load = vi.fn(() => new Promise<string>((give, fail) => void answers.push({ give, fail })));
const show = (flag: number) =>
  renderHook(({ watched }) => useLoaded(load, [watched], LogTag.EXPLORE), {
    wrapper: Page,
    initialProps: { watched: flag },
  });

beforeEach(() => {
  [isInFront, listeners, answers] = [true, [], []];
  load.mockClear();
  vi.spyOn(console, "error").mockImplementation(() => {});
  vi.spyOn(console, "log").mockImplementation(() => {});
});

test("an older load that finishes last doesn't replace the newest result", async () => {
  const { result, rerender } = show(1);
  rerender({ watched: 2 });
  await act(async () => answers[1]?.give("new"));
  // `newest` now holds the list with 2, so `finish` drops this result.
  await act(async () => answers[0]?.give("old"));
  expect(result.current).toMatchObject({ value: "new", isLoading: false });
});

test("a page that is in front again only reloads if a watched value has changed", async () => {
  const { rerender } = show(1);
  await bringToFront(false);
  rerender({ watched: 2 });
  rerender({ watched: 3 });
  expect(load).toHaveBeenCalledTimes(1);
  await bringToFront(true);
  // Two changes while covered cost one load, not two.
  expect(load).toHaveBeenCalledTimes(2);
  await bringToFront(false);
  await bringToFront(true);
  expect(load).toHaveBeenCalledTimes(2);
});

test("a failed load keeps the previous value and can be retried", async () => {
  const { result } = show(1);
  await act(async () => answers[0]?.give("first"));
  // Raises `round` from 0 to 1, so the compared list differs although `watched` is still 1.
  act(() => result.current.reload());
  await act(async () => answers[1]?.fail("The disk is full"));
  expect(result.current).toMatchObject({ value: "first", failure: "The disk is full" });
  act(() => result.current.reload());
  expect(result.current).toMatchObject({ value: "first", failure: undefined, isLoading: true });
  await act(async () => answers[2]?.give("second"));
  expect(result.current).toMatchObject({ value: "second", failure: undefined });
});
