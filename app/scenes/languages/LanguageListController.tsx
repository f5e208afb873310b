/*
 * Drives the languages popover: it builds the element for each page and carries out what the
 * learner chooses there. The owner connects its state through the setters, then shows what getPage
 * returns for the page last dispatched. Handlers either dispatch another page, after remembering
 * the selected language, or close the popover and change the language or level. Failed language
 * switches and level updates are reported to the learner instead of being thrown.
 */
import type { ReactElement } from "react";
import { ErrorManager } from "@/api/ErrorManager";
import { UserAccountUpdater } from "@/auth/user/UserAccountUpdater";
import { User } from "@/core/session/User";
import { LogTag } from "@/core/shared/LogTag";
import type { Language } from "@/i18n/Language";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import type { LanguageManager } from "@/languages/LanguageManager";
import { LanguageListAvailableNew } from "./LanguageListAvailableNew";
import { LanguageListCurrent, type UserLanguageRow } from "./LanguageListCurrent";
import { LanguageListPage } from "./LanguageListPage";
import { LanguageSelect } from "./LanguageSelect";

const TAGS = [LogTag.LANGUAGE];
const VISIBLE_LANGUAGES = 7;

const doNothing = () => {};

/**
 * Resolves even if the work fails, after logging and showing the error, so the steps after an
 * awaited call still run. Callers can't tell from the result whether the work succeeded.
 */
async function orTellLearner(work: () => Promise<void>): Promise<void> {
  try {
    await work();
  } catch (error) {
    new ErrorManager(error).log(TAGS).showServerErrorMessage();
  }
}

/** The pages of the languages popover and all that they do. */
export class LanguageListController {
  /**
   * The four callbacks start as doNothing, so the methods can be called before the owner has
   * connected anything.
   */
  private dispatcher: (page: LanguageListPage) => void = doNothing;
  private loadingDispatcher: (isLoading: boolean) => void = doNothing;
  private onClose: () => void = doNothing;
  private onToggleLoader: (isShown: boolean) => void = doNothing;

  /**
   * Passed from a press on one page to the level page that follows. If it is undefined,
   * getLevelPage returns no element.
   */
  private selectedLanguage: Language | undefined;
  private selectedDifficultyLevel: number | undefined;

  /**
   * The language and level are fixed for the life of the instance. After a change, an owner needs
   * a new controller to see the new values in the lists.
   */
  constructor(
    private readonly currentLanguage: Language,
    private readonly currentDifficultyLevel: number,
    private readonly languageManager: LanguageManager,
  ) {}

  /**
   * Returns the controller, like the other setters, so that the calls can be chained.
   */
  setDispatcher(dispatcher: (page: LanguageListPage) => void): this {
    this.dispatcher = dispatcher;
    return this;
  }

  setIsLoadingDispatch(dispatcher: (isLoading: boolean) => void): this {
    this.loadingDispatcher = dispatcher;
    return this;
  }

  setOnClose(onClose: () => void): this {
    this.onClose = onClose;
    return this;
  }

  setOnToggleLoader(onToggleLoader: (isShown: boolean) => void): this {
    this.onToggleLoader = onToggleLoader;
    return this;
  }

  /** Usually the start of the application has loaded the languages already. */
  async prepare(): Promise<void> {
    // An empty list counts as not loaded and is requested again.
    if (this.languageManager.getUserLanguages()?.length) return;
    this.loadingDispatcher(true);
    await this.languageManager.loadUserLanguages();
    this.loadingDispatcher(false);
  }

  getPage(page: LanguageListPage): ReactElement | undefined {
    switch (page) {
      case LanguageListPage.CURRENT:
        return (
          <LanguageListCurrent
            list={this.getUserLanguagesListData()}
            isShowButton={this.isNewLanguagesExist()}
            onAddPress={this.onShowLanguagesButtonPress}
            onItemPress={this.onLanguagePress}
            onItemLevelPress={this.onDifficultyLevelPressed}
          />
        );
      case LanguageListPage.AVAILABLE: {
        const list = this.getAvailableLanguagesList();
        return (
          <LanguageListAvailableNew
            listVisible={list.slice(0, VISIBLE_LANGUAGES)}
            listHidden={list.slice(VISIBLE_LANGUAGES)}
            onItemPress={this.onLanguageSelected}
          />
        );
      }
      // Both level pages use the same component. A newly picked language goes back to the
      // available list and has no level preselected, even if an earlier press has left one in
      // selectedDifficultyLevel; a language pressed for its level goes back to the root page.
      case LanguageListPage.SELECT:
        return this.getLevelPage(this.onShowLanguagesButtonPress);
      case LanguageListPage.SELECT_EXIST:
        return this.getLevelPage(this.onBackToRoot, this.selectedDifficultyLevel);
    }
  }

