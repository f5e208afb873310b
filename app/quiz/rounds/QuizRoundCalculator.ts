import { ErrorManager } from "@/api/ErrorManager";
import { ArrayHelper } from "@/core/helpers/ArrayHelper";
import type { FluencyType } from "@/core/shared/FluencyType";
import { QUIZ_CONSTANTS } from "@/core/shared/QUIZ_CONSTANTS";
import type { ApiFluencyType } from "@/database/fluency/ApiFluencyType";
import type { QuizSettingsData, TypingQuestions } from "@/preferences/QuizSettings";
import { QuizEventCreator } from "../events/QuizEventCreator";
import { QuizEventRoundType } from "../events/QuizEventRoundType";
import { QuizEventSection } from "../events/QuizEventSection";

const { CARD_ROUND_NUMBER, SPEECH_ROUND_NUMBER, GAME_LEVEL_ROUNDS_COUNT } = QUIZ_CONSTANTS;
const LAST_ROUND = 2 * GAME_LEVEL_ROUNDS_COUNT;

/** Progress on a word or sentence, as stored on the device or as sent to the server. */
export type AnsweredItem = FluencyType | ApiFluencyType;

const LEARNING: readonly QuizEventSection[] = [
  QuizEventSection.NEW,
  QuizEventSection.NOT_UNDERSTOOD,
];
const REVIEW: readonly QuizEventSection[] = [
  QuizEventSection.READY_FOR_REVIEW,
  QuizEventSection.UNDERSTOOD,
];

/**
 * Calculates which round a word or sentence has reached. "L1" stands for answers about the
 * transcription, "L2" for those about the written form.
 */
export class QuizRoundCalculator {
  private reviewRounds: number[] = [];
  readonly isWithTranscription: boolean;
  readonly isWithWrittenForm: boolean;

  constructor(private readonly settings: QuizSettingsData) {
    this.isWithTranscription = settings.usePinyinQuestions ?? false;
    this.isWithWrittenForm = settings.useDefaultQuestions ?? true;
  }

  /** Returns the next round after these numbers of right answers. */
  getRoundValue(l1Correct: number, l2Correct: number): number {
    const afterL1 = Math.min(l1Correct + 1, GAME_LEVEL_ROUNDS_COUNT);
    const afterL2 = Math.min(l2Correct + 1 + GAME_LEVEL_ROUNDS_COUNT, LAST_ROUND);
    if (this.isWithTranscription && this.isWithWrittenForm)
      return l1Correct < GAME_LEVEL_ROUNDS_COUNT ? afterL1 : afterL2;
    if (this.isWithTranscription) return afterL1;
    if (this.isWithWrittenForm) return afterL2;
    new ErrorManager("Both pinyin and hanzi are disabled. Set Hanzi as enabled").log();
    return CARD_ROUND_NUMBER;
  }

  getFirstRound(): number {
    return this.getRoundValue(0, 0);
  }

  isNew(item?: AnsweredItem): boolean {
    if (!item) return true;
    return this.isEachCount(item, (count) => count === 0);
  }

  isUnderstood(item?: AnsweredItem): boolean {
    if (!item) return false;
    if (this.getIsAlreadyKnown(item)) return true;
    return this.isEachCount(item, (count) => count >= GAME_LEVEL_ROUNDS_COUNT);
  }

  /** Returns the same round, or another one if the learner has turned off its kind of question. */
  updateRound(round: number, section?: QuizEventSection): number {
    const { isTQ2, isTQ3 } = this.getTypeQuestionsSettings(section);
    const type = QuizEventCreator.getGameRoundType(round);
    if (type === QuizEventRoundType.COMPOSE && !isTQ2) {
      if (section && LEARNING.includes(section))
        return this.settings.areSpeakingQuestionsAllowed
          ? SPEECH_ROUND_NUMBER
          : this.getFirstRound();
      return isTQ3 ? round + 1 : round - 1;
    }
    if (type === QuizEventRoundType.WRITE && !isTQ3) return isTQ2 ? round - 1 : round - 2;
    return round;
  }

  /**
   * Returns a random round whose kind of question is turned on, for words and sentences that are
   * already understood.
   */
  getRandomRound(): number {
    if (!this.reviewRounds.length) this.reviewRounds = this.getReviewRounds();
    return ArrayHelper.getRandomElement(this.reviewRounds) ?? CARD_ROUND_NUMBER;
  }

  isNewRound(round: number): boolean {
    return round === 1 || round === 1 + GAME_LEVEL_ROUNDS_COUNT;
  }

  getIsAlreadyKnown(item: AnsweredItem): boolean {
    return "already_known" in item ? Boolean(item.already_known) : item.already_known_date !== null;
  }

  getCorrectCount(item: AnsweredItem, isTranscription: boolean): number {
    if ("l1_correct" in item) return isTranscription ? item.l1_correct : item.l2_correct;
    return isTranscription ? item.l1_correct_quiz : item.l2_correct_quiz;
  }

  getTypeQuestionsSettings(section?: QuizEventSection): { isTQ2: boolean; isTQ3: boolean } {
    const { typeQuestions } = this.settings;
    const switches = (given?: TypingQuestions) => ({
      isTQ2: given?.tq2 ?? false,
      isTQ3: given?.tq3 ?? false,
    });
    if (section && REVIEW.includes(section)) return switches(typeQuestions?.review);
    if (section && LEARNING.includes(section)) return switches(typeQuestions?.learn);
    return { isTQ2: true, isTQ3: true };
  }

  /**
   * Checks the numbers of right answers about the transcription and the written form. Ignores a
   * form that quizzes don't ask for, and returns false if they ask for neither.
   */
  private isEachCount(item: AnsweredItem, isFitting: (count: number) => boolean): boolean {
    const { isWithTranscription, isWithWrittenForm } = this;
    return (
      (isWithTranscription || isWithWrittenForm) &&
      (!isWithTranscription || isFitting(this.getCorrectCount(item, true))) &&
      (!isWithWrittenForm || isFitting(this.getCorrectCount(item, false)))
    );
  }

  private getReviewRounds(): number[] {
    const { isTQ2, isTQ3 } = this.getTypeQuestionsSettings(QuizEventSection.UNDERSTOOD);
    const levels = [
      ...(this.isWithTranscription ? [0] : []),
      ...(this.isWithWrittenForm ? [GAME_LEVEL_ROUNDS_COUNT] : []),
    ];
    return [
      ...(this.settings.areSpeakingQuestionsAllowed ? [SPEECH_ROUND_NUMBER] : []),
      ...levels.flatMap((level) => [
        level + 1,
        ...(isTQ2 ? [level + 2] : []),
        ...(isTQ3 ? [level + 3] : []),
      ]),
    ];
  }
}
