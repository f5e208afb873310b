import { DateManager } from "@/core/helpers/DateManager";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { DailyGoalStore } from "@/core/stores/DailyGoalStore";
import type { Encouragements } from "@/preferences/EncouragementSettings";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { QuizEventRoundType } from "@/quiz/events/QuizEventRoundType";
import { DailyPointsSaver } from "@/sync/dailyGoal/DailyPointsSaver";
import { PointsFetcher } from "@/sync/dailyGoal/PointsFetcher";
import { dailyGoalSettings } from "./DailyGoalSettings";
import { DayKeeper } from "./DayKeeper";

const { EARNED_POINTS, EARNED_POINTS_DATE, TODAY_POINTS, TODAY_POINTS_DATE } =
  STORAGE_KEYS.SETTINGS.DAILY_GOAL;

type Reward = keyof Encouragements;

/** Names of the settings with the points for a correct answer. */
const REWARDS: Record<QuizEventRoundType, [word: Reward, caption: Reward] | undefined> = {
  [QuizEventRoundType.CARD]: undefined,
  [QuizEventRoundType.SELECT]: ["pointsWQ1", "pointsCQ1"],
  [QuizEventRoundType.COMPOSE]: ["pointsWQ2", "pointsCQ2"],
  [QuizEventRoundType.COMPOSE_CORRECTION]: undefined,
  [QuizEventRoundType.WRITE]: ["pointsWQ3", "pointsCQ3"],
  [QuizEventRoundType.WRITE_CORRECTION]: undefined,
  [QuizEventRoundType.SPEECH]: undefined,
};

let instance: EarnPointsManager | undefined;

/**
 * Saves points as soon as they are earned, so that a later sync sends them, even if the learner
 * skips the daily-goal page. Also counts the new points for that page.
 */
export class EarnPointsManager {
  /** Points earned since the last daily-goal page. */
  private readonly earnedPoints = new DayKeeper(EARNED_POINTS, EARNED_POINTS_DATE);
  /** All of today's points, in all languages and, after a sync, on all devices. */
  private readonly todayTotal = new DayKeeper(TODAY_POINTS, TODAY_POINTS_DATE);

  static getInstance(): EarnPointsManager {
    instance ??= new EarnPointsManager();
    return instance;
  }

  contentStartPlay(): Promise<void> {
    return this.add(SettingsFactory.encouragementsSettings().getSettings().pointsWatchContent);
  }

  async questionAnswered(
    type: QuizEventRoundType,
    isCaption: boolean,
    isCorrect: boolean,
  ): Promise<void> {
    if (isCorrect) await this.add(this.getPointsToEarn(type, isCaption));
  }

  getPointsToEarn(type: QuizEventRoundType, isCaption: boolean): number {
    const reward = REWARDS[type]?.[isCaption ? 1 : 0];
    return reward ? SettingsFactory.encouragementsSettings().getSettings()[reward] : 0;
  }

  /** Returns the points since the last daily-goal page. */
  getEarnedPoints(): number {
    return this.earnedPoints.get();
  }

  /** Returns today's total, after updating it from the database. */
  async getTodayEarnedPoints(): Promise<number> {
    await this.raiseTodayTotal();
    return this.todayTotal.get();
  }

  getGoalPoints(): Promise<number> {
    return dailyGoalSettings().getCurrentGoalPoints();
  }

  complete(): void {
    this.earnedPoints.set(0);
  }

  reset(): void {
    this.complete();
    this.todayTotal.set(0);
  }

  resetOnSettingsChange(): void {
    this.earnedPoints.forget();
  }

  /**
   * Stores the database's total for today if it is higher, as after a sync with other devices. The
   * database may also have fewer points: those earned in another language are missing until the
   * next sync.
   */
  private async raiseTodayTotal(): Promise<void> {
    const dates = new DateManager();
    const day = dates.getCurrentDateFormatted();
    const total = await new PointsFetcher().fetchEarnedTodayPointsSum();
    const isSameDay = day === dates.getCurrentDateFormatted();
    if (isSameDay && total > this.todayTotal.get()) this.todayTotal.set(total);
  }

  private async add(points: number): Promise<void> {
    if (points === 0) return;
    // Do this before the points are saved: otherwise, `raiseTodayTotal` might run in between, and
    // the points would count twice.
    this.todayTotal.set(this.todayTotal.get() + points);
    await new DailyPointsSaver().save([points]);
    this.earnedPoints.set(this.earnedPoints.get() + points);
    // The next sync replaces this total with the server's.
    DailyGoalStore.getState().increasePoints(points);
  }
}