  /** The learner's own languages come last: their level can be changed here, too. */
  getAvailableLanguagesList(): Language[] {
    // For example, with de, en, es and fr on offer, en current and fr also held, the result is de,
    // es, en, fr. A held code that the factory doesn't know is replaced by the default language.
    const held = this.getUserLanguagesListData().map(({ code }) => code);
    return [
      ...LanguageFactory.getList().filter(({ code }) => !held.includes(code)),
      ...held.map((code) => LanguageFactory.getByCode(code) ?? LanguageFactory.getDefault()),
    ];
  }

  /**
   * The current language comes first and is built from the constructor's values, so it is there
   * even before the others are loaded. Its entry in the loaded list is filtered out, or it would
   * appear twice.
   */
  getUserLanguagesListData(): UserLanguageRow[] {
    const { active, code, title } = this.currentLanguage;
    const level = this.currentDifficultyLevel;
    const others = this.languageManager.getUserLanguages() ?? [];
    return [
      { activeCode: active, code, isCurrent: true, level, title },
      ...others.filter((language) => language.code !== code),
    ];
  }

  isNewLanguagesExist(): boolean {
    return this.getAvailableLanguagesList().length > 0;
  }

  /**
   * Confirms the level page for new and held languages alike. For the current language only the
   * level changes; any other language is added with the level and also becomes the one in use,
   * even if the learner only meant to change its level. The handlers are arrow functions in fields
   * because they are passed on as props, where a plain method would lose its "this".
   */
  readonly onAddLanguageButtonPress = async (code: string, level: number): Promise<void> => {
    this.onClose();
    if (code === this.currentLanguage.code) {
      // The page behind follows at once; the server may take its time.
      User.setLevel(level);
      // A failure here only shows a message; the level set locally on the line above isn't taken
      // back.
      await orTellLearner(() => new UserAccountUpdater().updateLevel(level));
      return;
    }
    // The popover is closed by now, so the loader is what shows that work is going on.
    this.onToggleLoader(true);
    await this.languageManager.addUserLanguage(code, level);
    await this.switchLanguage(code);
    // The server has it as the language in use now, and would bring it back at the next exchange.
    const { code: inForce } = LanguageFactory.getCurrent();
    // A failed switch doesn't throw, so it is noticed by comparing codes. If en is in use and the
    // switch to de fails, en is still in force and is set on the server again. After a successful
    // switch the codes match and nothing is sent.
    if (inForce !== code) await this.languageManager.setUserLanguage(inForce);
    this.onToggleLoader(false);
  };

  readonly onBackToRoot = (): void => this.dispatcher(LanguageListPage.CURRENT);

  readonly onChangeLanguage = async (code: string): Promise<void> => {
    // Choosing the current language does nothing and leaves the popover open.
    if (code === this.currentLanguage.code) return;
    this.onClose();
    this.onToggleLoader(true);
    await this.switchLanguage(code);
    this.onToggleLoader(false);
  };

  readonly onDifficultyLevelPressed = (code: string, level: number): void => {
    // Pages hand over only the code, so the full language is looked up here. Both fields must be
    // set before the dispatch, because getPage reads them when the new page is drawn.
    this.selectedLanguage = LanguageFactory.getByCode(code);
    this.selectedDifficultyLevel = level;
    this.dispatcher(LanguageListPage.SELECT_EXIST);
  };

  readonly onLanguageSelected = (language: Language): void => {
    this.selectedLanguage = language;
    this.dispatcher(LanguageListPage.SELECT);
  };

  readonly onShowLanguagesButtonPress = (): void => this.dispatcher(LanguageListPage.AVAILABLE);

  /**
   * A press on the current language can't switch to it, so it opens the level page instead.
   */
  private readonly onLanguagePress = (code: string, level: number): void => {
    if (code === this.currentLanguage.code) this.onDifficultyLevelPressed(code, level);
    else void this.onChangeLanguage(code);
  };

  private getLevelPage(onBack: () => void, selectedDifficulty?: number): ReactElement | undefined {
    return (
      this.selectedLanguage && (
        <LanguageSelect
          language={this.selectedLanguage}
          selectedDifficulty={selectedDifficulty}
          onBack={onBack}
          onAddPress={this.onAddLanguageButtonPress}
        />
      )
    );
  }

  /**
   * Used by both ways to switch, so that a failure is shown to the learner and the callers still
   * get to hide their loader.
   */
  private switchLanguage(code: string): Promise<void> {
    return orTellLearner(() => this.languageManager.changeLanguage(code));
  }
}
