import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { DayKeeper } from "./DayKeeper";
import { EarnPointsManager } from "./EarnPointsManager";

const { LAST_PROGRESS, LAST_PROGRESS_DATE } = STORAGE_KEYS.SETTINGS.DAILY_GOAL;
/** In percent. Even a single point counts as at least this much, so that the progress isn't 0. */
const SMALLEST_PROGRESS = 0.1;

let instance: DailyGoalProgressCalculator | undefined;

/** Calculates the progress towards today's goal, in percent. */
export class DailyGoalProgressCalculator {
  /** The progress that the daily-goal page showed last. */
  private readonly lastProgress = new DayKeeper(LAST_PROGRESS, LAST_PROGRESS_DATE);

  static getInstance(): DailyGoalProgressCalculator {
    instance ??= new DailyGoalProgressCalculator();
    return instance;
  }

  async getProgress(): Promise<number> {
    const manager = EarnPointsManager.getInstance();
    const sinceLastPage = manager.getEarnedPoints();
    const today = await manager.getTodayEarnedPoints();
    const goal = await manager.getGoalPoints();
    const points = Math.min(Math.max(sinceLastPage, today), goal);
    if (goal <= 0 || points <= 0) return 0;
    return Math.max((points * 100) / goal, SMALLEST_PROGRESS);
  }

  getLastProgress(): number {
    return this.lastProgress.get();
  }

  /** Remembers that the daily-goal page has shown the current progress. */
  async complete(): Promise<void> {
    this.lastProgress.set(await this.getProgress());
  }

  reset(): void {
    this.lastProgress.set(0);
    EarnPointsManager.getInstance().reset();
  }
}
