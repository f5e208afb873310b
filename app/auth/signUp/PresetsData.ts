/** What the sign-up pages have asked so far. */
export interface PresetsData {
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
