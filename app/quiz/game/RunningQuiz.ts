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
  /**
   * Resolves once all sentences have loaded, or the quiz continues without them. Some questions may
   * be shown earlier.
   */
  allSentencesCame(): Promise<void>;
  /** In percent. */
  getProgress(): number;
  /** Adds the word of a card to the learner's vocabulary, in the background. */
  keepWord(definitionId: number): void;
  /**
   * Applies an answer. Call `next` to go to the next question. Questions with typed answers call
   * this twice: for the feedback when an answer is checked, and to save the result when the learner
   * continues. If the learner quits in between, the result is saved anyway.
   */
  answer(isCorrect: boolean, options?: QuizAnswerOptions): Promise<void>;
  /** Called if the learner doesn't know the answer. Also goes to the next question. */
  skip(): Promise<void>;
  /** Called if the learner already knows the word or sentence. Also goes to the next question. */
  alreadyKnown(): Promise<void>;
  /**
   * Removes all further speaking questions, and turns them off for an hour. Doesn't go to the next
   * question.
   */
  skipSpeakingQuestion(): Promise<void>;
  next(): void;
  finish(): void;
}
