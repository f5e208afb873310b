import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import type { Encouragements } from "@/preferences/EncouragementSettings";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { QuizEventRoundType } from "@/quiz/events/QuizEventRoundType";
import { PointsFetcher } from "@/sync/dailyGoal/PointsFetcher";
import { dailyGoalSettings } from "./DailyGoalSettings";
import { DayKeeper } from "./DayKeeper";

const { EARNED_POINTS, EARNED_POINTS_DATE } = STORAGE_KEYS.SETTINGS.DAILY_GOAL;

type Reward = keyof Encouragements;

/** Of a word and of a sentence. */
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

/** Adds up today's points until the daily-goal page takes them over. */
export class EarnPointsManager {
  private readonly points = new DayKeeper(EARNED_POINTS, EARNED_POINTS_DATE);

  static getInstance(): EarnPointsManager {
    instance ??= new EarnPointsManager();
    return instance;
  }

  contentStartPlay(): void {
    this.add(SettingsFactory.encouragementsSettings().getSettings().pointsWatchContent);
  }

  questionAnswered(type: QuizEventRoundType, isCaption: boolean, isCorrect: boolean): void {
    if (isCorrect) this.add(this.getPointsToEarn(type, isCaption));
  }

  getPointsToEarn(type: QuizEventRoundType, isCaption: boolean): number {
    const reward = REWARDS[type]?.[isCaption ? 1 : 0];
    return reward ? SettingsFactory.encouragementsSettings().getSettings()[reward] : 0;
  }

  getEarnedPoints(): number {
    return this.points.get();
  }

  /** Of the pages before, and after an exchange also of the learner's other devices. */
  getTodayEarnedPoints(): Promise<number> {
    return new PointsFetcher().fetchEarnedTodayPointsSum();
  }

  getGoalPoints(): Promise<number> {
    return dailyGoalSettings().getCurrentGoalPoints();
  }

  complete(): void {
    this.points.set(0);
  }

  reset(): void {
    this.complete();
  }

  resetOnSettingsChange(): void {
    this.points.forget();
  }

  private add(points: number): void {
    this.points.set(this.points.get() + points);
  }
}
