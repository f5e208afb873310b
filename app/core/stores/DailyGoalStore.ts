import { persist } from "zustand/middleware";
import { createStore } from "zustand/vanilla";
import { clock } from "@/platform/clock";
import { persistedStorage } from "../storage/PersistedStoreStorage";

/** One day of the week strip. */
export interface DailyGoalCalendarDayType {
  /** As the server sends it; absent in a week made on the device. */
  date?: string;
  /** Short English name, "Sun" to "Sat"; translated when shown. */
  name: string;
  status: "current" | "active" | "empty" | "completed" | "missed";
  isCurrent: boolean;
}

export interface DailyGoalData {
  /** Where the daily-goal page starts its animation; it fills this in its own copy. */
  lastProgress: number;
  /** Percent of today's goal. */
  progress: number;
  /** Days in a row. */
  streak: number;
  /** Today's points as the server counts them. */
  points: number;
  /** Since the last daily-goal page; it fills this in its own copy. */
  lastGainedPoints: number;
  /** A streak freeze is at work today. */
  isFrozen: boolean;
}

export interface ProfileStatistic {
  bestStreak: number;
  captionsLearned: number;
  /** Of all time. */
  points: number;
  wordsLearned: number;
}

interface DailyGoalState {
  dailyGoalData: DailyGoalData;
  statistic: ProfileStatistic;
  week: DailyGoalCalendarDayType[];
  setDailyGoalData(dailyGoalData: Partial<DailyGoalData>): void;
  setStatistic(statistic: Partial<ProfileStatistic>): void;
  /** Takes a negative number too. */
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

/** Seven days from today on, none with points yet. */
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
