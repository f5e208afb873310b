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
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { findUnsent } from "@/database/learnerRows/findUnsent";
import { forgetLearner } from "@/database/learnerRows/rowsAside";
import { TruncateDatabaseManager } from "@/database/learnerRows/TruncateDatabaseManager";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { Translation } from "@/i18n/Translation";
import { ChooseLanguageManager } from "@/languages/ChooseLanguageManager";
import { languageChangeEnded } from "@/languages/languageChangeEnded";
import { DailyGoalProgressCalculator } from "@/learning/dailyGoal/DailyGoalProgressCalculator";
import { NotificationManager } from "@/learning/reminders/NotificationManager";
import { timers } from "@/platform/timers";
import { answersSaved } from "@/quiz/results/answersSaved";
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
  /** Of the language pair that the learner leaves. */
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

/** Also without the default language's database: nobody reads the last learner's language on. */
const showDefaultTexts = () => Translation.getCurrent().update(LanguageFactory.getDefault());

const forgettingSteps = (learnerId: number): readonly Step[] => [
  [
    LogTag.DATABASE,
    () => DatabaseFactory.inOtherLanguages((database) => forgetLearner(database, learnerId)),
  ],
  [LogTag.AUTH, () => StorageFactory.getDefault().setUserId(learnerId).removeAll()],
];

/**
 * Signs the learner out. It moves to no page: the signed-in application sees that its learner is gone,
 * and the rest of the clearing goes on meanwhile.
 */
export class LogoutManager {
  private message: readonly [text: string, title?: string] | undefined;
  private isUnsentKept = false;
  private isAllSent = false;
  private isForgotten = false;

  constructor(private readonly collaborators: Collaborators) {}

  /** Never fails. The last synchronization takes changes along that the server doesn't have yet. */
  async logout(isWithSynchronization = true): Promise<void> {
    await runSignOut(() => this.signOut(isWithSynchronization));
    if (!this.message) return;
    await timers.wait(MESSAGE_DELAY);
    this.collaborators.onShowMessage(...this.message);
  }

  /** Shown when the sign-out has ended, even if somebody else had begun it. */
  setAfterLogoutMessage(text: string, title?: string): this {
    this.message = [text, title];
    return this;
  }

  /**
   * What the server hasn't heard of stays in the database, for the day on which the same learner comes
   * back. Anybody else who signs in finds nothing of it.
   */
  keepUnsentChanges(): this {
    this.isUnsentKept = true;
    return this;
  }

  /** For an account that is gone: nothing of it stays on the device, in whichever language. */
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
   * For the welcome page. Whoever was refused at the start, before a sign-out could be asked for, may
   * come back to their rows in the databases. All else would pass to the next learner.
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
      // What still runs would write to the database after it was emptied.
      [LogTag.SYNC, () => SynchronizeManager.getInstance().abort()],
      // The signed-out pages come soon.
      [LogTag.LANGUAGE, showDefaultTexts],
      // The server may have ended the session in the middle of a quiz.
      [LogTag.QUIZ, answersSaved],
      [LogTag.AUTH, () => this.clearBaseUserData()],
      [LogTag.AUTH, () => AuthManager.getInstance().forgetAccount()],
      [LogTag.LANGUAGE, languageChangeEnded],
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

  /** Nothing of this learner may stay because one step failed, as without a network. */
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
    if (isAnythingKept && (await findUnsent(database)).length)
      LogFactory.getOuter().warning("Unsent changes wait for their learner", [LogTag.AUTH]);
    else await new TruncateDatabaseManager().truncateUserDatabaseData();
  }

  private async sendLastChanges(): Promise<void> {
    const { apiTokenProvider, appNavigator } = this.collaborators;
    this.keepUnsentChanges();
    // One that began long ago may never be answered, and all calls would wait for it.
    apiTokenProvider.forgetRenewal();
    appNavigator?.showLoader();
    // They are no part of the exchange below, and as good as sent when it ends.
    inBackground(sendSettings(), [LogTag.SETTINGS]);
    const timeoutMS = APP_CONFIG.app.sync.logoutTimeout;
    const manager = SynchronizeManager.getInstance();
    await manager
      .sync(SyncSpot.LOGOUT, { useDelay: true, timeoutMS })
      .finally(() => appNavigator?.hideLoader());
    this.isAllSent = manager.isComplete();
  }
}
