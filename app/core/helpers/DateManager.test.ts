/*
 * Checks the parsing and formatting of dates and times against a fixed clock. The dates are built
 * and read in the local time zone, so the results are the same on any machine.
 */
import { fakeClock } from "@/platform/clock/index.node";
import { DateManager } from "./DateManager";

const manager = new DateManager();
/**
 * Months count from 0, so this is 7 March. The 900 milliseconds show that timestamps are rounded
 * down.
 */
const now = new Date(2025, 2, 7, 21, 5, 42, 900);
beforeEach(() => fakeClock(() => now.getTime()));
afterEach(() => fakeClock());

const timeOf = (date?: Date) =>
  date && [date.getDate(), date.getHours(), date.getMinutes(), date.getSeconds()].join(" ");

// 12 counts as 0 before 12 is added for PM, so 12:00AM is hour 0. "13:00PM" gives hour 25, which
// `setHours` carries over to 1:00 on the 8th. The space in "7:30 PM" doesn't match the pattern.
test.each([
  ["12:00AM", "0:00 today", "7 0 0 0"],
  ["at 12:15pm", "12:15 today", "7 12 15 0"],
  ["11:59pm", "23:59 today", "7 23 59 0"],
  ["07:30AM", "7:30 today", "7 7 30 0"],
  ["13:00PM", "1:00 tomorrow", "8 1 0 0"],
  ["7:30 PM", "no time", undefined],
])("the text %j is read as %s", (text, _time, expected) => {
  expect(timeOf(manager.convertTimeStringToDate(text))).toBe(expected);
});

test("dates and times are formatted with two-digit days and a 12-hour clock", () => {
  const midnight = new Date(2025, 10, 23, 0, 5);
  expect(manager.getCurrentDateFormatted()).toBe("2025-03-07");
  expect(manager.getSyncDateString(manager.currentTimestamp())).toBe("03/07/25, 09:05 pm");
  expect(manager.getSyncDateString(midnight.getTime() / 1000)).toBe("11/23/25, 12:05 am");
  expect(manager.convertDateToTimeString(midnight)).toBe("12:05 AM");
  expect(manager.convertDateToTimeString(now)).toBe("9:05 PM");
});

// Parts of a second are rounded up: 61.2 becomes 62, shown as "01:02".
test.each([
  [61.2, "seconds", "01:02"],
  [0, "seconds", "00:00"],
  [3_600_000, "milliseconds", "60:00"],
  [7500, "seconds", "125:00"],
])("formats %d %s as %s", (value, unit, expected) => {
  expect(manager.getMinutesSecondsString(value, unit === "seconds")).toBe(expected);
});

test("a review is due from the exact second of its date", () => {
  const second = manager.currentTimestamp();
  // 0 is a real date, long past, and must not be treated like a missing one.
  const dues = [undefined, null, 0, second, second + 1];
  expect(dues.map((due) => manager.isDueCome(due))).toEqual([false, false, true, true, false]);
});
