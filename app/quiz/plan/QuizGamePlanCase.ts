import { ArrayHelper } from "@/core/helpers/ArrayHelper";
import { QUIZ_CONSTANTS } from "@/core/shared/QUIZ_CONSTANTS";
import { QuizEventSection } from "../events/QuizEventSection";
import type { QuizGameItemType } from "../events/QuizGameItemType";
import type { QuizRoundCalculator } from "../rounds/QuizRoundCalculator";
import { QUIZ_PLAN_CASE_PATTERNS, type QuizPlanPattern } from "./QUIZ_PLAN_CASE_PATTERNS";

const CARD = "C";
const NOTHING = ".";

/** Returns the letters in the order of the quiz, which is column by column, each with its row. */
function readByColumns(pattern: QuizPlanPattern): { row: number; letter: string }[] {
  return [...(pattern[0] ?? "")].flatMap((_letter, column) =>
    pattern
      .map((letters, row) => ({ row, letter: letters.charAt(column) }))
      .filter(({ letter }) => letter !== NOTHING),
  );
}

/** Arranges new words: each is first shown on a card, then asked, with other words in between. */
export class QuizGamePlanCase {
  private readonly isComposing: boolean;
  private readonly isWriting: boolean;

  constructor(private readonly rounds: QuizRoundCalculator) {
    const { isTQ2, isTQ3 } = rounds.getTypeQuestionsSettings(QuizEventSection.NEW);
    this.isComposing = isTQ2;
    this.isWriting = isTQ3;
  }

  /**
   * Returns the cards and questions in order. Each is a copy of its item, with the round to ask.
   */
  applyCases(items: readonly QuizGameItemType[]): QuizGameItemType[] {
    const questionsCount = 1 + Number(this.isComposing) + Number(this.isWriting);
    const patterns = QUIZ_PLAN_CASE_PATTERNS[questionsCount]?.[items.length] ?? [];
    const lastRounds = new Map<number, number>();
    return readByColumns(ArrayHelper.getRandomElement(patterns) ?? []).map(({ row, letter }) => {
      const item = items[row] as QuizGameItemType;
      if (letter === CARD) return { ...item, round: QUIZ_CONSTANTS.CARD_ROUND_NUMBER };
      const round = this.getRoundAfter(lastRounds.get(row));
      lastRounds.set(row, round);
      return { ...item, round };
    });
  }

  private getRoundAfter(round?: number): number {
    if (round === undefined) return this.rounds.getFirstRound();
    const isComposingLeftOut = this.rounds.isNewRound(round) && !this.isComposing;
    return round + (isComposingLeftOut ? 2 : 1);
  }
}
