import { DailyGoalStore } from "@/core/stores/DailyGoalStore";
import { _ } from "@/i18n/_";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { ApiAccessDailyGoal } from "@/sync/requests/ApiAccessDailyGoal";

/** Buys the learner one day without the goal. */
export class FreezeManager {
  getPrice(): number {
    return SettingsFactory.streakFreezeSettings().getSettings().cost;
  }

  isActive(): boolean {
    return DailyGoalStore.getState().dailyGoalData.isFrozen;
  }

  isCanUseFreeze(): boolean {
    return !this.isActive() && DailyGoalStore.getState().statistic.points >= this.getPrice();
  }

  async buyFreeze(): Promise<void> {
    if (!this.isCanUseFreeze()) throw _("Not enough points or already activated.");
    const price = this.getPrice();
    await ApiAccessDailyGoal.buyFreeze();
    const { setDailyGoalData, increasePoints } = DailyGoalStore.getState();
    setDailyGoalData({ isFrozen: true });
    increasePoints(-price);
  }
}
