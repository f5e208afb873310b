/*
 * Takes one manager through a refusal for lack of points, a failed request, a purchase and a
 * second attempt.
 */
import { DailyGoalStore } from "@/core/stores/DailyGoalStore";
import { ApiAccessDailyGoal } from "@/sync/requests/ApiAccessDailyGoal";
import { FreezeManager } from "./FreezeManager";

const has = () => {
  const { dailyGoalData, statistic } = DailyGoalStore.getState();
  return { isFrozen: dailyGoalData.isFrozen, points: statistic.points };
};

test("a streak freeze can't be bought while another one is active", async () => {
  // Fails the second attempt, because the first one is refused before any request.
  const request = vi.spyOn(ApiAccessDailyGoal, "buyFreeze").mockRejectedValueOnce("offline");
  const manager = new FreezeManager();
  await expect(manager.buyFreeze()).rejects.toContain("Not enough points");
  DailyGoalStore.getState().setStatistic({ points: 1000 });
  await expect(manager.buyFreeze()).rejects.toBe("offline");
  // The store changes only after the request succeeds, so a failure costs nothing.
  expect(has()).toEqual({ isFrozen: false, points: 1000 });

  request.mockResolvedValue(undefined);
  await manager.buyFreeze();
  DailyGoalStore.getState().increasePoints(5000);
  await expect(manager.buyFreeze()).rejects.toContain("already activated");
  // 1000 points, less a price of 1000, plus 5000.
  expect(has()).toEqual({ isFrozen: true, points: 5000 });
});
