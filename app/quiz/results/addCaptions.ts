/*
 * Follows up a question about a word with questions about sentences from the same video or audio.
 * It loads the playable captions that contain the word and the learner's progress on them, then
 * picks a round for each caption. Sentences that are known or too hard are left out, as are
 * repeated ones and those already in the plan. What remains is inserted directly after the
 * answered event.
 */
import { User } from "@/core/session/User";
import { EntityType } from "@/core/shared/EntityType";
import type { FluencyType } from "@/core/shared/FluencyType";
import { QUIZ_CONSTANTS } from "@/core/shared/QUIZ_CONSTANTS";
import { CaptionsFetcher } from "@/database/captions/CaptionsFetcher";
import type { CaptionType } from "@/database/captions/CaptionType";
import type { Entity } from "@/database/entities/Entity";
import { FluencyFetcher } from "@/database/fluency/FluencyFetcher";
import { TitlePreparator } from "@/database/words/TitlePreparator";
import { WordsFetcher } from "@/database/words/WordsFetcher";
import type { QuizSettingsData } from "@/preferences/QuizSettings";
import { QuizEventCreator } from "../events/QuizEventCreator";
import { QuizEventSection } from "../events/QuizEventSection";
import type { QuizEventType } from "../events/QuizEventType";
import { QuizPlayableObjectChecker } from "../plan/QuizPlayableObjectChecker";
import { QuizRoundCalculator } from "../rounds/QuizRoundCalculator";
import { insertAfter } from "./planChanges";

const { CARD_ROUND_NUMBER, GAME_LEVEL_ROUNDS_COUNT } = QUIZ_CONSTANTS;
/**
 * The first round above the level limit, which is also where `AnswerCounter` starts to count for
 * the written form if both forms are asked.
 */
const FIRST_WRITTEN_ROUND = GAME_LEVEL_ROUNDS_COUNT + 1;
const LEARNING = [QuizEventSection.NEW, QuizEventSection.NOT_UNDERSTOOD];
const MEDIA = [EntityType.VIDEO, EntityType.AUDIO];

/**
 * If the learner is still learning the word, adds questions about the sentences that contain it in
 * the video or audio. Returns undefined if the plan doesn't change.
 */
export async function addCaptions(
  event: QuizEventType,
  plan: readonly QuizEventType[],
  { entity, settings }: { entity: Entity; settings: QuizSettingsData },
): Promise<QuizEventType[] | undefined> {
  const { definition, section, round } = event;
  // Returns before any database access, so answers about sentences, reviews and other kinds of
  // entities cost nothing here.
  if (!definition || !LEARNING.includes(section) || !MEDIA.includes(entity.type)) return undefined;
  const captions = await fetchCaptions(entity.getId(), definition.id);
  const answered = await fetchAnswered(captions);
  const rounds = new QuizRoundCalculator(settings);
  // For sentences without progress. A question about the transcription leads to a sentence
  // question in round 1, and other questions lead to the card round.
  const firstRound = new TitlePreparator().isPinyinQuestion(round) ? 1 : CARD_ROUND_NUMBER;
  const questions = captions.flatMap((caption) => {
    const row = answered.get(caption.id);
    const next = row ? rounds.getRoundValue(row.l1_correct, row.l2_correct) : firstRound;
    // A sentence must not be harder than the question just answered. After an answer in round 3, a
    // sentence whose next round is 4 is skipped, while one at round 3 is asked. Without a progress
    // row this is undefined, so the sentence is kept.
    const isTooHard = row && (row.already_known || next > round);
    return isTooHard
      ? []
      : [QuizEventCreator.createWithData(caption, next, QuizEventSection.INSERTED)];
  });
  // Repetitions have to be removed before the comparison with the plan. If captions 1 and 2 have
  // the same sentence and 1 is already planned, 1 is kept here and then dropped as planned. In the
  // other order, 2 would survive and ask the sentence again. The whole plan is compared, including
  // questions before the current one.
  const missing = withoutRepetitions(questions).filter(
    (question) => !plan.some((planned) => isSameQuestion(planned, question)),
  );
  return missing.length ? insertAfter(plan, event, missing) : undefined;
}

async function fetchCaptions(contentId: number, definitionId: number): Promise<CaptionType[]> {
  const fetcher = new CaptionsFetcher().setWordsFetcher(new WordsFetcher());
  const captions = await fetcher.fetchContentCaptionsForDefinition(contentId, definitionId, true);
  return captions.filter((caption) => new QuizPlayableObjectChecker(caption).isPlayable());
}

async function fetchAnswered(
  captions: readonly CaptionType[],
): Promise<Map<number | null, FluencyType>> {
  const fetcher = new FluencyFetcher(User.getCurrent().id);
  const rows = await fetcher.fetchCaptionsFluencyWithIds(captions.map(({ id }) => id));
  // Captions that were never answered have no entry, so looking them up gives undefined.
  return new Map(rows.map((row) => [row.captionId, row]));
}

/** Keeps one question for each sentence, even if the item contains the sentence several times. */
function withoutRepetitions(questions: readonly QuizEventType[]): QuizEventType[] {
  const sentences = new Map<unknown, QuizEventType>();
  for (const question of questions) {
    // Captions without a hash are compared by ID, so they aren't merged with each other.
    const sentence = question.caption?.hash ?? question.caption?.id;
    // The first caption with a sentence wins, and the order of the captions is kept.
    if (!sentences.has(sentence)) sentences.set(sentence, question);
  }
  return [...sentences.values()];
}

/** Sentences have no card, so round 0 asks the same question as the first written round. */
const isSameQuestion = (planned: QuizEventType, question: QuizEventType) =>
  planned.caption?.id === question.caption?.id &&
  (planned.round === question.round ||
    (planned.round === CARD_ROUND_NUMBER && question.round === FIRST_WRITTEN_ROUND));
