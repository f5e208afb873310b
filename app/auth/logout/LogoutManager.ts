import type { ApiTokenProvider } from "@/api/ApiTokenProvider";
import { ErrorManager } from "@/api/ErrorManager";
import { inBackground } from "@/api/inBackground";
import { APP_CONFIG } from "@/core/config/APP_CONFIG";
import { LogFactory } from "@/core/logging/LogFactory";
import type { AppNavigator } from "@/core/navigator/AppNavigator";
import { OnesignalManager } from "@/core/push/OnesignalManager";
import { storedUserId } from "@/core/session/storedUserId";
import { GUEST_ID, User } from "@/core/session/User";
import { LogTag } from "@/core/shared/LogTag";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { StoreResetManager } from "@/core/stores/StoreResetManager";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import type { Database } from "@/database/Database";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { findUnsent } from "@/database/learnerRows/findUnsent";
import { forgetLearner } from "@/database/learnerRows/stashedRows";
import { TruncateDatabaseManager } from "@/database/learnerRows/TruncateDatabaseManager";
import { OLD_LEARNER_TABLES } from "@/database/schema/TABLES";
import { DatabaseTableManager } from "@/database/writing/DatabaseTableManager";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { Translation } from "@/i18n/Translation";
import { ChooseLanguageManager } from "@/languages/ChooseLanguageManager";
import { waitForLanguageChange } from "@/languages/waitForLanguageChange";
import { DailyGoalProgressCalculator } from "@/learning/dailyGoal/DailyGoalProgressCalculator";
import { NotificationManager } from "@/learning/reminders/NotificationManager";
import { timers } from "@/platform/timers";
import { waitForSavedAnswers } from "@/quiz/results/waitForSavedAnswers";
import type { SyncDatesManger } from "@/sync/dates/SyncDatesManger";
import { EventSenderFactory } from "@/sync/events/EventSenderFactory";
import { betweenTransactions } from "@/sync/inTransaction";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { SyncSpot } from "@/sync/SyncSpot";
import { sendSettings } from "@/sync/userData/sendSettings";
import { AuthManager } from "../AuthManager";
import { runSignOut } from "./runningSignOut";

interface Collaborators {
  appNavigator?: Pick<AppNavigator, "showLoader" | "hideLoader">;
  apiTokenProvider: ApiTokenProvider;
  onShowMessage: (text: string, title?: string) => void;
  /** Belongs to the language pair that is current before the sign-out. */
  syncDatesManager: SyncDatesManger;
}

type Step = readonly [tag: LogTag, step: () => unknown];
type KeyTable = { readonly [name: string]: string | KeyTable };

const MESSAGE_DELAY = 500;

const textsIn = (table: KeyTable): string[] =>
  Object.values(table).flatMap((entry) => (typeof entry === "string" ? entry : textsIn(entry)));

function removeSharedKeys(): void {
  for (const key of textsIn(STORAGE_KEYS)) StorageFactory.getDefault().remove(key);
}

async function isAnythingUnsent(database: Database): Promise<boolean> {
  if ((await findUnsent(database)).length > 0) return true;
  // On a full disk, answers from the oldest version of the app can't be migrated, and only migrated
  // answers are sent.
  return new DatabaseTableManager(database).isExists(OLD_LEARNER_TABLES.FLUENCY);
}

/** Shows texts in the default language, even if its database can't be downloaded. */
const showDefaultTexts = () => Translation.getCurrent().update(LanguageFactory.getDefault());

const forgettingSteps = (learnerId: number): readonly Step[] => [
  [
    LogTag.DATABASE,
    () => DatabaseFactory.inOtherLanguages((database) => forgetLearner(database, learnerId)),
  ],
  [LogTag.AUTH, () => StorageFactory.getDefault().setUserId(learnerId).removeAll()],
];

/**
 * Signs the learner out. Doesn't navigate: the signed-in pages close when they notice that the user
 * is gone, while the cleanup continues.
 */
export class LogoutManager {
  private message: readonly [text: string, title?: string] | undefined;
  private isUnsentKept = false;
  private isAllSent = false;
  private isForgotten = false;

  constructor(private readonly collaborators: Collaborators) {}

  /**
   * Signs the learner out, and by default first sends changes that the server doesn't have yet.
   * Never throws.
   */
  async logout(isWithSynchronization = true): Promise<void> {
    await runSignOut(() => this.signOut(isWithSynchronization));
    if (!this.message) return;
    await timers.wait(MESSAGE_DELAY);
    this.collaborators.onShowMessage(...this.message);
  }

  /** Shows this message after the sign-out, even if another caller has started the sign-out. */
  setAfterLogoutMessage(text: string, title?: string): this {
    this.message = [text, title];
    return this;
  }

