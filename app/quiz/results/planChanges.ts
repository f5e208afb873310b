import { QUIZ_CONSTANTS } from "@/core/shared/QUIZ_CONSTANTS";
import { QuizAnswerType } from "../events/QuizAnswerType";
import { QuizEventCreator } from "../events/QuizEventCreator";
import { QuizEventRoundType } from "../events/QuizEventRoundType";
import { QuizEventSection } from "../events/QuizEventSection";
import { QuizEventStatus } from "../events/QuizEventStatus";
import type { QuizEventType } from "../events/QuizEventType";
import { isAskable } from "../loading/isAskable";

type Plan = readonly QuizEventType[];

const { COMPOSE, COMPOSE_CORRECTION, WRITE, WRITE_CORRECTION, CARD } = QuizEventRoundType;

const isAboutSame = (one: QuizEventType, other: QuizEventType) =>
  one.definition !== undefined
    ? one.definition.id === other.definition?.id
    : one.caption?.id === other.caption?.id;

/** Applies `change` to all events after the given one. */
function changeLater(
  plan: Plan,
  event: QuizEventType,
  change: (later: QuizEventType) => readonly QuizEventType[],
): QuizEventType[] {
  const next = plan.indexOf(event) + 1;
  return [...plan.slice(0, next), ...plan.slice(next).flatMap(change)];
}

export function insertAfter(
  plan: Plan,
  event: QuizEventType,
  inserted: readonly QuizEventType[],
): QuizEventType[] {
  const next = plan.indexOf(event) + 1;
  return [...plan.slice(0, next), ...inserted, ...plan.slice(next)];
}

/**
 * Moves the first question that can already be asked to `place`, but never ahead of an earlier
 * question about the same word or sentence. Returns undefined if all questions have to wait for
 * their sentences.
 */
export function letAskableGoFirst(plan: Plan, place: number): QuizEventType[] | undefined {
  const later = plan.slice(place);
  const first = later.find(
    (event, index) =>
      isAskable(event) && !later.slice(0, index).some((earlier) => isAboutSame(earlier, event)),
  );
  return first && [...plan.slice(0, place), first, ...later.filter((event) => event !== first)];
}

/** Removes all later questions about a word or sentence that the learner already knows. */
export const dropSameItem = (event: QuizEventType, plan: Plan): QuizEventType[] =>
  changeLater(plan, event, (later) => (isAboutSame(event, later) ? [] : [later]));

/** After a wrong answer about a new word, makes the later questions about it easier. */
export function easeNewWord(event: QuizEventType, plan: Plan): QuizEventType[] | undefined {
  const { NEW } = QuizEventSection;
  if (event.section !== NEW || !event.definition) return undefined;
  return changeLater(plan, event, (later) => {
    const isTyped = [COMPOSE, WRITE].includes(QuizEventCreator.getGameRoundType(later.round));
    if (later.section !== NEW || !isAboutSame(event, later) || !isTyped) return [later];
    const round = later.round - 1;
    return [{ ...later, round, type: QuizEventCreator.getGameRoundType(round) }];
  });
}

const CORRECTIONS: Partial<Record<QuizEventRoundType, QuizEventRoundType>> = {
  [COMPOSE]: COMPOSE_CORRECTION,
  [WRITE]: WRITE_CORRECTION,
};

/** After a wrong answer about a word, adds a screen that shows the right answer. */
export function addCorrection(event: QuizEventType, plan: Plan): QuizEventType[] | undefined {
  if (!event.definition) return undefined;
  const correction = {
    ...event,
    answerResult: QuizAnswerType.NONE,
    status: QuizEventStatus.INSERTED,
    type: CORRECTIONS[QuizEventCreator.getGameRoundType(event.round)] ?? CARD,
  };
  return insertAfter(plan, event, [correction]);
}

/** Removes all speaking questions but the current one, because the learner can't speak now. */
export const dropOtherSpeakingQuestions = (event: QuizEventType, plan: Plan): QuizEventType[] =>
  plan.filter((one) => one === event || one.round !== QUIZ_CONSTANTS.SPEECH_ROUND_NUMBER);
