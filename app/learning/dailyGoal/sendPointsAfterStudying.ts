import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import { isStudying, StudyingStore } from "@/core/stores/StudyingStore";
import { SyncStateStore } from "@/core/stores/SyncStateStore";
import { waitForState } from "@/core/stores/waitForState";
import { PointsFetcher } from "@/sync/dailyGoal/PointsFetcher";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { SyncUnit } from "@/sync/SyncUnit";
import { DailyGoalManager } from "./DailyGoalManager";

async function sendPoints(): Promise<void> {
  await new DailyGoalManager().showToday();
  // If the learner has just left the daily-goal page, its sync may still be sending the points.
  await waitForState(SyncStateStore, ({ isSyncing }) => !isSyncing);
  if (!(await new PointsFetcher().fetchPointsToSync()).length) return;
  const sync = SynchronizeManager.getInstance();
  await sync.syncUnit(SyncUnit.DAILY_GOAL);
  await sync.syncUnit(SyncUnit.USER_ACHIEVEMENTS);
}

/**
 * Sends new points when all players and quizzes are closed. The daily-goal page also sends them,
 * but learners often skip it. Returns a function that removes the listener.
 */
export const sendPointsAfterStudying = (): (() => void) =>
  StudyingStore.subscribe(() => {
    if (!isStudying()) inBackground(sendPoints(), [LogTag.DAILY_GOAL]);
  });
