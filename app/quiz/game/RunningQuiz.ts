import type { QuizEventType } from "../events/QuizEventType";

export interface QuizAnswerOptions {
  /** Whether to play a sound and vibrate. True by default. */
  feedback?: boolean;
  /**
   * Whether the answer earns points, schedules a review and changes the rest of the quiz. True by
   * default.
   */
  saveResults?: boolean;
}

/** The part of `QuizGame` that questions use. */
export interface RunningQuiz {
  getCurrentEvent(): QuizEventType | undefined;
  getPlan(): readonly QuizEventType[];
  /** Resolves once all sentences have loaded. Some questions may be shown before that. */
  allSentencesCame(): Promise<void>;
  /** In percent. */
  getProgress(): number;
  /**
   * Doesn't go to the next question; call `next` for that. Typed answers call this twice: for the
   * feedback when they are checked, and to save the result when the learner continues. If the
   * learner quits in between, the result is saved anyway.
   */
  answer(isCorrect: boolean, options?: QuizAnswerOptions): Promise<void>;
  /** Also goes to the next question, like `alreadyKnown`. */
  skip(): Promise<void>;
  alreadyKnown(): Promise<void>;
  /**
   * Removes all further speaking questions, and turns them off for an hour. Doesn't go to the next
   * question.
   */
  skipSpeakingQuestion(): Promise<void>;
  next(): void;
  finish(): void;
}
