import { User } from "@/core/session/User";
import type { QuizSettings, TypingQuestions } from "./QuizSettings";

const typing = (tq2: boolean, tq3: boolean): TypingQuestions => ({ tq2, tq3 });
const BEGINNER = { learn: typing(true, false), review: typing(false, false) };
const INTERMEDIATE = { learn: typing(true, true), review: typing(false, false) };
const ADVANCED = { learn: typing(true, true), review: typing(true, false) };
const NONE = { learn: typing(false, false), review: typing(false, false) };

const BY_LEVEL = [NONE, BEGINNER, BEGINNER, INTERMEDIATE, INTERMEDIATE, ADVANCED, ADVANCED];

/** Sets the defaults for typed answers: the higher the level, the more questions ask for them. */
export class TypingQuestionsSettingsManager {
  constructor(private readonly quizSettings: QuizSettings) {}

  /** Sets the defaults once. After that, only the learner changes them. */
  updateSettings(): void {
    if (!this.quizSettings.getSettings().typeQuestions)
      this.setDefaultTypingQuestionsSettingForNewUser(User.getCurrent().level);
  }

  setDefaultTypingQuestionsSettingForNewUser(level: number): void {
    this.quizSettings.setSettings({ typeQuestions: BY_LEVEL[level] ?? NONE });
  }
}
