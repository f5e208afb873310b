/*
 * Decides which counter of a progress row an answer raises, and by how much. The round and the
 * settings select the level, the result selects correct or incorrect, and the section selects the
 * typing settings that determine the step. Nothing is stored here: the caller gets a row back and
 * has to save it.
 */
import type { FluencyType } from "@/core/shared/FluencyType";
import { QUIZ_CONSTANTS } from "@/core/shared/QUIZ_CONSTANTS";
import type { QuizSettingsData } from "@/preferences/QuizSettings";
import { QuizEventSection } from "../events/QuizEventSection";
import type { QuizEventType } from "../events/QuizEventType";
import { QuizRoundCalculator } from "../rounds/QuizRoundCalculator";

const { NEW, NOT_UNDERSTOOD, HIGH_LEVEL } = QuizEventSection;
const LEARNING: readonly QuizEventSection[] = [NEW, NOT_UNDERSTOOD, HIGH_LEVEL];

type AskedEvent = Pick<QuizEventType, "round" | "section">;

/** Counts answers about the transcription ("l1") and about the written form ("l2"). */
export class AnswerCounter {
  private readonly rounds: QuizRoundCalculator;

  constructor(private readonly settings: QuizSettingsData) {
    this.rounds = new QuizRoundCalculator(settings);
  }

  updateFluencyWithAnswer(row: FluencyType, event: AskedEvent, isCorrect: boolean): FluencyType {
    const level = this.getLevel(event.round);
    // If the settings ask for neither form, the row comes back unchanged. Otherwise the result is
    // a copy, and the given row isn't modified.
    if (!level) return row;
    const counter = `${level}_${isCorrect ? "correct" : "incorrect"}` as const;
    return { ...row, [counter]: row[counter] + this.getStep(event) };
  }

  private getLevel(round: number): "l1" | "l2" | undefined {
    const { isWithTranscription, isWithWrittenForm } = this.rounds;
    if (!isWithTranscription) return isWithWrittenForm ? "l2" : undefined;
    // With both forms, rounds up to the limit count as "l1", including negative ones such as -1
    // for speaking.
    return isWithWrittenForm && round > QUIZ_CONSTANTS.GAME_LEVEL_ROUNDS_COUNT ? "l2" : "l1";
  }

  /** If learners only choose answers, there are fewer questions, so each answer counts twice. */
  private getStep({ round, section }: AskedEvent): number {
    const { learn, review } = this.settings.typeQuestions ?? {};
    // Inserted questions aren't in `LEARNING`, so they follow the review settings.
    const typing = LEARNING.includes(section) ? learn : review;
    return this.rounds.isNewRound(round) && !typing?.tq2 && !typing?.tq3 ? 2 : 1;
  }
}
