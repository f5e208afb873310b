import { persist } from "zustand/middleware";
import { createStore } from "zustand/vanilla";
import { clock } from "@/platform/clock";
import { persistedStorage } from "../storage/PersistedStoreStorage";

/** One day of the week view. */
export interface DailyGoalCalendarDayType {
  /** Date from the server. Missing in a week that was created on the device. */
  date?: string;
  /** Short English name, "Sun" to "Sat". Translated when it is shown. */
  name: string;
  status: "current" | "active" | "empty" | "completed" | "missed";
  isCurrent: boolean;
}

export interface DailyGoalData {
  /** The progress at which the animation starts. Only set in the daily-goal page's own copy. */
  lastProgress: number;
  /** Progress towards today's goal, in percent. */
  progress: number;
  /** Number of consecutive days with a reached goal. */
  streak: number;
  /** Today's points according to the server. */
  points: number;
  /** Points since the last daily-goal page. Only set in the page's own copy. */
  lastGainedPoints: number;
  /** Whether a streak freeze is active today. */
  isFrozen: boolean;
}

export interface ProfileStatistic {
  bestStreak: number;
  captionsLearned: number;
  /** All points ever earned, minus those spent on freezes. */
  points: number;
  wordsLearned: number;
}

interface DailyGoalState {
  dailyGoalData: DailyGoalData;
  statistic: ProfileStatistic;
  week: DailyGoalCalendarDayType[];
  setDailyGoalData(dailyGoalData: Partial<DailyGoalData>): void;
  setStatistic(statistic: Partial<ProfileStatistic>): void;
  /** A negative number decreases the points. */
  increasePoints(points: number): void;
  setWeek(week: DailyGoalCalendarDayType[]): void;
  clear(): void;
}

export const DEFAULT_DAILY_GOAL_DATA: DailyGoalData = {
  lastProgress: 0,
  progress: 0,
  streak: 0,
  points: 0,
  lastGainedPoints: 0,
  isFrozen: false,
};

export const DEFAULT_PROFILE_STATISTIC: ProfileStatistic = {
  bestStreak: 0,
  captionsLearned: 0,
  points: 0,
  wordsLearned: 0,
};

const DAY_NAMES = ["Sun", "Mon", "Tue", "Wed", "Thu", "Fri", "Sat"];

/** Returns the next seven days, starting today, without any points. */
export function prepareDefaultWeek(): DailyGoalCalendarDayType[] {
  const today = new Date(clock.now()).getDay();
  return DAY_NAMES.map((_name, index) => ({
    name: DAY_NAMES[(today + index) % DAY_NAMES.length] ?? "",
    status: index === 0 ? "current" : "empty",
    isCurrent: index === 0,
  }));
}

const defaults = () => ({
  dailyGoalData: DEFAULT_DAILY_GOAL_DATA,
  statistic: DEFAULT_PROFILE_STATISTIC,
  week: prepareDefaultWeek(),
});

export const DailyGoalStore = createStore<DailyGoalState>()(
  persist(
    (set) => ({
      ...defaults(),
      setDailyGoalData: (data) =>
        set((state) => ({ dailyGoalData: { ...state.dailyGoalData, ...data } })),
      setStatistic: (statistic) =>
        set((state) => ({ statistic: { ...state.statistic, ...statistic } })),
      increasePoints: (points) =>
        set(({ statistic }) => ({
          statistic: { ...statistic, points: statistic.points + points },
        })),
      setWeek: (week) => set({ week }),
      clear: () => set(defaults()),
    }),
    { name: "app-daily-goal", storage: persistedStorage() },
  ),
);
