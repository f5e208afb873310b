import { DateManager } from "@/core/helpers/DateManager";
import { type DailyGoalCalendarDayType, prepareDefaultWeek } from "@/core/stores/DailyGoalStore";

type Week = DailyGoalCalendarDayType[];

const DAY_MS = 86_400_000;

/**
 * Returns NaN for weeks that were created on the device, because they have no dates. Comparisons
 * with NaN are always false.
 */
const daysSince = ({ date = "" }: DailyGoalCalendarDayType) =>
  (Date.parse(new DateManager().getCurrentDateFormatted()) - Date.parse(date)) / DAY_MS;

/**
 * Adapts the latest week from the server to today. Returns a new week if the stored week is over.
 */
export function seenToday(week: Week, isGoalReached: boolean): Week {
  const fromToday = prepareDefaultWeek();
  const today = week.findIndex(({ name }) => name === fromToday[0]?.name);
  const isOfThisWeek = today >= week.findIndex(({ isCurrent }) => isCurrent);
  const told = week[today];
  return (isOfThisWeek && told && !(daysSince(told) > 6) ? week : fromToday).map((day) => {
    const isCurrent = day.name === fromToday[0]?.name;
    if (isCurrent && isGoalReached) return { ...day, isCurrent, status: "completed" };
    if (isCurrent && day.status === "empty") return { ...day, isCurrent, status: "current" };
    if (!isCurrent && day.status === "current") return { ...day, isCurrent, status: "active" };
    return { ...day, isCurrent };
  });
}
