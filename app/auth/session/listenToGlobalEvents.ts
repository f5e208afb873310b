import { BROADCAST_EVENTS } from "@/core/events/BROADCAST_EVENTS";
import { eventBus } from "@/core/events/eventBus";
import { LanguageManagerFactory } from "@/i18n/change/LanguageManagerFactory";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { AuthFactory } from "../AuthFactory";
import { storedUserId } from "../user/storedUserId";

/**
 * The stored id answers at once. The tokens may be gone already when a sign-out is needed, and a
 * change of language must begin before the next synchronization does.
 */
const isSomebodySignedIn = () => storedUserId() !== undefined;

/** Carries out what any part of the application may ask for. The result ends it. */
export function listenToGlobalEvents(): () => void {
  const subscriptions = [
    eventBus.on(BROADCAST_EVENTS.ABORT_SYNC, () => SynchronizeManager.getInstance().abort()),
    eventBus.on(BROADCAST_EVENTS.LOGOUT_NEEDED, () => {
      if (isSomebodySignedIn()) void AuthFactory.getLogoutManager().logout(false);
    }),
    eventBus.on(BROADCAST_EVENTS.CHANGE_LANGUAGE, (code) => {
      if (!isSomebodySignedIn()) return;
      new LanguageManagerFactory()
        .getManager()
        .changeLanguage(code, { skipSynchronization: true })
        .catch(() => {}); // It has told the learner and the log.
    }),
  ];
  return () => {
    for (const leave of subscriptions) leave();
  };
}
