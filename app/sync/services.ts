import type { DailyGoalCalendarDayType } from "@/core/stores/DailyGoalStore";
import type { ApiFluencyType } from "@/database/fluency/ApiFluencyType";
import type { UserDataResponse } from "./requests/UserDataResponse";

/** The server's data about the learner's daily goal. */
export interface DailyGoalResponse {
  total_points: number;
  streakDaysCount: number;
  freeze_already_bought: boolean;
  calendar: DailyGoalCalendarDayType[];
  /** Points earned today. */
  points: number;
}

export interface AchievementsResponse {
  data: {
    bestStreak: { daysCount: number };
    learned: { captions: number; words: number };
  };
}

/**
 * Parts of the settings, the daily goal and the quiz that syncing needs. This folder can't import
 * them, so they are passed to `setSyncServices`.
 */
export interface SyncServices {
  dailyGoalManager(): {
    refreshDailyGoalDataFromServer(data: DailyGoalResponse): Promise<void>;
    refreshAchievementsFromServer(response: AchievementsResponse): Promise<void>;
  };
  /** Adds to each answered word and caption whether the learner has understood it. */
  fluencyPreparator(): {
    prepare(rows: ApiFluencyType[]): Promise<ApiFluencyType[]>;
  };
  settingsSaver(): {
    saveUserServerSettings(response: UserDataResponse): Promise<void>;
  };
}

let services: SyncServices | undefined;
let loadServices: (() => Promise<unknown>) | undefined;

export function setSyncServices(given: SyncServices): void {
  services = given;
}

/**
 * Use it instead of `setSyncServices` to load the services only when the first sync needs them.
 * `load` then has to call `setSyncServices`.
 */
export function connectSyncWhenNeeded(load: () => Promise<unknown>): void {
  loadServices = load;
}

export async function syncServices(): Promise<SyncServices> {
  if (!services) await loadServices?.();
  if (!services) throw new Error("setSyncServices must be called before the first sync");
  return services;
}
