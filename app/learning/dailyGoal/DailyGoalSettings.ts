import { inBackground } from "@/api/inBackground";
import { User } from "@/core/session/User";
import { DEFAULT_DAILY_GOAL } from "@/core/shared/constants";
import { LogTag } from "@/core/shared/LogTag";
import type { LocalStorage } from "@/core/storage/LocalStorage";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { DatabaseToolsFactory } from "@/database/DatabaseToolsFactory";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { queueSettings } from "@/preferences/unsentSettings";
import { DailyGoalSaver } from "@/sync/dailyGoal/DailyGoalSaver";
import { betweenTransactions } from "@/sync/inTransaction";
import { sendSettings } from "@/sync/userData/sendSettings";
import { DailyGoalFetcher } from "./DailyGoalFetcher";
import type { EarnPointsManager } from "./EarnPointsManager";

const KEY = STORAGE_KEYS.SETTINGS.DAILY_GOAL.LIST;

/** One of the daily goals that learners can choose from. */
export interface DailyGoalChoice {
  mins: number;
  points: number;
}

const DEFAULT_CHOICES: DailyGoalChoice[] = [
  { mins: 5, points: 500 },
  { mins: 10, points: 1000 },
  { mins: 30, points: 2000 },
  { mins: 50, points: 3000 },
];

export class DailyGoalSettings {
  constructor(
    private readonly userId: number,
    private readonly storage: LocalStorage,
    private readonly fetcher: DailyGoalFetcher,
    private readonly saver: DailyGoalSaver,
  ) {}

  getAvailableList(): DailyGoalChoice[] {
    return this.storage.getAny(KEY, DEFAULT_CHOICES);
  }

  setAvailableList(choices: DailyGoalChoice[] = DEFAULT_CHOICES): void {
    this.storage.setAny(KEY, choices);
  }

  async getCurrentGoalPoints(): Promise<number> {
    const row = await this.fetcher.fetchUserDailyGoal(this.userId);
    return row?.dailyGoal ?? DEFAULT_DAILY_GOAL;
  }

  /**
   * Saves the goal on the device. With `pointsManager`, a new goal resets the points since the last
   * daily-goal page, but not today's total.
   */
  async saveCurrentGoalPoints(goal?: number, pointsManager?: EarnPointsManager): Promise<void> {
    const known = (await this.fetcher.fetchUserDailyGoal(this.userId))?.dailyGoal;
    if ((goal ?? DEFAULT_DAILY_GOAL) === known) return;
    await this.saver.saveGoal(goal, await DatabaseToolsFactory.getUpdater());
    // In a language that is new to this device, the learner's row has no goal yet.
    if (typeof known === "number") pointsManager?.resetOnSettingsChange();
  }

  /** Resolves when the goal is saved on the device. It is sent to the server in the background. */
  async setCurrentGoalPoints(goal: number, pointsManager?: EarnPointsManager): Promise<void> {
    // A server response that is saved between these two steps would restore the old goal.
    await betweenTransactions(async () => {
      await this.saveCurrentGoalPoints(goal, pointsManager);
      queueSettings({ daily_goal: goal });
    });
    inBackground(sendSettings(), [LogTag.API, LogTag.SETTINGS]);
  }
}

/** Returns the settings of the current learner. */
export function dailyGoalSettings(): DailyGoalSettings {
  const userId = User.getCurrent().id;
  const saver = new DailyGoalSaver(userId);
  return new DailyGoalSettings(userId, SettingsFactory.getStorage(), new DailyGoalFetcher(), saver);
}
