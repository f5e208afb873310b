import { BROADCAST_EVENTS } from "@/core/events/BROADCAST_EVENTS";
import { eventBus } from "@/core/events/eventBus";
import { storedUserId } from "@/core/session/storedUserId";
import { isStudying, StudyingStore } from "@/core/stores/StudyingStore";
import { stateReached } from "@/core/stores/stateReached";
import { LanguageManagerFactory } from "@/languages/LanguageManagerFactory";
import { timers } from "@/platform/timers";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { SyncUnit } from "@/sync/SyncUnit";
import { AuthFactory } from "../AuthFactory";

/**
 * The stored id answers at once. The tokens may be gone already when a sign-out is needed, and a
 * change of language must begin before the next synchronization does.
 */
const isSomebodySignedIn = () => storedUserId() !== undefined;

/** From a player the way often leads into a quiz, and from there into the next player. */
const PAUSE_AFTER_STUDYING = 1000;

let isWaiting = false;

async function studyingEnded(): Promise<void> {
  while (isStudying()) {
    await stateReached(StudyingStore, ({ openCount }) => openCount === 0);
    await timers.wait(PAUSE_AFTER_STUDYING);
  }
}

/** The learner changed the language elsewhere. A quiz or a lesson that runs here comes first. */
async function followLanguage(code: string): Promise<void> {
  if (!isStudying())
    return new LanguageManagerFactory().getManager().changeLanguage(code, { isFollowing: true });
  if (isWaiting) return;
  isWaiting = true;
  await studyingEnded();
  isWaiting = false;
  // By then it may be yet another one: the server is asked again.
  await SynchronizeManager.getInstance().syncUnit(SyncUnit.USER_DATA_AND_SETTINGS);
}

/** Carries out what any part of the application may ask for. The result ends it. */
export function listenToGlobalEvents(): () => void {
  const subscriptions = [
    eventBus.on(BROADCAST_EVENTS.ABORT_SYNC, () => SynchronizeManager.getInstance().abort()),
    eventBus.on(BROADCAST_EVENTS.LOGOUT_NEEDED, () => {
      if (!isSomebodySignedIn()) return;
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
