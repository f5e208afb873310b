import type { QuizEventType } from "../events/QuizEventType";

export interface QuizAnswerOptions {
  /** Sound and vibration; given unless false. */
  feedback?: boolean;
  /** Points, repetition, and what the rest of the quiz makes of the answer; done unless false. */
  saveResults?: boolean;
}

/** The quiz as its questions see it. */
export interface RunningQuiz {
  getCurrentEvent(): QuizEventType | undefined;
  getPlan(): readonly QuizEventType[];
  /** Sentences may come when a question is on the screen already. */
  allSentencesCame(): Promise<void>;
  /** In percent. */
  getProgress(): number;
  /**
   * Stays at the question: `next` goes on. A typed answer is given twice: first for the feedback
   * alone, when the learner goes on for the results alone. Who quits in between loses nothing.
   */
  answer(isCorrect: boolean, options?: QuizAnswerOptions): Promise<void>;
  /** These two go on by themselves. */
  skip(): Promise<void>;
  alreadyKnown(): Promise<void>;
  /** The learner can't speak now: no more speaking questions. Stays at this one. */
  skipSpeakingQuestion(): Promise<void>;
  next(): void;
  finish(): void;
}
