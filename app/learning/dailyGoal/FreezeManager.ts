import { isRefusal } from "@/api/errors/failures";
import { DailyGoalStore } from "@/core/stores/DailyGoalStore";
import { _ } from "@/i18n/_";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { ApiAccessDailyGoal } from "@/sync/requests/ApiAccessDailyGoal";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { SyncUnit } from "@/sync/SyncUnit";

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
    try {
      await ApiAccessDailyGoal.buyFreeze();
    } catch (error) {
      if (isRefusal(error) && (await this.isBoughtAlready())) return;
      throw error;
    }
    const { setDailyGoalData, increasePoints } = DailyGoalStore.getState();
    setDailyGoalData({ isFrozen: true });
    increasePoints(-price);
  }

  /**
   * When a connection breaks before the answer, phones and browsers send a call again by themselves: then
   * only the second one was refused. The exchange also brings the total without the price.
   */
  private async isBoughtAlready(): Promise<boolean> {
    await SynchronizeManager.getInstance().syncUnit(SyncUnit.DAILY_GOAL);
    return this.isActive();
  }
}
