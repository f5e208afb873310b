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

/** For the page that adds up the learner's day. */
export interface QuizStatisticResultsType {
  countCorrect: number;
  /** What was skipped doesn't count. */
  countTotal: number;
}

const { HIGH, GOOD, MODERATE, NEED_IMPROVEMENT, NONE } = QuizStatisticResultsAccuracyGrade;

/** From which share of right answers on. */
const GRADES = [
  [0.9, HIGH],
  [0.7, GOOD],
  [0.5, MODERATE],
] as const;

const countDifferent = (ids: readonly (number | undefined)[]): number =>
  new Set(ids.filter((id) => id !== undefined)).size;

/** What a finished quiz has brought. */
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

  /** Words and sentences. */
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
