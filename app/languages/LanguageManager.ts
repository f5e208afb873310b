import { ErrorManager } from "@/api/ErrorManager";
import { isUnanswered } from "@/api/errors/failures";
import { inBackground, logErrors } from "@/api/inBackground";
import { QVAlert } from "@/api/QVAlert";
import { missingLessonsMessage } from "@/auth/missingLessonsMessage";
import { DateManager } from "@/core/helpers/DateManager";
import { attempt } from "@/core/logging/attempt";
import { LogFactory } from "@/core/logging/LogFactory";
import { storedUserId } from "@/core/session/storedUserId";
import { User } from "@/core/session/User";
import { LogTag } from "@/core/shared/LogTag";
import type { LocalStorage } from "@/core/storage/LocalStorage";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { afterFirstPage } from "@/core/stores/afterFirstPage";
import { CurrentLanguageStore } from "@/core/stores/CurrentLanguageStore";
import { DailyGoalStore } from "@/core/stores/DailyGoalStore";
import { StoreResetManager } from "@/core/stores/StoreResetManager";
import { isDiskFull } from "@/database/file/isDiskFull";
import { _ } from "@/i18n/_";
import { LevelValue } from "@/i18n/DifficultyLevel";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { DailyGoalFetcher } from "@/learning/dailyGoal/DailyGoalFetcher";
import { DailyGoalManager } from "@/learning/dailyGoal/DailyGoalManager";
import { dailyGoalSettings } from "@/learning/dailyGoal/DailyGoalSettings";
import { timers } from "@/platform/timers";
import { chooseCharacters } from "@/preferences/questionTypes";
import type { TypingQuestionsSettingsManager } from "@/preferences/TypingQuestionsSettingsManager";
import type { SynchronizeManager } from "@/sync/SynchronizeManager";
import { SyncSpot } from "@/sync/SyncSpot";
import { ApiAccessLanguage } from "./ApiAccessLanguage";
import { ChooseLanguageManager } from "./ChooseLanguageManager";
import type { UserLanguageType } from "./UserLanguageType";

interface ChangeOptions {
  /** True if the change was made on another device. If it is refused, no message is shown. */
  isFollowing?: boolean;
  /** For callers that sync everything themselves. If the change is refused, no message is shown. */
  skipSynchronization?: boolean;
  /** The level in the new language, if the learner has just chosen it. */
  level?: number;
}

const TAGS = [LogTag.DATABASE, LogTag.LANGUAGE];
const { UNSENT_CODE } = STORAGE_KEYS.LANGUAGE;
/** Milliseconds to sync while a loader covers the screen. The rest is synced after the change. */
const LONGEST_WAIT = 5000;

/** Changes a signed-in learner's language, and stores the list of their languages. */
export class LanguageManager {
  private userLanguagesList: UserLanguageType[] = [];

  constructor(
    private readonly storage: LocalStorage,
    private readonly syncManager: Pick<
      SynchronizeManager,
      "abort" | "isStuck" | "isSyncing" | "sync"
    >,
    /** Called after the change, because each language pair has its own settings. */
    private readonly typingQuestionsSettingsManager?: () => TypingQuestionsSettingsManager,
    private readonly onCompleted?: (code: string) => Promise<void>,
  ) {}

  /** Resolves when the change is complete or refused. If it fails, shows a message and rejects. */
  async changeLanguage(code: string, options: ChangeOptions = {}): Promise<void> {
    if (!this.isAllowed(code, options)) return;
    const before = LanguageFactory.getCurrent().code;
    const { setCode, setIsLoading } = CurrentLanguageStore.getState();
    setIsLoading(true);
    try {
      await this.change(code, options);
    } catch (error) {
      if (LanguageFactory.getCurrent().code !== before) this.resetStoreValues();
      const message = isDiskFull(error)
        ? await missingLessonsMessage(error)
        : _("Error changing language. Please try again.");
      new ErrorManager(error).log(TAGS).showToUser(message);
      throw error;
    } finally {
      setCode(LanguageFactory.getCurrent().code);
      setIsLoading(false);
    }
  }

  /** Resolves to false if the server didn't respond: the new language would have no data. */
  async addUserLanguage(code: string, level: number): Promise<boolean> {
    try {
      await ApiAccessLanguage.addPrimaryLanguage(code, level);
      return true;
    } catch (error) {
      new ErrorManager(error).log(TAGS).showServerErrorMessage();
      return !isUnanswered(error);
    }
  }

  /** Sends the current language. Until the server has it, syncs don't change the language back. */
  async setUserLanguage(code: string): Promise<void> {
    this.storage.setString(UNSENT_CODE, code);
    await this.sendUnsentLanguage();
  }

  async sendUnsentLanguage(): Promise<void> {
    const code = this.storage.getString(UNSENT_CODE);
    if (!code) return;
    await logErrors(async () => {
      await ApiAccessLanguage.setPrimaryLanguage(code);
      if (this.storage.getString(UNSENT_CODE) === code) this.storage.remove(UNSENT_CODE);
    }, TAGS);
  }

