import { isRefusal } from "@/api/errors/failures";
import { DailyGoalStore } from "@/core/stores/DailyGoalStore";
import { _ } from "@/i18n/_";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { ApiAccessDailyGoal } from "@/sync/requests/ApiAccessDailyGoal";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { SyncUnit } from "@/sync/SyncUnit";

/** Buys a streak freeze: the streak then survives one day without a reached goal. */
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
   * Returns whether the server has sold the freeze although it rejected the request: phones and
   * browsers repeat a request if its response is lost, and the server rejects the second one. The
   * sync also loads the new total of points, from which the price has been deducted.
   */
  private async isBoughtAlready(): Promise<boolean> {
    await SynchronizeManager.getInstance().syncUnit(SyncUnit.DAILY_GOAL);
    return this.isActive();
  }
}
