import { alertOnError } from "@/api/inBackground";
import { UserAccountUpdater } from "@/auth/user/UserAccountUpdater";
import type { AppNavigator } from "@/core/navigator/AppNavigator";
import { withLoader } from "@/core/navigator/withLoader";
import { User } from "@/core/session/User";
import { LogTag } from "@/core/shared/LogTag";
import { CurrentUserStore } from "@/core/stores/CurrentUserStore";
import type { Language } from "@/i18n/Language";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { LanguageManagerFactory } from "./LanguageManagerFactory";
import type { UserLanguageType } from "./UserLanguageType";

export interface UserLanguageRow extends UserLanguageType {
  isCurrent?: boolean;
}

const TAGS = [LogTag.LANGUAGE];

/** Lists the learner's languages, adds languages, switches between them and sets their levels. */
export class LanguageListController {
  private readonly languageManager = new LanguageManagerFactory().getManager();

  constructor(private readonly navigator: Pick<AppNavigator, "showLoader" | "hideLoader">) {}

  /** Usually true, because the list is loaded when the app starts. */
  isLoaded(): boolean {
    return Boolean(this.languageManager.getUserLanguages()?.length);
  }

  async prepare(): Promise<void> {
    if (!this.isLoaded()) await this.languageManager.loadUserLanguages();
  }

  /** The current language comes first. */
  getUserLanguagesListData(): UserLanguageRow[] {
    const { active, code, title } = LanguageFactory.getCurrent();
    const { level } = CurrentUserStore.getState();
    const others = this.languageManager.getUserLanguages() ?? [];
    return [
      { activeCode: active, code, isCurrent: true, level, title },
      ...others.filter((language) => language.code !== code),
    ];
  }

  /**
   * Returns all languages. Those that the learner has already added come last: their level can be
   * changed.
   */
  getAvailableLanguagesList(): Language[] {
    const held = this.getUserLanguagesListData().map(({ code }) => code);
    return [
      ...LanguageFactory.getList().filter(({ code }) => !held.includes(code)),
      ...held.map((code) => LanguageFactory.getByCode(code) ?? LanguageFactory.getDefault()),
    ];
  }

  async changeLanguage(code: string): Promise<void> {
    if (code === LanguageFactory.getCurrent().code) return;
    await withLoader(this.navigator, () => this.switchTo(code));
  }

  /** Sets the level in a language. Adds the language if necessary, and switches to it. */
  async setLevel(code: string, level: number): Promise<void> {
    if (code === LanguageFactory.getCurrent().code) {
      // Update the previous page immediately, without waiting for the server.
      User.setLevel(level);
      await alertOnError(new UserAccountUpdater().updateLevel(level), TAGS);
      return;
    }
    await withLoader(this.navigator, async () => {
      const isAdded = await this.languageManager.addUserLanguage(code, level);
      if (isAdded) await this.switchTo(code, level);
    });
    // If the switch failed, send the current language again: the server may have changed to the new
    // one, and the next sync would switch to it.
    const { code: inForce } = LanguageFactory.getCurrent();
    if (inForce !== code) await this.languageManager.setUserLanguage(inForce);
  }

  private switchTo(code: string, level?: number): Promise<void> {
    return alertOnError(this.languageManager.changeLanguage(code, { level }), TAGS);
  }
}
