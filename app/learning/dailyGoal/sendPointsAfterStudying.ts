import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import { isStudying, StudyingStore } from "@/core/stores/StudyingStore";
import { SyncStateStore } from "@/core/stores/SyncStateStore";
import { stateReached } from "@/core/stores/stateReached";
import { PointsFetcher } from "@/sync/dailyGoal/PointsFetcher";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { SyncUnit } from "@/sync/SyncUnit";
import { DailyGoalManager } from "./DailyGoalManager";

async function sendPoints(): Promise<void> {
  await new DailyGoalManager().showToday();
  // The daily-goal page may have been left before a slow server had answered: then they are on their way.
  await stateReached(SyncStateStore, ({ isSyncing }) => !isSyncing);
  if (!(await new PointsFetcher().fetchPointsToSync()).length) return;
  const sync = SynchronizeManager.getInstance();
  await sync.syncUnit(SyncUnit.DAILY_GOAL);
  await sync.syncUnit(SyncUnit.USER_ACHIEVEMENTS);
}

/** The daily-goal page exchanges them, but learners leave players and quizzes without it, too. */
export const sendPointsAfterStudying = (): (() => void) =>
  StudyingStore.subscribe(() => {
    if (!isStudying()) inBackground(sendPoints(), [LogTag.DAILY_GOAL]);
  });
