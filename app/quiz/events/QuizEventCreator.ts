/*
 * Turns words and sentences into new, unanswered quiz events. The kind of record decides whether
 * `definition` or `caption` is set and how the answer is built, while the round decides the kind
 * of question. Events for game items take the same path and then keep a reference to their item.
 */
import { QUIZ_CONSTANTS } from "@/core/shared/QUIZ_CONSTANTS";
import type { CaptionType } from "@/database/captions/CaptionType";
import type { DefinitionType } from "@/database/definitions/DefinitionType";
import { LingualTypeGuards } from "@/database/entities/LingualTypeGuards";
import { TitlePreparator } from "@/database/words/TitlePreparator";
import { QuizAnswerType } from "./QuizAnswerType";
import { QuizEventRoundType } from "./QuizEventRoundType";
import { QuizEventSection } from "./QuizEventSection";
import { QuizEventStatus } from "./QuizEventStatus";
import type { QuizEventType } from "./QuizEventType";
import type { QuizGameItemType } from "./QuizGameItemType";

const { SELECT, COMPOSE, WRITE, SPEECH, CARD } = QuizEventRoundType;

/**
 * Rounds that aren't listed become cards. If the speech round had a number from 1 to 6, the later
 * entry would win.
 */
const TYPES: Readonly<Record<number, QuizEventRoundType>> = {
  [QUIZ_CONSTANTS.SPEECH_ROUND_NUMBER]: SPEECH,
  1: SELECT,
  2: COMPOSE,
  3: WRITE,
  4: SELECT,
  5: COMPOSE,
  6: WRITE,
};

export class QuizEventCreator {
  static createWithData(
    record: DefinitionType | CaptionType,
    round: number,
    section = QuizEventSection.UNKNOWN,
  ): QuizEventType {
    const titles = new TitlePreparator();
    const isCaption = LingualTypeGuards.isCaptionType(record);
    return {
      ...(isCaption
        ? { caption: record, answer: titles.getGluedSentence(record) }
        : { definition: record, answer: titles.getDefinitionTitle(record, round) }),
      answerResult: QuizAnswerType.NONE,
      round,
      status: QuizEventStatus.NEW,
      section,
      sentences: [],
      type: QuizEventCreator.getGameRoundType(round, isCaption),
    };
  }

  static createWithGameItems(
    items: readonly QuizGameItemType[],
    section: QuizEventSection,
  ): QuizEventType[] {
    // The round is copied into the event, so changing `item.round` later doesn't change an
    // existing event or its type.
    return items.map((item) => ({
      ...QuizEventCreator.createWithData(item.item, item.round, section),
      item,
    }));
  }

  /**
   * Returns the kind of question for a round. Sentences have no card, so they start with `SELECT`.
   */
  static getGameRoundType(round: number, isCaption = false): QuizEventRoundType {
    // Has to come before the lookup, which knows nothing about captions. Any other unlisted round
    // gives `CARD` for sentences too.
    if (isCaption && round === QUIZ_CONSTANTS.CARD_ROUND_NUMBER) return SELECT;
    return TYPES[round] ?? CARD;
  }
}
