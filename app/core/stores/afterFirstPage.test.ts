/*
 * Checks both ways in which the wait for the first page can end: the page is drawn, or the time
 * limit passes. Fake timers let the seconds pass at once.
 */
import { afterFirstPage } from "./afterFirstPage";
import { FirstPageStore } from "./FirstPageStore";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  // The store is shared by the tests, so a page left as drawn would end the next wait early.
  FirstPageStore.setState({ isDrawn: false });
});

const waitWith = () => {
  const next = vi.fn();
  void afterFirstPage().then(next);
  return next;
};

test("background work waits until the first page is shown", async () => {
  const next = waitWith();
  await vi.advanceTimersByTimeAsync(1000);
  expect(next).not.toHaveBeenCalled();
  FirstPageStore.setState({ isDrawn: true });
  await vi.advanceTimersByTimeAsync(0);
  expect(next).toHaveBeenCalled();
});

test("background work starts after three seconds if the first page is still not shown", async () => {
  const next = waitWith();
  // The limit is reached after 300 + 2000 = 2300 ms, so 3000 ms is enough.
  await vi.advanceTimersByTimeAsync(3000);
  expect(next).toHaveBeenCalled();
});
