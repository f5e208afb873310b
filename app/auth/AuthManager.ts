import { DifficultyLevelManager } from "./DifficultyLevelManager";
import type { PresetsData } from "./signUp/PresetsData";
import {
  type SignupLanguages,
  SignupLanguagesListPreparator,
} from "./signUp/SignupLanguagesListPreparator";

const USUAL_DAILY_GOAL = 100;

let instance: AuthManager | undefined;

/** Keeps the answers of the sign-up pages until the account exists. */
export class AuthManager {
  isAppleIdAuthAllowed = false;
  private presets: PresetsData = {};
  private readonly languages = new SignupLanguagesListPreparator().prepare();

  static getInstance(): AuthManager {
    instance ??= new AuthManager();
    return instance;
  }

  clearPresetsData(): void {
    this.presets = {};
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
      daily_goal: dailyGoal ?? USUAL_DAILY_GOAL,
      language_level: level ?? DifficultyLevelManager.getDefaultLevel(),
    };
  }

  loadLanguages(): SignupLanguages {
    return this.languages;
  }
}
