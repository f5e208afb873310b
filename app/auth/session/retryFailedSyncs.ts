import { logErrors } from "@/api/inBackground";
import { storedUserId } from "@/core/session/storedUserId";
import { LogTag } from "@/core/shared/LogTag";
import { network } from "@/platform/network";
import { timers } from "@/platform/timers";
import { SyncDatesManger } from "@/sync/dates/SyncDatesManger";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { waitForOtherWork } from "./syncOnForeground";

/** Milliseconds before each retry. If the last retry fails, too, the next sync loads the data. */
const PAUSES = [5000, 20_000, 60_000];

let isAsking = false;

const failedUnits = () => [...SyncDatesManger.getInstance().failedUnits];

async function askAgain(): Promise<void> {
  const manager = SynchronizeManager.getInstance();
  for (const pause of PAUSES) {
    await timers.wait(pause);
    await waitForOtherWork();
    // When the device is online again, `syncOnForeground` starts a sync anyway.
    if (storedUserId() === undefined || !(await network.isConnected())) return;
    for (const unit of failedUnits()) await logErrors(() => manager.syncUnit(unit), [LogTag.SYNC]);
    if (!failedUnits().length) return;
  }
}

/**
 * Retries failed parts of a sync after a few seconds. Otherwise, learners might miss data after a
 * sign-in until they leave the app and return. Returns a function that removes the listener.
 */
export function retryFailedSyncs(): () => void {
  const onCompletion = () => {
    if (isAsking || !failedUnits().length) return;
    isAsking = true;
    void askAgain().finally(() => {
      isAsking = false;
    });
  };
  const manager = SynchronizeManager.getInstance().addCompletionListener(onCompletion);
  return () => void manager.removeCompletionListener(onCompletion);
}
