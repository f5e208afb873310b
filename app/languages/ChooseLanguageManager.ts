import { ErrorManager } from "@/api/ErrorManager";
import { inBackground } from "@/api/inBackground";
import { AuthManager } from "@/auth/AuthManager";
import { UserFetcher } from "@/auth/user/UserFetcher";
import { attempt } from "@/core/logging/attempt";
import { LogFactory } from "@/core/logging/LogFactory";
import { GUEST_ID, User } from "@/core/session/User";
import { LogTag } from "@/core/shared/LogTag";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { DatabaseDownloader } from "@/database/file/DatabaseDownloader";
import type { Language } from "@/i18n/Language";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { showTextsIn } from "@/i18n/showTextsIn";
import { Translation } from "@/i18n/Translation";
import { timers } from "@/platform/timers";
import { replaceUnsentLevel } from "@/preferences/unsentSettings";
import { EventSenderFactory } from "@/sync/events/EventSenderFactory";
import { betweenTransactions, inTransaction } from "@/sync/inTransaction";
import { UserSaver } from "@/sync/userData/UserSaver";

/** Whole percentages. */
type OnProgress = (percentage: number) => void;

const TAGS = [LogTag.DATABASE, LogTag.LANGUAGE];
const EVENT_DELAY = 1000;

/** Says what failed, and hands the failure on. */
async function named<Result>(name: string, step: () => Promise<Result>): Promise<Result> {
  try {
    return await step();
  } catch (error) {
    LogFactory.getOuter().error(`${name}: ${new ErrorManager(error).getMessage()}`, TAGS);
    throw error;
  }
}

/** The step that sign-up, sign-in, sign-out and a change of language share: texts, file and pair. */
export class ChooseLanguageManager {
  constructor(private readonly language: Language) {}

  /** The sign-up will name this pair to the server. */
  prepareForAuth(): this {
    AuthManager.getInstance().setLanguage(this.language.code);
    return this;
  }

  trackEvents(): this {
    const { name } = this.language;
    const collector = EventSenderFactory.getEventsCollector();
    inBackground(collector.addTraits({ "Primary Language": name }), TAGS);
    timers.after(EVENT_DELAY, () =>
      inBackground(collector.sendEvent("Language Selected", { language_selected: name }), TAGS),
    );
    return this;
  }

  setSystemLanguage(onProgress?: OnProgress): Promise<void> {
    return named("Error in setSystemLanguage", async () => {
      const downloader = DatabaseDownloader.getInstance();
      if (downloader.isDownloading()) await downloader.waitForDownload();
      await this.switchTexts(() =>
        downloader.download(this.language.code, { progressCallback: onProgress }),
      );
      LanguageFactory.chosenLanguageName = this.language.title;
      if (LanguageFactory.getCurrent().code !== this.language.code) await this.makeCurrent();
    });
  }

  /**
   * Each language pair has a database of its own, and the learner a row and a level in each. The level
   * of the last language is only a guess for one that is new here; name and address are the same.
   */
  applyCurrentUser(chosenLevel?: number): Promise<void> {
    return named("Error applying current user", async () => {
      const { id, email, name, role, level: lastLevel } = User.getCurrent();
      // Signed out meanwhile, as below: the guest has no rows.
      if (id === GUEST_ID) return;
      const row = await new UserFetcher().loadUser(id);
      if (User.getCurrent().id !== id) return;
      if (chosenLevel) replaceUnsentLevel(chosenLevel);
      const level = chosenLevel ?? row?.level ?? lastLevel;
      await inTransaction(({ inserter }) =>
        new UserSaver(inserter).addNew(id, email, name, role.roleCode, level),
      );
      if (User.getCurrent().id === id) User.setLevel(level);
    });
  }

  static resetLanguage(onProgress?: OnProgress): Promise<void> {
    return new ChooseLanguageManager(LanguageFactory.getDefault()).setSystemLanguage(onProgress);
  }

  /**
   * A code that no pair has leads to the default pair. The level is one that was just chosen for it. After a
   * failure the last language is in force again: in a file without the learner's row all that they do is lost.
   */
  static safeChangeLanguage(code: string, level?: number, onProgress?: OnProgress): Promise<void> {
    return named("Error in safeChangeLanguage", async () => {
      const last = LanguageFactory.getCurrent();
      const language = LanguageFactory.getByCode(code) ?? LanguageFactory.getDefault();
      await betweenTransactions(() => DatabaseFactory.forceCloseDatabase());
      const manager = new ChooseLanguageManager(language);
      try {
        await manager.setSystemLanguage(onProgress);
        await manager.trackEvents().applyCurrentUser(level);
      } catch (error) {
        if (LanguageFactory.getCurrent().code !== last.code)
          await attempt("Going back", () => new ChooseLanguageManager(last).setSystemLanguage());
        throw error;
      }
    });
  }

  /** The learner reads the new language while its file comes, and the old texts again if it doesn't. */
  private async switchTexts(download: () => Promise<void>): Promise<void> {
    const { strings } = Translation.getCurrent();
    // Both begin at once: who comes next has to find the downloader busy.
    const [file] = await Promise.allSettled([
      download(),
      attempt("Loading the texts", () => showTextsIn(this.language)),
    ]);
    if (file.status === "fulfilled") return;
    // After a sign-out without a network, these aren't the texts of the current pair.
    Translation.getCurrent().strings = strings;
    throw file.reason;
  }

  private async makeCurrent(): Promise<void> {
    const { code } = this.language;
    await betweenTransactions(async () => {
      LanguageFactory.setCurrent(this.language);
      await named(`Error setting database for language ${code}`, () =>
        DatabaseFactory.setCurrentDatabaseForLanguageCode(code),
      );
    });
  }
}
