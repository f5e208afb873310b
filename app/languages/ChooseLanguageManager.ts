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

/** Gets the download progress in whole percent. */
type OnProgress = (percentage: number) => void;

const TAGS = [LogTag.DATABASE, LogTag.LANGUAGE];
const EVENT_DELAY = 1000;

/** Logs which step failed, and throws the error again. */
async function named<Result>(name: string, step: () => Promise<Result>): Promise<Result> {
  try {
    return await step();
  } catch (error) {
    LogFactory.getOuter().error(`${name}: ${new ErrorManager(error).getMessage()}`, TAGS);
    throw error;
  }
}

/** Loads the texts and the database of a language pair and makes it the current one. */
export class ChooseLanguageManager {
  constructor(private readonly language: Language) {}

  /** Remembers the pair, so that the sign-up sends it to the server. */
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
   * Adds the learner to the new pair's database: each pair has its own, with its own level. If the
   * pair is new on this device, the level of the last language is used until the server sends the
   * right one.
   */
  applyCurrentUser(chosenLevel?: number): Promise<void> {
    return named("Error applying current user", async () => {
      const { id, email, name, role, level: lastLevel } = User.getCurrent();
      // The learner may have signed out meanwhile (checked again below), and guests have no rows.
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
   * Changes to the pair with this code, or to the default pair if the code is unknown. `level` is
   * only given if the learner has just chosen it. If this fails, the previous pair is restored,
   * because the new database may lack the learner's row, and then nothing they do would be kept.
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

  /** Shows texts in the new language during the download. If it fails, restores the old texts. */
  private async switchTexts(download: () => Promise<void>): Promise<void> {
    const { strings } = Translation.getCurrent();
    // Start the download immediately, so that the next caller sees that the downloader is busy.
    const [file] = await Promise.allSettled([
      download(),
      attempt("Loading the texts", () => showTextsIn(this.language)),
    ]);
    if (file.status === "fulfilled") return;
    // Restore the previous texts instead of loading those of the current pair: after an offline
    // sign-out, that is still the last learner's pair.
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
