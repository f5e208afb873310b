import { DEFAULT_DAILY_GOAL, DEFAULT_LANGUAGE_LOCALE } from "@/core/shared/constants";
import type { Language } from "@/i18n/Language";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { DifficultyLevelManager } from "./DifficultyLevelManager";

/** The learner's answers on the sign-up pages so far. */
interface PresetsData {
  email?: string;
  /** Never written to disk, and deleted once the learner is signed in. */
  password?: string;
  /** Code of the language pair, such as "es-en". */
  languageCode?: string;
  level?: number;
  /** Points per day. */
  dailyGoal?: number;
  mReason?: string;
  mAge?: string;
  mSource?: string;
  dailyPracticeReminder?: string;
}

export interface SignupLanguages {
  /** Language pairs for English speakers. */
  main: Language[];
  /** All other pairs, grouped by the language that the learner speaks. */
  locales: { name: string; languages: Language[] }[];
}

export type SignupData = ReturnType<AuthManager["getSignupData"]>;

let instance: AuthManager | undefined;

/** Keeps the learner's answers during the sign-up. */
export class AuthManager {
  /**
   * Email of the account that this sign-up has created, so that a retry doesn't create it again.
   */
  createdAccount: string | undefined;
  /** Email of an account that may have been created: the server's response was lost. */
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

  /** Whether this sign-up has created the account, or may have created it. */
  isNewAccount(email: string): boolean {
    return email === this.createdAccount || email === this.unansweredAccount;
  }

  /** Stops treating the account as new. Called at sign-out and when a sign-up starts. */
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

  /** Called after the sign-in, because the password isn't needed any more. */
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

  /** `marketing` and `reminders` have the format that the server expects. */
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
