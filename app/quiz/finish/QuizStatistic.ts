import { QuizAnswerType } from "../events/QuizAnswerType";
import type { QuizEventType } from "../events/QuizEventType";

const { CORRECT, INCORRECT, ALREADY_KNOWN } = QuizAnswerType;

export enum QuizStatisticResultsAccuracyGrade {
  HIGH,
  GOOD,
  MODERATE,
  NEED_IMPROVEMENT,
  /** Nothing was answered. */
  NONE,
}

/** The results that are passed to the daily-goal page. */
export interface QuizStatisticResultsType {
  countCorrect: number;
  /** The number of right and wrong answers, without skipped questions. */
  countTotal: number;
}

const { HIGH, GOOD, MODERATE, NEED_IMPROVEMENT, NONE } = QuizStatisticResultsAccuracyGrade;

/** The lowest share of right answers for each grade. */
const GRADES = [
  [0.9, HIGH],
  [0.7, GOOD],
  [0.5, MODERATE],
] as const;

const countDifferent = (ids: readonly (number | undefined)[]): number =>
  new Set(ids.filter((id) => id !== undefined)).size;

/** Calculates the results of a finished quiz. */
export class QuizStatistic {
  readonly correct: number;
  readonly totalAnswers: number;
  readonly learnedWords: number;
  readonly learnedCaptions: number;

  constructor(plan: readonly QuizEventType[]) {
    const having = (...results: QuizAnswerType[]) =>
      plan.filter(({ answerResult }) => results.includes(answerResult));
    const mastered = having(CORRECT, ALREADY_KNOWN);
    this.correct = having(CORRECT).length;
    this.totalAnswers = having(CORRECT, INCORRECT).length;
    this.learnedWords = countDifferent(mastered.map(({ definition }) => definition?.id));
    this.learnedCaptions = countDifferent(mastered.map(({ caption }) => caption?.id));
  }

  /** The number of learned words and sentences. */
  get totalItems(): number {
    return this.learnedWords + this.learnedCaptions;
  }

  getResults(): QuizStatisticResultsType {
    return { countCorrect: this.correct, countTotal: this.totalAnswers };
  }

  getAccuracyGrade(): QuizStatisticResultsAccuracyGrade {
    if (this.totalAnswers === 0) return NONE;
    const share = this.correct / this.totalAnswers;
    return GRADES.find(([least]) => share >= least)?.[1] ?? NEED_IMPROVEMENT;
  }
}
