import { User } from "@/core/session/User";
import { DailyGoalStore } from "@/core/stores/DailyGoalStore";
import { PointsFetcher } from "@/sync/dailyGoal/PointsFetcher";
import type { AchievementsResponse, DailyGoalResponse } from "@/sync/services";
import { DailyGoalFetcher } from "./DailyGoalFetcher";
import { DailyGoalProgressCalculator } from "./DailyGoalProgressCalculator";
import { seenToday } from "./seenToday";

type DailyGoalFigures = Pick<
  ReturnType<typeof DailyGoalStore.getState>,
  "dailyGoalData" | "statistic" | "week"
>;

/**
 * Updates `DailyGoalStore`, from which pages show the daily goal, the streak and the statistics.
 */
export class DailyGoalManager {
  /**
   * Called after a language change. Learned words and captions differ by language. Points and the
   * streak don't: they stay unchanged, unless the new language's database has more points.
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
   * Updates the week and today's progress from data on this device. Doesn't change the streak,
   * because the learner may have reached goals on other devices.
   */
  async showToday(): Promise<void> {
    const progress = await new DailyGoalProgressCalculator().getProgress();
    const { dailyGoalData, statistic, week, ...store } = DailyGoalStore.getState();
    store.setWeek(seenToday(week, progress >= 100));
    store.setDailyGoalData({ progress });
    store.setStatistic({ bestStreak: Math.max(statistic.bestStreak, dailyGoalData.streak) });
  }

  async refreshDailyGoalDataFromServer(data: DailyGoalResponse): Promise<void> {
    await this.refreshTotalUserPoints(data.total_points);
    const { setDailyGoalData, setWeek } = DailyGoalStore.getState();
    setWeek(data.calendar);
    setDailyGoalData({
      streak: data.streakDaysCount,
      points: data.points,
      isFrozen: data.freeze_already_bought,
    });
    // Also updates the best streak, which isn't part of this response, and the week: a new day may
    // have begun since the request.
    await this.showToday();
  }

  async refreshAchievementsFromServer({ data }: AchievementsResponse): Promise<void> {
    DailyGoalStore.getState().setStatistic({
      bestStreak: data.bestStreak.daysCount,
      captionsLearned: data.learned.captions,
      wordsLearned: data.learned.words,
    });
  }

  /** Adds the points that haven't been sent yet to the server's total. */
  async refreshTotalUserPoints(total: number): Promise<void> {
    const unsent = await new PointsFetcher().fetchPointsToSync();
    const points = unsent.reduce((sum, row) => sum + row.points, total);
    DailyGoalStore.getState().setStatistic({ points });
  }
}
