/*
 * Defines what happens after an answer, as a list of actions that each name the answer results
 * they apply to. Feedback actions play a sound or vibrate, and the others change the plan, award
 * points or save progress. `UserActionReceiver` filters the lists by result and runs the actions
 * in order, passing the plan returned by one to the next. Background actions don't receive the
 * plan and can't change it.
 */
import { HapticAction } from "@/core/haptics/HapticAction";
import { HapticType } from "@/core/haptics/HapticType";
import type { Entity } from "@/database/entities/Entity";
import { EarnPointsManager } from "@/learning/dailyGoal/EarnPointsManager";
import { Melody } from "@/player/speech/Melody";
import type { QuizSettingsData } from "@/preferences/QuizSettings";
import type { SRSSettingsData } from "@/preferences/SRSSettingsManager";
import { QuizAnswerType } from "../events/QuizAnswerType";
import type { QuizEventType } from "../events/QuizEventType";
import { AnswerSaver } from "./AnswerSaver";
import { addCaptions } from "./addCaptions";
import { addCorrection, dropSameItem, easeNewWord } from "./planChanges";

const { CORRECT, INCORRECT, DONT_KNOWN, ALREADY_KNOWN } = QuizAnswerType;

type Plan = readonly QuizEventType[];

/** One effect of an answer. */
export type QuizAnswerAction = {
  name: string;
  /** The answers that have this effect. */
  results: readonly QuizAnswerType[];
} & (
  | {
      /** The quiz continues without waiting for this action. */
      backgroundAction: true;
      /**
       * A returned promise is tracked until it settles, and its errors are logged. Work that
       * nothing should wait for must not be returned.
       */
      onAnswer(event: QuizEventType): void | Promise<void>;
    }
  | {
      /**
       * The quiz waits for this result before the next action runs, so slow work here delays the
       * next question.
       */
      backgroundAction?: false;
      /** Returns the new plan, or undefined if it doesn't change. */
      onAnswer(event: QuizEventType, plan: Plan): Plan | undefined | Promise<Plan | undefined>;
    }
);

/** Lists the effects of answers, in the order in which they are applied. */
export class QuizAnswerActionsFactory {
  private readonly saver: AnswerSaver;

  constructor(
    private readonly settings: QuizSettingsData,
    srsSettings: SRSSettingsData,
  ) {
    this.saver = new AnswerSaver(settings, srsSettings);
  }

  getFeedbackActions(): QuizAnswerAction[] {
    const melody = Melody.getInstance();
    return [
      {
        name: "soundAnswer",
        results: [CORRECT, INCORRECT],
        backgroundAction: true,
        // Doesn't return the promise, because `waitForSavedAnswers` would wait for a sound that may
        // never load.
        onAnswer: ({ answerResult }) =>
          void (answerResult === CORRECT
            ? melody.playCorrectAnswer()
            : melody.playIncorrectAnswer()),
      },
      {
        name: "vibrationAnswer",
        results: [CORRECT],
        backgroundAction: true,
        onAnswer: () => HapticAction.go(HapticType.LIGHT),
      },
    ];
  }

  getUpdateResultsActions(entity?: Entity): QuizAnswerAction[] {
    const { settings, saver } = this;
    const { isAlreadyKnownAllowed, isCaptionQuestionsAllowed } = settings;
    // An empty list matches no answer, which turns off both actions for known words without
    // removing them from the list.
    const whenKnown = isAlreadyKnownAllowed ? [ALREADY_KNOWN] : [];
    // The order matters. `easeNewWord` has to run before `addCorrection`: the correction copies
    // the section and round of the answered event, so it would otherwise be treated as a later
    // question, made easier and given an ordinary question type. `dropSameItem` runs before
    // `addCaptions`, so the new sentences go into a plan that no longer has later questions about
    // the known word.
    return [
      { name: "alreadyKnownReducer", results: whenKnown, onAnswer: dropSameItem },
      { name: "newRoundsReducer", results: [INCORRECT, DONT_KNOWN], onAnswer: easeNewWord },
      {
        name: "addCaption",
        results: entity && isCaptionQuestionsAllowed ? [CORRECT, ALREADY_KNOWN] : [],
        // Without an entity, `results` is already empty. The check here narrows the type for
        // `addCaptions`.
        onAnswer: (event, plan) => entity && addCaptions(event, plan, { entity, settings }),
      },
      {
        name: "gamePoints",
        results: [CORRECT],
        backgroundAction: true,
        onAnswer: ({ type, caption }) =>
          EarnPointsManager.getInstance().questionAnswered(type, caption !== undefined, true),
      },
      {
        name: "saveResultAnswer",
        results: [CORRECT, INCORRECT],
        backgroundAction: true,
        // Just two results get here, so anything but `CORRECT` is a wrong answer. `DONT_KNOWN`
        // changes the plan but doesn't save a result.
        onAnswer: (event) => saver.saveResult(event, event.answerResult === CORRECT),
      },
      {
        name: "saveAlreadyKnownAnswer",
        results: whenKnown,
        backgroundAction: true,
        onAnswer: (event) => saver.saveAlreadyKnown(event),
      },
      { name: "addCorrection", results: [INCORRECT, DONT_KNOWN], onAnswer: addCorrection },
    ];
  }
}