  /** If the request fails, the previous list is kept. */
  async loadUserLanguages(): Promise<void> {
    await logErrors(async () => {
      const entries = await ApiAccessLanguage.getLanguagesList();
      this.userLanguagesList = entries
        .filter(({ deleted }) => !deleted)
        .sort((first, second) => ((first.updated ?? 0) < (second.updated ?? 0) ? 1 : -1))
        .flatMap(({ code, level = LevelValue.BEGINNER }) => {
          const language = LanguageFactory.getByCode(code);
          return language
            ? [{ activeCode: language.active, code, level, title: language.name }]
            : [];
        });
      this.storage.setAny(STORAGE_KEYS.LANGUAGE.LIST, this.userLanguagesList);
    }, TAGS);
  }

  /** Returns the most recently used language first, or undefined if the list was never loaded. */
  getUserLanguages(): UserLanguageType[] | undefined {
    if (this.userLanguagesList.length > 0) return this.userLanguagesList;
    const stored = this.storage.getAny<UserLanguageType[]>(STORAGE_KEYS.LANGUAGE.LIST);
    this.userLanguagesList = stored ?? [];
    return stored;
  }

  resetStoreValues(): void {
    new StoreResetManager().clearOnLanguageChange();
  }

  private isBeginningChinese(): boolean {
    const { active } = LanguageFactory.getCurrent();
    const isNew = this.getUserLanguages()?.every(({ activeCode }) => activeCode !== active);
    return isNew === true && LanguageFactory.getHelper().isChinese();
  }

  /**
   * Refuses a change while a sync or another change is running: two changes at the same time would
   * open the database of one pair with the code of the other.
   */
  private isAllowed(code: string, { isFollowing, skipSynchronization }: ChangeOptions): boolean {
    const isAwaited = !isFollowing && !skipSynchronization;
    // The next sync in this language sends what the stuck sync hasn't sent.
    if (isAwaited && this.syncManager.isStuck()) this.syncManager.abort();
    const isBusy = CurrentLanguageStore.getState().isLoading || this.syncManager.isSyncing();
    if (isAwaited) {
      if (isBusy) QVAlert.show(_("Qolvera is synchronizing now. Please try later."));
      return !isBusy;
    }
    if (!isBusy && LanguageFactory.getByCode(code)) return true;
    const reason = isBusy ? "another change or a synchronization runs" : "no pair has this code";
    LogFactory.getOuter().warning(`The server's language ${code} is ignored: ${reason}`, TAGS);
    return false;
  }

  private async change(code: string, options: ChangeOptions): Promise<void> {
    const { isFollowing, level, skipSynchronization } = options;
    const dates = new DateManager();
    let end = dates.getNow() + LONGEST_WAIT;
    const timeLeft = () => Math.max(0, end - dates.getNow());
    // After a sign-out, there is nothing left to sync.
    const isExchanging = () => !skipSynchronization && storedUserId() !== undefined;
    const synchronize = async (spot: SyncSpot) => {
      const timeoutMS = timeLeft();
      if (timeoutMS > 0 && isExchanging())
        await logErrors(() => this.syncManager.sync(spot, { timeoutMS }), TAGS);
    };
    await synchronize(SyncSpot.BEFORE_LANGUAGE_CHANGE);
    const learner = await attempt("Reading the daily goal", () =>
      new DailyGoalFetcher().fetchUserDailyGoal(User.getCurrent().id),
    );
    await ChooseLanguageManager.safeChangeLanguage(code, level, (percentage) => {
      CurrentLanguageStore.getState().setProgress(percentage);
      // A long download mustn't use up the time for the sync that loads the learner's words.
      end = dates.getNow() + LONGEST_WAIT;
    });
    // May differ from `code`: an unknown code leads to the default pair.
    const { code: chosen } = LanguageFactory.getCurrent();
    CurrentLanguageStore.getState().setCode(chosen);
    // New learners of Chinese start with simplified characters, as after a sign-up.
    if (!isFollowing && !skipSynchronization && this.isBeginningChinese()) chooseCharacters(false);
    const dailyGoal = DailyGoalStore.getState();
    this.resetStoreValues();
    // The daily goal applies to all languages, but this database may not have it yet.
    const goal = learner?.dailyGoal;
    if (goal) await logErrors(() => dailyGoalSettings().saveCurrentGoalPoints(goal), TAGS);
    // A damaged database must not stop the learner from changing to another language.
    await logErrors(() => new DailyGoalManager().showStoredData(dailyGoal), TAGS);
    await Promise.race([this.setUserLanguage(chosen), timers.wait(timeLeft())]);
    // These defaults depend on the level and are set only once. If the level isn't known yet, the
    // next sync sets them.
    if (level) this.typingQuestionsSettingsManager?.().updateSettings();
    await synchronize(SyncSpot.CHANGE_LANGUAGE);
    await logErrors(() => this.onCompleted?.(chosen), TAGS);
    // Sync the rest in the background, after the first page is shown.
    if (isExchanging())
      inBackground(this.syncManager.sync(SyncSpot.All, { after: afterFirstPage() }), TAGS);
  }
}
