import { ErrorManager } from "@/api/ErrorManager";
import { QVAlert } from "@/api/QVAlert";
import { LogTag } from "@/core/shared/LogTag";
import type { Entity } from "@/database/entities/Entity";
import { isDiskFull } from "@/database/file/isDiskFull";
import { _ } from "@/i18n/_";
import type { QuizSettingsData } from "@/preferences/QuizSettings";
import type { SRSSettingsData } from "@/preferences/SRSSettingsManager";
import type { QuizEventType } from "../events/QuizEventType";
import type { QuizAnswerOptions } from "../game/RunningQuiz";
import { type QuizAnswerAction, QuizAnswerActionsFactory } from "./QuizAnswerActionsFactory";
import { finishAnswer } from "./waitForSavedAnswers";

type Plan = readonly QuizEventType[];

/** Applies the effects of answers. */
export class UserActionReceiver {
  private readonly actions: QuizAnswerActionsFactory;
  private isFullDiskReported = false;

  /** `entity` is undefined if a developer has put the quiz together. */
  constructor(
    settings: QuizSettingsData,
    srsSettings: SRSSettingsData,
    private readonly entity?: Entity,
  ) {
    this.actions = new QuizAnswerActionsFactory(settings, srsSettings);
  }

  /** Returns the plan with the changes that the answer has caused. */
  async applyActions(
    event: QuizEventType,
    plan: Plan,
    { feedback = true, saveResults = true }: QuizAnswerOptions = {},
  ): Promise<Plan> {
    const actions = [
      ...(feedback ? this.actions.getFeedbackActions() : []),
      ...(saveResults ? this.actions.getUpdateResultsActions(this.entity) : []),
    ].filter(({ results }) => results.includes(event.answerResult));
    let newPlan = plan;
    for (const action of actions) newPlan = await this.apply(action, event, newPlan);
    return newPlan;
  }

  /**
   * Lets an answer or a word be saved in the background. Errors are only logged. If the disk is
   * full, the learner is also told, once per quiz.
   */
  finishSaving(work: Promise<unknown>): void {
    finishAnswer(work);
    work.catch((error) => {
      if (this.isFullDiskReported || !isDiskFull(error)) return;
      this.isFullDiskReported = true;
      QVAlert.show(
        _("Your device doesn't have enough space to save your answers. Please free up some space."),
      );
    });
  }

  /** An error doesn't stop the other actions. */
  private async apply(action: QuizAnswerAction, event: QuizEventType, plan: Plan): Promise<Plan> {
    try {
      if (!action.backgroundAction) return (await action.onAnswer(event, plan)) ?? plan;
      this.finishSaving(Promise.resolve(action.onAnswer(event)));
    } catch (error) {
      new ErrorManager(error).log([LogTag.QUIZ]);
    }
    return plan;
  }
}
