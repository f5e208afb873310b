/*
 * Checks the floating log through the rendered component, with a spy in place of the saved log.
 * Each test sets what the next read returns, sends the event for a changed log with `announce`,
 * and compares the drawn lines. The asynchronous `act` lets pending promises and state updates
 * finish before the next check.
 */
import { act, fireEvent, render, screen } from "@testing-library/react";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { BROADCAST_EVENTS } from "@/core/events/BROADCAST_EVENTS";
import { eventBus } from "@/core/events/eventBus";
import { LogFactory } from "@/core/logging/LogFactory";
import { FloatingLogs } from "./FloatingLogs";

const FRAME = { x: 0, y: 0, width: 1024, height: 768 };
/**
 * Given up front, because `SafeAreaProvider` draws its children only once it knows the insets.
 */
const NO_INSETS = { top: 0, left: 0, right: 0, bottom: 0 };

const announce = () => act(async () => eventBus.emit(BROADCAST_EVENTS.DEVTOOLS.LOGS_REFRESHED));
const press = (name: string) => act(async () => void fireEvent.click(screen.getByLabelText(name)));
const lines = () => Array.from(screen.getByRole("log").children, (line) => line.textContent);
const textOf = (count: number) =>
  Array.from({ length: count }, (_line, index) => `line ${index + 1}\n`).join("");

const getSavedLogs = vi.spyOn(LogFactory, "getSavedLogs");

beforeEach(() => {
  render(
    <SafeAreaProvider initialMetrics={{ frame: FRAME, insets: NO_INSETS }}>
      <FloatingLogs />
    </SafeAreaProvider>,
  );
});

test("the floating log shows the last ten lines, and can scroll back to older lines", async () => {
  getSavedLogs.mockResolvedValue(textOf(25));
  expect(lines()).toEqual([]);
  await announce();
  expect(lines()).toEqual(textOf(25).split("\n").slice(16));
  await press("Newer lines");
  for (let times = 0; times < 9; times++) await press("Older lines");
  expect([lines()[0], lines()[9]]).toEqual(["line 8", "line 17"]);
  getSavedLogs.mockResolvedValue(" \n");
  await announce();
  expect(lines()).toEqual(["-- EMPTY LOGS --"]);
});

// The second event arrives during the first read, so "new" is read only after "old" has been
// shown.
test("a slow read of the log doesn't replace newer lines with older lines", async () => {
  let endFirst = (_text: string) => {};
  const first = new Promise<string>((resolve) => {
    endFirst = resolve;
  });
  getSavedLogs.mockReturnValueOnce(first);
  getSavedLogs.mockResolvedValue("new");
  await announce();
  await announce();
  await act(async () => endFirst("old"));
  expect(lines()).toEqual(["new"]);
});
