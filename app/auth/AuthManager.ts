import { DEFAULT_DAILY_GOAL, DEFAULT_LANGUAGE_LOCALE } from "@/core/shared/constants";
import type { Language } from "@/i18n/Language";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { DifficultyLevelManager } from "./DifficultyLevelManager";

/** What the sign-up pages have asked so far. */
interface PresetsData {
  email?: string;
  /** In memory only, and no longer than until the account is signed in. */
  password?: string;
  /** Of the language pair, as "es-en". */
  languageCode?: string;
  level?: number;
  /** In points. */
  dailyGoal?: number;
  mReason?: string;
  mAge?: string;
  mSource?: string;
  dailyPracticeReminder?: string;
}

export interface SignupLanguages {
  /** For those who speak English. */
  main: Language[];
  /** For everybody else, by the language that they speak. */
  locales: { name: string; languages: Language[] }[];
}

export type SignupData = ReturnType<AuthManager["getSignupData"]>;

let instance: AuthManager | undefined;

/** Keeps the answers of the sign-up pages until the account exists. */
export class AuthManager {
  /** Email of the account that this sign-up has made: a second try must not make it again. */
  createdAccount: string | undefined;
  /** Email of one that it may have made: the answer was lost. */
  unansweredAccount: string | undefined;
  private presets: PresetsData = {};

  static getInstance(): AuthManager {
    instance ??= new AuthManager();
    return instance;
  }

  clearPresetsData(): void {
    this.presets = {};
    this.forgetAccount();
  }

  /** Whether this sign-up has created the account, as far as the app can tell. */
  isNewAccount(email: string): boolean {
    return email === this.createdAccount || email === this.unansweredAccount;
  }

  /** After a sign-out, the account is no longer treated as new. */
  forgetAccount(): void {
    this.createdAccount = undefined;
    this.unansweredAccount = undefined;
  }

  setEmail(email: string): void {
    this.presets.email = email;
  }

  setPassword(password: string): void {
    this.presets.password = password;
  }

  /** Nothing needs it once the account is signed in. */
  forgetPassword(): void {
    delete this.presets.password;
  }

  setLanguage(code: string): void {
    this.presets.languageCode = code;
  }

  setLevel(level: number): void {
    this.presets.level = level;
  }

  setDailyGoal(points: number): void {
    this.presets.dailyGoal = points;
  }

  setMarketingReason(id: string): void {
    this.presets.mReason = id;
  }

  setMarketingAge(id: string): void {
    this.presets.mAge = id;
  }

  setMarketingSource(id: string): void {
    this.presets.mSource = id;
  }

  setDailyPracticeReminder(time: string): void {
    this.presets.dailyPracticeReminder = time;
  }

  getLevel(): number | undefined {
    return this.presets.level;
  }

  /** In the words of the server. */
  getSignupData() {
    const { email, password, languageCode, level, dailyGoal, ...answers } = this.presets;
    return {
      email,
      password,
      language: languageCode,
      level,
      dailygoal: dailyGoal,
      marketing: {
        how_old: answers.mAge,
        how_did_you_hear: answers.mSource,
        why_learning_language: answers.mReason,
      },
      reminders: { daily_practice: answers.dailyPracticeReminder },
    };
  }

  getBaseSignupData() {
    const { dailyGoal, level } = this.presets;
    return {
      daily_goal: dailyGoal ?? DEFAULT_DAILY_GOAL,
      language_level: level ?? DifficultyLevelManager.getDefaultLevel(),
    };
  }

  loadLanguages(): SignupLanguages {
    const isForEnglish = ({ locale }: Language) => locale === DEFAULT_LANGUAGE_LOCALE;
    const list = LanguageFactory.getList();
    const others = list.filter((language) => !isForEnglish(language));
    return {
      main: list.filter(isForEnglish),
      locales: [...new Set(others.map(({ localeName }) => localeName))].map((name) => ({
        name,
        languages: others.filter(({ localeName }) => localeName === name),
      })),
    };
  }
}