  /**
   * Keeps unsent changes in the database until the same learner signs in again. Other learners
   * can't see them.
   */
  keepUnsentChanges(): this {
    this.isUnsentKept = true;
    return this;
  }

  /** For deleted accounts: makes the sign-out delete all data of the learner, in every language. */
  forgetLearner(): this {
    this.isForgotten = true;
    return this;
  }

  clearBaseUserData(): void {
    this.collaborators.apiTokenProvider.clear();
    StorageFactory.getDefault().remove(STORAGE_KEYS.USER.ID);
    User.unsetCurrent();
    inBackground(EventSenderFactory.getEventsCollector().forget(), [LogTag.AUTH]);
  }

  /**
   * Clears the learner's data, but keeps the databases and the settings that are stored for each
   * learner. Called by the welcome page: if the server has rejected the learner's tokens at launch,
   * no sign-out has run.
   */
  async clearRemains(): Promise<void> {
    const isSomebodyLeft = storedUserId() !== undefined;
    this.clearBaseUserData();
    if (!isSomebodyLeft) return;
    await this.carryOut(this.stepsBesideDatabase());
  }

  private async signOut(isWithSynchronization: boolean): Promise<void> {
    const learnerId = storedUserId() ?? GUEST_ID;
    await this.carryOut([
      [LogTag.SYNC, () => isWithSynchronization && this.sendLastChanges()],
      // A running sync would write to the database after it has been cleared.
      [LogTag.SYNC, () => SynchronizeManager.getInstance().abort()],
      // Do this before the user data is cleared, because that opens the signed-out pages.
      [LogTag.LANGUAGE, showDefaultTexts],
      // If the server has ended the session during a quiz, the last answers may not be saved yet.
      [LogTag.QUIZ, waitForSavedAnswers],
      [LogTag.AUTH, () => this.clearBaseUserData()],
      [LogTag.AUTH, () => AuthManager.getInstance().forgetAccount()],
      [LogTag.LANGUAGE, waitForLanguageChange],
      [LogTag.DATABASE, () => betweenTransactions(() => this.clearDatabase(learnerId))],
      ...(this.isForgotten ? forgettingSteps(learnerId) : []),
      [LogTag.LANGUAGE, () => ChooseLanguageManager.resetLanguage().finally(showDefaultTexts)],
      ...this.stepsBesideDatabase(),
      [LogTag.NAVIGATION, () => this.collaborators.appNavigator?.hideLoader()],
    ]);
  }

  private stepsBesideDatabase(): readonly Step[] {
    return [
      [LogTag.DAILY_GOAL, () => NotificationManager.cancelReminders()],
      [LogTag.AUTH, removeSharedKeys],
      [LogTag.SYNC, () => this.collaborators.syncDatesManager.flush()],
      [LogTag.DAILY_GOAL, () => DailyGoalProgressCalculator.getInstance().reset()],
      [LogTag.AUTH, () => new StoreResetManager().clearOnLogout()],
      [LogTag.AUTH, () => OnesignalManager.getInstance().onLogout()],
    ];
  }

  /**
   * Runs all steps even if some fail, for example offline, so that one failure doesn't stop the
   * rest of the cleanup.
   */
  private async carryOut(steps: readonly Step[]): Promise<void> {
    for (const [tag, step] of steps) {
      try {
        await step();
      } catch (error) {
        new ErrorManager(error).log([tag]);
      }
    }
  }

  private async clearDatabase(learnerId: number): Promise<void> {
    const database = await CurrentDatabase.get();
    if (this.isForgotten) await forgetLearner(database, learnerId);
    const isAnythingKept = this.isUnsentKept && !this.isAllSent;
    if (isAnythingKept && (await isAnythingUnsent(database)))
      LogFactory.getOuter().warning("Unsent changes are kept until the learner signs in again", [
        LogTag.AUTH,
      ]);
    else await new TruncateDatabaseManager().truncateUserDatabaseData();
  }

  private async sendLastChanges(): Promise<void> {
    const { apiTokenProvider, appNavigator } = this.collaborators;
    this.keepUnsentChanges();
    // An old token refresh may never get a response, and all requests would wait for it.
    apiTokenProvider.forgetRenewal();
    appNavigator?.showLoader();
    // Sends the settings during the sync below, which doesn't include them.
    inBackground(sendSettings(), [LogTag.SETTINGS]);
    const timeoutMS = APP_CONFIG.app.sync.logoutTimeout;
    const manager = SynchronizeManager.getInstance();
    await manager
      .sync(SyncSpot.LOGOUT, { useDelay: true, timeoutMS })
      .finally(() => appNavigator?.hideLoader());
    this.isAllSent = manager.isComplete();
  }
}
