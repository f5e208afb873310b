import { AuthorizationChecker } from "@/api/AuthorizationChecker";
import { inBackground } from "@/api/inBackground";
import { APP_CONFIG } from "@/core/config/APP_CONFIG";
import { LogFactory } from "@/core/logging/LogFactory";
import { AppNavigator } from "@/core/navigator/AppNavigator";
import { PAGES } from "@/core/routes/PAGES";
import { isSignInUnfinished } from "@/core/session/isSignInUnfinished";
import { storedUserId } from "@/core/session/storedUserId";
import { GUEST_ID, User } from "@/core/session/User";
import { LogTag } from "@/core/shared/LogTag";
import { CurrentLanguageStore } from "@/core/stores/CurrentLanguageStore";
import { isStudying } from "@/core/stores/StudyingStore";
import { SyncStateStore } from "@/core/stores/SyncStateStore";
import { stateReached } from "@/core/stores/stateReached";
import { LanguageManagerFactory } from "@/languages/LanguageManagerFactory";
import { languageChangeEnded } from "@/languages/languageChangeEnded";
import { replaceDamagedDatabase } from "@/languages/replaceDamagedDatabase";
import { appState } from "@/platform/appState";
import { clock } from "@/platform/clock";
import { network } from "@/platform/network";
import { timers } from "@/platform/timers";
import { completeDownloads } from "@/player/captions/completeDownloads";
import { SyncDatesManger } from "@/sync/dates/SyncDatesManger";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { SyncSpot } from "@/sync/SyncSpot";
import { SyncUnit } from "@/sync/SyncUnit";
import { signOutEnded } from "../signOut/runningSignOut";
import { loadCurrentUser } from "../user/loadCurrentUser";

/** While one of these is in front, nothing may change under the learner's hands. */
const UNDISTURBED_PAGES: readonly string[] = [
  PAGES.ANCHOR_HELPERS.PLAYER,
  PAGES.ANCHOR_HELPERS.QUIZ,
  PAGES.AUTH.SIGNUP,
  PAGES.AUTH.LOGIN,
  PAGES.AUTH.LOGIN_PROGRESS,
];

/** The first pages have the network to themselves before the big exchange begins. */
const PAUSE_BEFORE_CONTENT = 5000;

/** The learner's data that a sign-in or a new language brings whole. */
const FIRST_UNITS = [SyncUnit.CONTENT_STATUS, SyncUnit.RATING, SyncUnit.USER_FLASHCARD];

const log = (message: string, tag: LogTag) => void LogFactory.getOuter().log(message, [tag]);

/** A new exchange would end the running one, which may be the last before a sign-out. */
export async function everythingElseEnded(): Promise<void> {
  await languageChangeEnded();
  await signOutEnded();
  if (!SyncStateStore.getState().isSyncing) return;
  await stateReached(SyncStateStore, ({ isSyncing }) => !isSyncing);
  await everythingElseEnded();
}

/** No, when the exchange at the sign-in was cut off. */
async function isFirstExchangeComplete(): Promise<boolean> {
  const manager = SyncDatesManger.getInstance();
  const dates = await Promise.all(FIRST_UNITS.map((unit) => manager.getLastSyncDate(unit)));
  return dates.every((date) => date > 0);
}

const isLearnerUndisturbed = () =>
  SyncStateStore.getState().isForegroundSyncAllowed &&
  !UNDISTURBED_PAGES.includes(AppNavigator.currentPage);

async function synchronizeContent(): Promise<void> {
  await everythingElseEnded();
  if (storedUserId() === undefined) return;
  const spot = (await isFirstExchangeComplete()) ? SyncSpot.FOREGROUND : SyncSpot.All;
  await SynchronizeManager.getInstance().sync(spot);
  if (isLearnerUndisturbed() && !isStudying()) await replaceDamagedDatabase();
  await completeDownloads();
}

/** Also before the manager knows of it: the network often comes back together with the learner. */
let isRunning = false;

/** Whether it took place. */
async function synchronize(name: string): Promise<boolean> {
  // The login progress exchanges everything itself.
  if (isSignInUnfinished()) return false;
  if (!(await AuthorizationChecker.isUserAuthorized())) return false;
  const isSyncing = isRunning || SynchronizeManager.getInstance().isSyncing();
  if (isSyncing || CurrentLanguageStore.getState().isLoading) {
    const message = `Another syncing process is in progress. Skipping the "${name}" sync process...`;
    log(message, LogTag.SYNC);
    return false;
  }
  isRunning = true;
  try {
    return await exchange();
  } finally {
    isRunning = false;
  }
}

async function exchange(): Promise<boolean> {
  // After a sign-in that was cut off nobody can be loaded.
  if (User.getCurrent().id === GUEST_ID && !(await loadCurrentUser())) return false;
  // Else the learner's data would come with the language that they had before.
  await new LanguageManagerFactory().getManager().sendUnsentLanguage();
  // The link that opened the application may have begun to ask for its video.
  await everythingElseEnded();
  if (storedUserId() === undefined) return false;
  await SynchronizeManager.getInstance().sync(SyncSpot.FOREGROUND_CRITICAL);
  timers.after(PAUSE_BEFORE_CONTENT, () => inBackground(synchronizeContent(), [LogTag.SYNC]));
  return true;
}

/**
 * Exchanges data with the server now, at the launch, and each time the application comes back to the
 * front or the network comes back. The result ends the watch.
 */
export function watchForeground(): () => void {
  let previous = appState.current();
  let lastRun = clock.now();

  const onReturn = async () => {
    // The clock may have been set back meanwhile.
    const isPauseOver = Math.abs(clock.now() - lastRun) > APP_CONFIG.app.sync.foreground;
    if (!isPauseOver || !isLearnerUndisturbed()) return;
    if (await synchronize("Foreground")) lastRun = clock.now();
  };

  log("App launches...", LogTag.APP);
  inBackground(synchronize("App Launch"), [LogTag.SYNC]);
  const leaveNetwork = network.watch((isConnected) => {
    if (isConnected) inBackground(onReturn(), [LogTag.SYNC]);
  });
  const leaveAppState = appState.watch((state) => {
    log(`App's state changed to ${state}`, LogTag.APP);
    const hasReturned = previous === "background" && state === "active";
    if (hasReturned) inBackground(onReturn(), [LogTag.SYNC]);
    previous = state;
  });
  return () => {
    leaveNetwork();
    leaveAppState();
  };
}
