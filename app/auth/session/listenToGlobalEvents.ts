import { BROADCAST_EVENTS } from "@/core/events/BROADCAST_EVENTS";
import { eventBus } from "@/core/events/eventBus";
import { storedUserId } from "@/core/session/storedUserId";
import { isStudying, StudyingStore } from "@/core/stores/StudyingStore";
import { waitForState } from "@/core/stores/waitForState";
import { LanguageManagerFactory } from "@/languages/LanguageManagerFactory";
import { timers } from "@/platform/timers";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { SyncUnit } from "@/sync/SyncUnit";
import { AuthFactory } from "../AuthFactory";

/**
 * Checks the stored ID, because the tokens may be gone already when a sign-out is needed.
 * Synchronous, because a language change must start before the next sync.
 */
const isSomebodySignedIn = () => storedUserId() !== undefined;

/** Milliseconds to wait after a player or quiz has closed, because another one often follows. */
const PAUSE_AFTER_STUDYING = 1000;

let isWaiting = false;

async function studyingEnded(): Promise<void> {
  while (isStudying()) {
    await waitForState(StudyingStore, ({ openCount }) => openCount === 0);
    await timers.wait(PAUSE_AFTER_STUDYING);
  }
}

/** Applies a language change from another device. Waits until no player or quiz is open. */
async function followLanguage(code: string): Promise<void> {
  if (!isStudying())
    return new LanguageManagerFactory().getManager().changeLanguage(code, { isFollowing: true });
  if (isWaiting) return;
  isWaiting = true;
  await studyingEnded();
  isWaiting = false;
  // The language may have changed again meanwhile: load it from the server.
  await SynchronizeManager.getInstance().syncUnit(SyncUnit.USER_DATA_AND_SETTINGS);
}

/**
 * Handles events that any part of the app can emit. Returns a function that removes the listeners.
 */
export function listenToGlobalEvents(): () => void {
  const subscriptions = [
    eventBus.on(BROADCAST_EVENTS.ABORT_SYNC, () => SynchronizeManager.getInstance().abort()),
    eventBus.on(BROADCAST_EVENTS.LOGOUT_NEEDED, () => {
      if (!isSomebodySignedIn()) return;
      void AuthFactory.getLogoutManager().keepUnsentChanges().logout(false);
    }),
    eventBus.on(BROADCAST_EVENTS.CHANGE_LANGUAGE, (code) => {
      if (!isSomebodySignedIn()) return;
      followLanguage(code).catch(() => {}); // Already logged and shown by `changeLanguage`.
    }),
  ];
  return () => {
    for (const leave of subscriptions) leave();
  };
}
