import type { DailyGoalCalendarDayType } from "@/core/stores/DailyGoalStore";
import type { ApiFluencyType } from "@/database/fluency/ApiFluencyType";
import type { UserDataAnswer } from "./requests/UserDataAnswer";

/** The learner's day as the server sees it. */
export interface DailyGoalAnswer {
  total_points: number;
  streakDaysCount: number;
  freeze_already_bought: boolean;
  calendar: DailyGoalCalendarDayType[];
  /** Of today. */
  points: number;
}

export interface AchievementsAnswer {
  data: {
    bestStreak: { daysCount: number };
    learned: { captions: number; words: number };
  };
}

/**
 * What the exchange needs from areas that stand above it: settings, daily goals and the quiz. They
 * know the exchange, not the other way round, so the start of the application hands them in.
 */
export interface SyncServices {
  dailyGoalManager(): {
    refreshDailyGoalDataFromServer(data: DailyGoalAnswer): Promise<void>;
    refreshAchievementsFromServer(answer: AchievementsAnswer): Promise<void>;
  };
  /** Says of each answered word and caption whether the learner has understood it. */
  fluencyPreparator(): {
    prepare(rows: ApiFluencyType[]): Promise<ApiFluencyType[]>;
  };
  settingsSaver(): {
    saveUserServerSettings(answer: UserDataAnswer): Promise<void>;
  };
}

let services: SyncServices | undefined;
let loadServices: (() => Promise<unknown>) | undefined;

export function connectSync(given: SyncServices): void {
  services = given;
}

/** The code of these areas may come after the start. An exchange that can't wait loads and connects it. */
export function connectSyncWhenNeeded(load: () => Promise<unknown>): void {
  loadServices = load;
}

export async function syncServices(): Promise<SyncServices> {
  if (!services) await loadServices?.();
  if (!services) throw new Error("The exchange isn't connected to settings, goals and quiz");
  return services;
}
