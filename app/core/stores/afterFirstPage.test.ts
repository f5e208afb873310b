import { afterFirstPage } from "./afterFirstPage";
import { FirstPageStore } from "./FirstPageStore";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  FirstPageStore.setState({ isDrawn: false });
});

const waitWith = () => {
  const next = vi.fn();
  void afterFirstPage().then(next);
  return next;
};

test("on a slow phone, background work waits until the first page is drawn", async () => {
  const next = waitWith();
  await vi.advanceTimersByTimeAsync(1000);
  expect(next).not.toHaveBeenCalled();
  FirstPageStore.setState({ isDrawn: true });
  await vi.advanceTimersByTimeAsync(0);
  expect(next).toHaveBeenCalled();
});

test("background work doesn't wait forever for a first page that is never shown", async () => {
  const next = waitWith();
  await vi.advanceTimersByTimeAsync(3000);
  expect(next).toHaveBeenCalled();
});
