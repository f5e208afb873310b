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

/** Changes what follows an event; the events that remain are the same ones. */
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
 * A question that can't be asked yet lets others go first, but none about the same item. Nothing when
 * all have to wait.
 */
export function letAskableGoFirst(plan: Plan, place: number): QuizEventType[] | undefined {
  const later = plan.slice(place);
  const first = later.find(
    (event, index) =>
      isAskable(event) && !later.slice(0, index).some((earlier) => isAboutSame(earlier, event)),
  );
  return first && [...plan.slice(0, place), first, ...later.filter((event) => event !== first)];
}

/** What the learner knows already needn't be asked again. */
export const dropSameItem = (event: QuizEventType, plan: Plan): QuizEventType[] =>
  changeLater(plan, event, (later) => (isAboutSame(event, later) ? [] : [later]));

/** A new word that was too hard is asked in an easier way from now on. */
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

/** After a wrong answer the learner sees the right one. */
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

/** The learner can't speak now. The question in front stays. */
export const dropOtherSpeakingQuestions = (event: QuizEventType, plan: Plan): QuizEventType[] =>
  plan.filter((one) => one === event || one.round !== QUIZ_CONSTANTS.SPEECH_ROUND_NUMBER);
