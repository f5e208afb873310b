import { User } from "@/core/session/User";
import { DailyGoalStore } from "@/core/stores/DailyGoalStore";
import { PointsFetcher } from "@/sync/dailyGoal/PointsFetcher";
import type { AchievementsAnswer, DailyGoalAnswer } from "@/sync/services";
import { DailyGoalFetcher } from "./DailyGoalFetcher";
import { DailyGoalProgressCalculator } from "./DailyGoalProgressCalculator";
import { seenToday } from "./seenToday";

type DailyGoalFigures = Pick<
  ReturnType<typeof DailyGoalStore.getState>,
  "dailyGoalData" | "statistic" | "week"
>;

/** Brings what is known about goals in front of the learner. */
export class DailyGoalManager {
  /**
   * What was learned goes by language, days and points don't: they stay as they were before, unless the
   * last exchange in the current language knew of more.
   */
  async showStoredData(before: DailyGoalFigures): Promise<void> {
    const fetcher = new DailyGoalFetcher();
    const row = await fetcher.fetchUserDailyGoal(User.getCurrent().id);
    const { setDailyGoalData, setStatistic, setWeek } = DailyGoalStore.getState();
    const { points, bestStreak } = before.statistic;
    const captionsLearned = row?.learnedCaptions ?? 0;
    const wordsLearned = row?.learnedWords ?? 0;
    if (typeof row?.gamePoints !== "number" || row.gamePoints <= points) {
      setDailyGoalData(before.dailyGoalData);
      setStatistic({ points, bestStreak, captionsLearned, wordsLearned });
      setWeek(before.week);
      return;
    }
    const week = await fetcher.fetchCalendar();
    if (week.length) setWeek(week);
    setDailyGoalData({
      streak: row.streakDays ?? 0,
      points: await new PointsFetcher().fetchEarnedTodayPointsSum(),
      isFrozen: Boolean(row.isFreezeEnabled),
    });
    setStatistic({
      bestStreak: row.bestStreak ?? 0,
      captionsLearned,
      points: row.gamePoints,
      wordsLearned,
    });
    await this.showToday();
  }

  /**
   * What the device knows without the server: a new day has begun, or today's goal is reached. The streak
   * stays as told: the learner's other devices may have reached goals that this one hasn't heard of.
   */
  async showToday(): Promise<void> {
    const progress = await new DailyGoalProgressCalculator().getProgress();
    const { dailyGoalData, statistic, week, ...store } = DailyGoalStore.getState();
    store.setWeek(seenToday(week, progress >= 100));
    store.setDailyGoalData({ progress });
    store.setStatistic({ bestStreak: Math.max(statistic.bestStreak, dailyGoalData.streak) });
  }

  async refreshDailyGoalDataFromServer(data: DailyGoalAnswer): Promise<void> {
    await this.refreshTotalUserPoints(data.total_points);
    const { setDailyGoalData, setWeek } = DailyGoalStore.getState();
    setWeek(data.calendar);
    setDailyGoalData({
      streak: data.streakDaysCount,
      points: data.points,
      isFrozen: data.freeze_already_bought,
    });
    // The day may have ended since the server was asked, and the best streak comes with other exchanges.
    await this.showToday();
  }

  async refreshAchievementsFromServer({ data }: AchievementsAnswer): Promise<void> {
    DailyGoalStore.getState().setStatistic({
      bestStreak: data.bestStreak.daysCount,
      captionsLearned: data.learned.captions,
      wordsLearned: data.learned.words,
    });
  }

  /** The server's total lacks what it hasn't heard of yet. */
  async refreshTotalUserPoints(total: number): Promise<void> {
    const unsent = await new PointsFetcher().fetchPointsToSync();
    const points = unsent.reduce((sum, row) => sum + row.points, total);
    DailyGoalStore.getState().setStatistic({ points });
  }
}
