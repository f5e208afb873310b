import { orLog } from "@/api/inBackground";
import { storedUserId } from "@/core/session/storedUserId";
import { LogTag } from "@/core/shared/LogTag";
import { network } from "@/platform/network";
import { timers } from "@/platform/timers";
import { SyncDatesManger } from "@/sync/dates/SyncDatesManger";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { everythingElseEnded } from "./watchForeground";

/** Milliseconds. After them it is left to the next exchange. */
const PAUSES = [5000, 20_000, 60_000];

let isAsking = false;

const failedUnits = () => [...SyncDatesManger.getInstance().failedUnits];

async function askAgain(): Promise<void> {
  const manager = SynchronizeManager.getInstance();
  for (const pause of PAUSES) {
    await timers.wait(pause);
    await everythingElseEnded();
    // When the network is back, everything is exchanged anyway.
    if (storedUserId() === undefined || !(await network.isConnected())) return;
    for (const unit of failedUnits()) await orLog(() => manager.syncUnit(unit), [LogTag.SYNC]);
    if (!failedUnits().length) return;
  }
}

/**
 * What the server refuses once is asked again soon: after a sign-in the learner would miss it until they
 * leave the application and return. The result ends the watch.
 */
export function watchFailures(): () => void {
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
