/*
 * Puts a speaking question in front of each composing or typing question, whichever kind comes
 * first for a new word. The given events stay as they are, and without permission for speaking
 * questions the same array is returned.
 */
import { QUIZ_CONSTANTS } from "@/core/shared/QUIZ_CONSTANTS";
import type { QuizSettingsData } from "@/preferences/QuizSettings";
import { QuizEventRoundType } from "../events/QuizEventRoundType";
import type { QuizEventType } from "../events/QuizEventType";

const { COMPOSE, WRITE, SPEECH } = QuizEventRoundType;

/** Adds speaking questions: learners say an answer before they first put it together or type it. */
export class SpeakingQuestionBeforeAllQ23Inserter {
  constructor(private readonly settings: QuizSettingsData) {}

  updatePlanWithInsertions(events: QuizEventType[]): QuizEventType[] {
    const { areSpeakingQuestionsAllowed, typeQuestions } = this.settings;
    if (!areSpeakingQuestionsAllowed) return events;
    // With composing turned on, typing questions get no speaking question of their own.
    const firstTyped = typeQuestions?.learn.tq2 ? COMPOSE : WRITE;
    return events.flatMap((event) =>
      event.type === firstTyped ? [this.toSpeakingQuestion(event), event] : [event],
    );
  }

  private toSpeakingQuestion(event: QuizEventType): QuizEventType {
    // The copy keeps the word and section of the question it precedes.
    return { ...event, round: QUIZ_CONSTANTS.SPEECH_ROUND_NUMBER, type: SPEECH };
  }
}
