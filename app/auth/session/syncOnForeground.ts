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
import { waitForState } from "@/core/stores/waitForState";
import { LanguageManagerFactory } from "@/languages/LanguageManagerFactory";
import { replaceDamagedDatabase } from "@/languages/replaceDamagedDatabase";
import { waitForLanguageChange } from "@/languages/waitForLanguageChange";
import { appState } from "@/platform/appState";
import { clock } from "@/platform/clock";
import { network } from "@/platform/network";
import { timers } from "@/platform/timers";
import { completeDownloads } from "@/player/captions/completeDownloads";
import { SyncDatesManger } from "@/sync/dates/SyncDatesManger";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { SyncSpot } from "@/sync/SyncSpot";
import { SyncUnit } from "@/sync/SyncUnit";
import { waitForSignOut } from "../logout/runningSignOut";
import { loadCurrentUser } from "../user/loadCurrentUser";

/**
 * While one of these pages is open, returning to the app doesn't start a sync, which might change
 * what the learner sees.
 */
const UNDISTURBED_PAGES: readonly string[] = [
  PAGES.ANCHOR_HELPERS.PLAYER,
  PAGES.ANCHOR_HELPERS.QUIZ,
  PAGES.AUTH.SIGNUP,
  PAGES.AUTH.LOGIN,
  PAGES.AUTH.LOGIN_PROGRESS,
];

/**
 * In milliseconds. Lets the first pages load their data before the larger part of the sync starts.
 */
const PAUSE_BEFORE_CONTENT = 5000;

/**
 * If one of these has never been synced, the first full sync after a sign-in or a language change
 * was interrupted.
 */
const FIRST_UNITS = [SyncUnit.CONTENT_STATUS, SyncUnit.RATING, SyncUnit.USER_FLASHCARD];

const log = (message: string, tag: LogTag) => void LogFactory.getOuter().log(message, [tag]);

/**
 * Waits until no language change, sign-out or sync is running. A new sync would cancel the running
 * one, which may be sending the last changes before a sign-out.
 */
export async function waitForOtherWork(): Promise<void> {
  await waitForLanguageChange();
  await waitForSignOut();
  if (!SyncStateStore.getState().isSyncing) return;
  await waitForState(SyncStateStore, ({ isSyncing }) => !isSyncing);
  await waitForOtherWork();
}

/** False if the first sync after a sign-in or a language change was interrupted. */
async function isFirstExchangeComplete(): Promise<boolean> {
  const manager = SyncDatesManger.getInstance();
  const dates = await Promise.all(FIRST_UNITS.map((unit) => manager.getLastSyncDate(unit)));
  return dates.every((date) => date > 0);
}

const isLearnerUndisturbed = () =>
  SyncStateStore.getState().isForegroundSyncAllowed &&
  !UNDISTURBED_PAGES.includes(AppNavigator.currentPage);

async function synchronizeContent(): Promise<void> {
  await waitForOtherWork();
  if (storedUserId() === undefined) return;
  const spot = (await isFirstExchangeComplete()) ? SyncSpot.FOREGROUND : SyncSpot.All;
  await SynchronizeManager.getInstance().sync(spot);
  if (isLearnerUndisturbed() && !isStudying()) await replaceDamagedDatabase();
  await completeDownloads();
}

/**
 * Also true while a sync is being prepared, so that only one sync starts if the app returns to the
 * foreground just when it is online again.
 */
let isRunning = false;

/** Syncs the learner's data. Resolves to false if no sync was possible. */
async function synchronize(name: string): Promise<boolean> {
  // The login progress page syncs everything itself.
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
  // If the sign-in was interrupted, the database has no user to load.
  if (User.getCurrent().id === GUEST_ID && !(await loadCurrentUser())) return false;
  // Send the language first: otherwise, the server would return data for the previous language.
  await new LanguageManagerFactory().getManager().sendUnsentLanguage();
  // A link that opened the app may have started a sync to find its item.
  await waitForOtherWork();
  if (storedUserId() === undefined) return false;
  await SynchronizeManager.getInstance().sync(SyncSpot.FOREGROUND_CRITICAL);
  timers.after(PAUSE_BEFORE_CONTENT, () => inBackground(synchronizeContent(), [LogTag.SYNC]));
  return true;
}

/**
 * Syncs when the app starts, returns to the foreground or is online again. Returns a function that
 * removes the listeners.
 */
export function syncOnForeground(): () => void {
  let previous = appState.current();
  let lastRun = clock.now();

  const onReturn = async () => {
    // The difference is negative if the clock has been set back meanwhile.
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
