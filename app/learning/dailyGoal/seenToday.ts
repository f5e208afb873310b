import { DateManager } from "@/core/helpers/DateManager";
import { type DailyGoalCalendarDayType, prepareDefaultWeek } from "@/core/stores/DailyGoalStore";

type Week = DailyGoalCalendarDayType[];

const ALMOST_A_WEEK_MS = 6 * 86_400_000;

/** A device can be without a network for weeks. Weeks made on the device have no dates. */
const isLongAgo = ({ date = "" }: DailyGoalCalendarDayType) =>
  Date.parse(new DateManager().getCurrentDateFormatted()) - Date.parse(date) > ALMOST_A_WEEK_MS;

/** The week that the server told last, as it looks today. */
export function seenToday(week: Week, isGoalReached: boolean): Week {
  const fromToday = prepareDefaultWeek();
  const today = week.findIndex(({ name }) => name === fromToday[0]?.name);
  const isOfThisWeek = today >= week.findIndex(({ isCurrent }) => isCurrent);
  const told = week[today];
  return (isOfThisWeek && told && !isLongAgo(told) ? week : fromToday).map((day) => {
    const isCurrent = day.name === fromToday[0]?.name;
    if (isCurrent && isGoalReached) return { ...day, isCurrent, status: "completed" };
    if (isCurrent && day.status === "empty") return { ...day, isCurrent, status: "current" };
    if (!isCurrent && day.status === "current") return { ...day, isCurrent, status: "active" };
    return { ...day, isCurrent };
  });
}
