/** One day of the week strip. */
export interface DailyGoalCalendarDayType {
  /** As the server sends it; absent in a week made on the device. */
  date?: string;
  /** Short English name, "Sun" to "Sat"; translated when shown. */
  name: string;
  status: "current" | "active" | "empty" | "completed" | "missed";
  isCurrent: boolean;
}
