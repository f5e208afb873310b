import { ErrorManager } from "@/api/ErrorManager";
import { isUnanswered } from "@/api/errors/failures";
import { inBackground, orLog } from "@/api/inBackground";
import { QVAlert } from "@/api/QVAlert";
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
  /** The learner chose it on another device. Nobody here waits for it, nor is told when it is refused. */
  isFollowing?: boolean;
  /** For who exchanges everything themselves, and isn't told either. */
  skipSynchronization?: boolean;
  /** The learner's in the new language, where they have just chosen it. */
  level?: number;
}

const TAGS = [LogTag.DATABASE, LogTag.LANGUAGE];
const { UNSENT_CODE } = STORAGE_KEYS.LANGUAGE;
/** So long a change may ask the server while a loader covers everything; the rest comes after it. */
const LONGEST_WAIT = 5000;

/** Changes what a signed-in learner learns, and keeps the list of their languages. */
export class LanguageManager {
  private userLanguagesList: UserLanguageType[] = [];

  constructor(
    private readonly storage: LocalStorage,
    private readonly syncManager: Pick<
      SynchronizeManager,
      "abort" | "isStuck" | "isSyncing" | "sync"
    >,
    /** Asked for after the change: each language pair has settings of its own. */
    private readonly typingQuestionsSettingsManager?: () => TypingQuestionsSettingsManager,
    private readonly onCompleted?: (code: string) => Promise<void>,
  ) {}

  /** Ends when the change is complete or refused. A failure has been told to the learner. */
  async changeLanguage(code: string, options: ChangeOptions = {}): Promise<void> {
    if (!this.isAllowed(code, options)) return;
    const before = LanguageFactory.getCurrent().code;
    const { setCode, setIsLoading } = CurrentLanguageStore.getState();
    setIsLoading(true);
    try {
      await this.change(code, options);
    } catch (error) {
      if (LanguageFactory.getCurrent().code !== before) this.resetStoreValues();
      new ErrorManager(error).log(TAGS).showToUser(_("Error changing language. Please try again."));
      throw error;
    } finally {
      setCode(LanguageFactory.getCurrent().code);
      setIsLoading(false);
    }
  }

  /** No without an answer: then the learner has been told, and the language would lack its data. */
  async addUserLanguage(code: string, level: number): Promise<boolean> {
    try {
      await ApiAccessLanguage.addPrimaryLanguage(code, level);
      return true;
    } catch (error) {
      new ErrorManager(error).log(TAGS).showServerErrorMessage();
      return !isUnanswered(error);
    }
  }

  /** Until the server has heard of it, it doesn't change the language back. */
  async setUserLanguage(code: string): Promise<void> {
    this.storage.setString(UNSENT_CODE, code);
    await this.sendUnsentLanguage();
  }

  async sendUnsentLanguage(): Promise<void> {
    const code = this.storage.getString(UNSENT_CODE);
    if (!code) return;
    await orLog(async () => {
      await ApiAccessLanguage.setPrimaryLanguage(code);
      if (this.storage.getString(UNSENT_CODE) === code) this.storage.remove(UNSENT_CODE);
    }, TAGS);
  }

  /** Without an answer the list of the last time stays. */
  async loadUserLanguages(): Promise<void> {
    await orLog(async () => {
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

  /** The latest first; nothing before the server has been asked. */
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

  /** Two changes at a time would open the database of one pair under the code of the other. */
  private isAllowed(code: string, { isFollowing, skipSynchronization }: ChangeOptions): boolean {
    const isAwaited = !isFollowing && !skipSynchronization;
    // What it hasn't exchanged yet comes with the next run in this language.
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
    // Who signs out meanwhile has nothing more to exchange.
    const isExchanging = () => !skipSynchronization && storedUserId() !== undefined;
    const synchronize = async (spot: SyncSpot) => {
      const timeoutMS = timeLeft();
      if (timeoutMS > 0 && isExchanging())
        await orLog(() => this.syncManager.sync(spot, { timeoutMS }), TAGS);
    };
    await synchronize(SyncSpot.BEFORE_LANGUAGE_CHANGE);
    const learner = await attempt("Reading the daily goal", () =>
      new DailyGoalFetcher().fetchUserDailyGoal(User.getCurrent().id),
    );
    await ChooseLanguageManager.safeChangeLanguage(code, level, (percentage) => {
      CurrentLanguageStore.getState().setProgress(percentage);
      // Who had to wait for the file would else find it without their words.
      end = dates.getNow() + LONGEST_WAIT;
    });
    // A code that no pair has led to the default pair.
    const { code: chosen } = LanguageFactory.getCurrent();
    CurrentLanguageStore.getState().setCode(chosen);
    // As after a sign-up for Chinese.
    if (!isFollowing && !skipSynchronization && this.isBeginningChinese()) chooseCharacters(false);
    const dailyGoal = DailyGoalStore.getState();
    this.resetStoreValues();
    // All languages share it, and the database of this one may not know it yet.
    const goal = learner?.dailyGoal;
    if (goal) await orLog(() => dailyGoalSettings().saveCurrentGoalPoints(goal), TAGS);
    // A broken database must not lock its learner in.
    await orLog(() => new DailyGoalManager().showStoredData(dailyGoal), TAGS);
    await Promise.race([this.setUserLanguage(chosen), timers.wait(timeLeft())]);
    // They go by the level, once and for all. The next exchange brings it, and decides, where it is a guess.
    if (level) this.typingQuestionsSettingsManager?.().updateSettings();
    await synchronize(SyncSpot.CHANGE_LANGUAGE);
    await orLog(() => this.onCompleted?.(chosen), TAGS);
    // The learner needn't wait for the rest, nor may it hold up the first cards.
    if (isExchanging())
      inBackground(this.syncManager.sync(SyncSpot.All, { after: afterFirstPage() }), TAGS);
  }
}
