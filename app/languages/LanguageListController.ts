import { orTellLearner } from "@/api/inBackground";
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

/** The languages of a learner: which there are, and how to change to one, add one or set its level. */
export class LanguageListController {
  private readonly languageManager = new LanguageManagerFactory().getManager();

  constructor(private readonly navigator: Pick<AppNavigator, "showLoader" | "hideLoader">) {}

  /** Usually since the start of the application. */
  isLoaded(): boolean {
    return Boolean(this.languageManager.getUserLanguages()?.length);
  }

  async prepare(): Promise<void> {
    if (!this.isLoaded()) await this.languageManager.loadUserLanguages();
  }

  /** The language in use comes first. */
  getUserLanguagesListData(): UserLanguageRow[] {
    const { active, code, title } = LanguageFactory.getCurrent();
    const { level } = CurrentUserStore.getState();
    const others = this.languageManager.getUserLanguages() ?? [];
    return [
      { activeCode: active, code, isCurrent: true, level, title },
      ...others.filter((language) => language.code !== code),
    ];
  }

  /** The learner's own languages come last: their level can be changed here, too. */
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

  /** Any other language than the one in use is added, if need be, and changed to. */
  async setLevel(code: string, level: number): Promise<void> {
    if (code === LanguageFactory.getCurrent().code) {
      // The page behind follows at once; the server may take its time.
      User.setLevel(level);
      await orTellLearner(new UserAccountUpdater().updateLevel(level), TAGS);
      return;
    }
    await withLoader(this.navigator, async () => {
      const isAdded = await this.languageManager.addUserLanguage(code, level);
      if (isAdded) await this.switchTo(code, level);
    });
    // The server may have it as the language in use now, and would bring it back at the next exchange.
    const { code: inForce } = LanguageFactory.getCurrent();
    if (inForce !== code) await this.languageManager.setUserLanguage(inForce);
  }

  private switchTo(code: string, level?: number): Promise<void> {
    return orTellLearner(this.languageManager.changeLanguage(code, { level }), TAGS);
  }
}
