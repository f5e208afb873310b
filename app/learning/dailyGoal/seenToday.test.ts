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

test.each([
  ["on the same day", 20, false, "Mon completed, Tue missed, Wed current*, Thu empty"],
  ["once the goal is reached", 20, true, "Mon completed, Tue missed, Wed completed*, Thu empty"],
  ["on Thursday", 21, false, "Mon completed, Tue missed, Wed active, Thu current*"],
  ["on the next Monday", 25, false, "Mon current*, Tue empty, Wed empty, Thu empty"],
  ["on the next Thursday", 28, false, "Thu current*, Fri empty, Sat empty, Sun empty"],
])(
  "a week that was loaded on a Wednesday is shown correctly %s",
  (_name, date, isGoalReached, expected) => {
    fakeClock(() => new Date(2025, 7, date, 0, 1).getTime());
    const days = seenToday(WEEK as DailyGoalCalendarDayType[], isGoalReached).map(
      ({ name, status, isCurrent }) => `${name} ${status}${isCurrent ? "*" : ""}`,
    );
    expect(days.slice(0, 4).join(", ")).toBe(expected);
  },
);
