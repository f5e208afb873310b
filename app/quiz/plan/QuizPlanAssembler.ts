import { ArrayHelper } from "@/core/helpers/ArrayHelper";
import { LingualTypeGuards } from "@/database/entities/LingualTypeGuards";
import type { QuizSettingsData } from "@/preferences/QuizSettings";
import { QuizEventCreator } from "../events/QuizEventCreator";
import { QuizEventSection } from "../events/QuizEventSection";
import type { QuizEventType } from "../events/QuizEventType";
import type { QuizGameItemType } from "../events/QuizGameItemType";
import { QuizRoundCalculator } from "../rounds/QuizRoundCalculator";
import { QuizGamePlanCase } from "./QuizGamePlanCase";
import { SpeakingQuestionBeforeAllQ23Inserter } from "./SpeakingQuestionBeforeAllQ23Inserter";

type Items = readonly QuizGameItemType[];

const isWord = ({ item }: QuizGameItemType) => !LingualTypeGuards.isCaptionType(item);

/**
 * Creates the questions of each section: a card and questions for each new word, one question for
 * any other word or sentence. Speaking questions may be added.
 */
export class QuizPlanAssembler {
  private readonly rounds: QuizRoundCalculator;
  private readonly inserter: SpeakingQuestionBeforeAllQ23Inserter;

  constructor(settings: QuizSettingsData) {
    this.rounds = new QuizRoundCalculator(settings);
    this.inserter = new SpeakingQuestionBeforeAllQ23Inserter(settings);
  }

  /** Leaves out new sentences if there are new words: `addCaptions` adds them during the quiz. */
  assembleNew(items: Items): QuizEventType[] {
    const words = items.filter(isWord);
    if (!words.length) return QuizEventCreator.createWithGameItems(items, QuizEventSection.NEW);
    return this.ask(new QuizGamePlanCase(this.rounds).applyCases(words), QuizEventSection.NEW);
  }

  assembleReadyForReview(items: Items): QuizEventType[] {
    const section = QuizEventSection.READY_FOR_REVIEW;
    return this.ask(this.fitRounds(ArrayHelper.shuffleArray(items), section), section);
  }

  assembleNotUnderstood(items: Items): QuizEventType[] {
    const section = QuizEventSection.NOT_UNDERSTOOD;
    return this.ask(this.fitRounds(items, section), section);
  }

  assembleUnderstood(items: Items): QuizEventType[] {
    const asked = items.map((item) => ({ ...item, round: this.rounds.getRandomRound() }));
    return this.ask(ArrayHelper.shuffleArray(asked), QuizEventSection.UNDERSTOOD);
  }

  private ask(items: Items, section: QuizEventSection): QuizEventType[] {
    return this.inserter.updatePlanWithInsertions(
      QuizEventCreator.createWithGameItems(items, section),
    );
  }

  /** Replaces the kinds of questions about words that the learner has turned off. */
  private fitRounds(items: Items, section: QuizEventSection): Items {
    return items.map((item) =>
      isWord(item) ? { ...item, round: this.rounds.updateRound(item.round, section) } : item,
    );
  }
}
