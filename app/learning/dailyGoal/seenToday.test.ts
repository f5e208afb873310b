/*
 * Moves the clock past the Wednesday on which a week was loaded and checks how `seenToday` adapts
 * it.
 */
import type { DailyGoalCalendarDayType } from "@/core/stores/DailyGoalStore";
import { fakeClock } from "@/platform/clock/index.node";
import { seenToday } from "./seenToday";

afterEach(() => fakeClock());

/** A week as the server returned it on a Wednesday. */
const WEEK = [
  ["Mon", "completed"],
  ["Tue", "missed"],
  ["Wed", "current"],
  ["Thu", "empty"],
  ["Fri", "empty"],
  ["Sat", "empty"],
  ["Sun", "empty"],
].map(([name, status], index) => ({
  date: `2025-08-${18 + index}`,
  name,
  status,
  isCurrent: name === "Wed",
}));

// On Monday 25, the name is found before the stored current day, so the week is over. On Thursday
// 28, it is found after it, but that day's date, 21 August, is 7 days back, more than the 6
// allowed.
test.each([
  [
    "shows Wednesday as current on the same day",
    "Mon completed, Tue missed, Wed current*, Thu empty",
    20,
    false,
  ],
  [
    "shows Wednesday as completed once the goal is reached",
    "Mon completed, Tue missed, Wed completed*, Thu empty",
    20,
    true,
  ],
  [
    "shows Thursday as current on the next day",
    "Mon completed, Tue missed, Wed active, Thu current*",
    21,
    false,
  ],
  [
    "is replaced by a week that starts today if the learner returns on the next Monday",
    "Mon current*, Tue empty, Wed empty, Thu empty",
    25,
    false,
  ],
  [
    "is replaced by a week that starts today if the learner returns on the next Thursday",
    "Thu current*, Fri empty, Sat empty, Sun empty",
    28,
    false,
  ],
])("a week loaded on a Wednesday %s", (_name, expected, date, isGoalReached) => {
  // One minute past local midnight, when the new day must already count.
  fakeClock(() => new Date(2025, 7, date, 0, 1).getTime());
  // The asterisk marks the day with `isCurrent`, which is separate from its status.
  const days = seenToday(WEEK as DailyGoalCalendarDayType[], isGoalReached).map(
    ({ name, status, isCurrent }) => `${name} ${status}${isCurrent ? "*" : ""}`,
  );
  expect(days.slice(0, 4).join(", ")).toBe(expected);
});
