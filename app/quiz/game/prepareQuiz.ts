/*
 * Prepares a quiz up to the point where it can be started: the settings, the accepted variants of
 * answers, the questions and the game that will run them. If the caller already has events, they
 * become the plan as they are. Otherwise, the material of the tagged item is loaded and a plan is
 * made from it. The game isn't started here, so the caller has to pass the plan to it.
 */
import type { QuizParams } from "@/core/routes/RouteParams";
import { EntityCreator } from "@/database/entities/EntityCreator";
import type { QuizSettingsData } from "@/preferences/QuizSettings";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { isRecognitionPermitted } from "../answers/speaking/isRecognitionPermitted";
import type { QuizEventType } from "../events/QuizEventType";
import { loadPlanMaterial } from "../plan/planMaterial";
import { QuizGamePlan } from "../plan/QuizGamePlan";
import type { QuizMaterial } from "../plan/QuizMaterial";
import { UserActionReceiver } from "../results/UserActionReceiver";
import type { AnswerVariants } from "../variants/AnswerVariants";
import { AnswerVariantsPreparator } from "../variants/AnswerVariantsPreparator";
import { QuizGame } from "./QuizGame";

interface PreparedQuiz {
  game: QuizGame;
  variants: AnswerVariants;
  /** The initial questions. Pass them to `game.run`. */
  plan: readonly QuizEventType[];
}

/**
 * An event without a definition or caption adds nothing to that list. A word that is asked in two
 * rounds is listed twice.
 */
const materialOf = (events: readonly QuizEventType[]): QuizMaterial => ({
  definitions: events.flatMap(({ definition }) => definition ?? []),
  captions: events.flatMap(({ caption }) => caption ?? []),
});

/**
 * Returns the learner's settings, but without speaking questions if the app has no access to the
 * microphone.
 */
async function getPermittedSettings(): Promise<QuizSettingsData> {
  const settings = SettingsFactory.quizSettings().getSettings();
  // The permission is only checked if the learner wants speaking questions.
  const areSpeakingQuestionsAllowed =
    settings.areSpeakingQuestionsAllowed && (await isRecognitionPermitted());
  // A copy, so the learner's own choice stays as it is.
  return { ...settings, areSpeakingQuestionsAllowed };
}

/** Creates a quiz. The plan is empty if the item doesn't exist any more. */
export async function prepareQuiz({ entityTag, events }: QuizParams): Promise<PreparedQuiz> {
  const settings = await getPermittedSettings();
  const srsSettings = SettingsFactory.srsSettings().getSettings();
  const variants = new AnswerVariantsPreparator();
  // Given events take precedence over the tag, even if the list is empty.
  if (events) {
    await variants.load(materialOf(events));
    const game = new QuizGame(new UserActionReceiver(settings, srsSettings));
    return { game, variants, plan: events };
  }
  const entity = await EntityCreator.getByTag(entityTag ?? undefined);
  const game = new QuizGame(new UserActionReceiver(settings, srsSettings, entity));
  // With an empty plan, the game ends as soon as it is run.
  if (!entity) return { game, variants, plan: [] };
  const material = await loadPlanMaterial(entity, settings);
  await variants.load(material);
  const plan = await new QuizGamePlan(settings).prepare(entity.type, material);
  return { game, variants, plan };
}
