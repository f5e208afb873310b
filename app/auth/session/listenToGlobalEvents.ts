import { inBackground } from "@/api/inBackground";
import { BROADCAST_EVENTS } from "@/core/events/BROADCAST_EVENTS";
import { eventBus } from "@/core/events/eventBus";
import { storedUserId } from "@/core/session/storedUserId";
import { LogTag } from "@/core/shared/LogTag";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { LanguageManagerFactory } from "@/languages/LanguageManagerFactory";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { SyncSpot } from "@/sync/SyncSpot";
import { AuthFactory } from "../AuthFactory";

/**
 * The stored id answers at once. The tokens may be gone already when a sign-out is needed, and a
 * change of language must begin before the next synchronization does.
 */
const isSomebodySignedIn = () => storedUserId() !== undefined;

/** The learner changed the language elsewhere. What belongs to the new one comes afterwards. */
async function followLanguage(code: string): Promise<void> {
  const manager = new LanguageManagerFactory().getManager();
  await manager.changeLanguage(code, { skipSynchronization: true });
  // A refused change must not end the exchange that runs.
  if (LanguageFactory.getCurrent().code === code)
    inBackground(SynchronizeManager.getInstance().sync(SyncSpot.All), [LogTag.SYNC]);
}

/** Carries out what any part of the application may ask for. The result ends it. */
export function listenToGlobalEvents(): () => void {
  const subscriptions = [
    eventBus.on(BROADCAST_EVENTS.ABORT_SYNC, () => SynchronizeManager.getInstance().abort()),
    eventBus.on(BROADCAST_EVENTS.LOGOUT_NEEDED, () => {
      if (isSomebodySignedIn())
        void AuthFactory.getLogoutManager().keepUnsentChanges().logout(false);
    }),
    eventBus.on(BROADCAST_EVENTS.CHANGE_LANGUAGE, (code) => {
      if (!isSomebodySignedIn()) return;
      followLanguage(code).catch(() => {}); // The change has told the learner and the log.
    }),
  ];
  return () => {
    for (const leave of subscriptions) leave();
  };
}
