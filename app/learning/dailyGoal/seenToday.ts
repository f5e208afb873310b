import { type DailyGoalCalendarDayType, prepareDefaultWeek } from "@/core/stores/DailyGoalStore";

type Week = DailyGoalCalendarDayType[];

/** The week that the server told last, as it looks today. */
export function seenToday(week: Week, isGoalReached: boolean): Week {
  const fromToday = prepareDefaultWeek();
  const today = week.findIndex(({ name }) => name === fromToday[0]?.name);
  const isOfThisWeek = today >= week.findIndex(({ isCurrent }) => isCurrent);
  return (isOfThisWeek && today >= 0 ? week : fromToday).map((day) => {
    const isCurrent = day.name === fromToday[0]?.name;
    if (isCurrent && isGoalReached) return { ...day, isCurrent, status: "completed" };
    if (isCurrent && day.status === "empty") return { ...day, isCurrent, status: "current" };
    if (!isCurrent && day.status === "current") return { ...day, isCurrent, status: "active" };
    return { ...day, isCurrent };
  });
}
