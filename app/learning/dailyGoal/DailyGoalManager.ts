import { DailyGoalStore } from "@/core/stores/DailyGoalStore";
import type { AchievementsAnswer, DailyGoalAnswer } from "@/sync/services";
import { DailyGoalProgressCalculator } from "./DailyGoalProgressCalculator";

/** Brings what the server says about goals in front of the learner. */
export class DailyGoalManager {
  async refreshDailyGoalDataFromServer(data: DailyGoalAnswer): Promise<void> {
    DailyGoalStore.getState().setWeek(data.calendar);
    DailyGoalStore.getState().setDailyGoalData({
      progress: await new DailyGoalProgressCalculator().getProgress(),
      streak: data.streakDaysCount,
      points: data.points,
      isFrozen: data.freeze_already_bought,
    });
  }

  async refreshAchievementsFromServer({ data }: AchievementsAnswer): Promise<void> {
    DailyGoalStore.getState().setStatistic({
      bestStreak: data.bestStreak.daysCount,
      captionsLearned: data.learned.captions,
      wordsLearned: data.learned.words,
    });
  }

  refreshTotalUserPoints(points: number): void {
    DailyGoalStore.getState().setStatistic({ points });
  }
}
