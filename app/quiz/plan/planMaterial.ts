/*
 * Chooses the words and sentences that a quiz plan is built from. Items due for review are drawn
 * at random, other entities go to `loadMaterial`, and the vocabulary gets its own selection. That
 * selection first finds the IDs of the words to ask, in the order new, due, then the rest, and
 * adds random words for wrong answers. The queries fetch IDs with a limit, so full definitions are
 * loaded just for the chosen words. `rulesOf` turns the round settings into SQL, so that this
 * choice can be made in the database.
 */
import { DateManager } from "@/core/helpers/DateManager";
import { User } from "@/core/session/User";
import { EntityType } from "@/core/shared/EntityType";
import { QUIZ_CONSTANTS } from "@/core/shared/QUIZ_CONSTANTS";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { CaptionsFetcher } from "@/database/captions/CaptionsFetcher";
import { DefinitionsFetcher } from "@/database/definitions/DefinitionsFetcher";
import type { DefinitionType } from "@/database/definitions/DefinitionType";
import type { Entity } from "@/database/entities/Entity";
import { SRSFetcher, selectDueDefinitions } from "@/database/review/SRSFetcher";
import { ALIAS } from "@/database/schema/ALIAS";
import { TABLES } from "@/database/schema/TABLES";
import { SelectBuilder } from "@/database/sql/SelectBuilder";
import {
  VocabCondition,
  VocabPlayableDefinitionsConditions,
} from "@/database/vocabulary/vocabQueries";
import { WordsFetcher } from "@/database/words/WordsFetcher";
import type { QuizLimits, QuizSettingsData } from "@/preferences/QuizSettings";
import { QuizRoundCalculator } from "../rounds/QuizRoundCalculator";
import { MOST_DEFINITIONS } from "../variants/AnswerVariantsPreparator";
import { loadMaterial, type QuizMaterial } from "./QuizMaterial";
import { QuizPlanLimiter } from "./QuizPlanLimiter";
import { QuizPlayableObjectChecker } from "./QuizPlayableObjectChecker";

const { FLUENCY, VOCAB } = ALIAS;

/**
 * Loads the words and sentences for a plan. The vocabulary and what is due for review can grow for
 * years, so only a part of them is loaded: enough for the plan and for wrong answers.
 */
export async function loadPlanMaterial(
  entity: Entity,
  settings: QuizSettingsData,
): Promise<QuizMaterial> {
  if (entity.type === EntityType.RFR) return drawDue(settings);
  if (entity.type !== EntityType.VOCAB) return loadMaterial(entity, settings);
  return { definitions: await loadWordsToAsk(settings), captions: [] };
}

/** Loads random words and sentences that are due. */
async function drawDue(settings: QuizSettingsData): Promise<QuizMaterial> {
  // The review limit may be lower than the number of words needed for answer variants, so the
  // larger of the two is drawn. With a limit of 5 and `MOST_DEFINITIONS` at 8, 8 items would be
  // requested.
  const count = Math.max(MOST_DEFINITIONS, new QuizPlanLimiter(settings).getLimit("review"));
  const fetcher = new SRSFetcher({ getSettings: () => settings });
  const drawn = await fetcher.drawReadyForReview(count, User.getCurrent().id);
  // A drawn row may lack a definition ID or a caption ID. The empty array makes `flatMap` skip the
  // missing one, so neither list contains null.
  const words = drawn.flatMap(({ definitionId }) => definitionId ?? []);
  const sentences = drawn.flatMap(({ captionId }) => captionId ?? []);
  return {
    definitions: await new DefinitionsFetcher().fetchDefinitionsByIDs(words),
    captions: await new CaptionsFetcher()
      .setWordsFetcher(new WordsFetcher())
      .fetchCaptionsObjectsByIDs(sentences),
  };
}

async function loadWordsToAsk(settings: QuizSettingsData): Promise<DefinitionType[]> {
  const userId = User.getCurrent().id;
  const others = selectWords(userId).order("RANDOM()");
  // The set drops random words that were already chosen and keeps insertion order, so the words to
  // ask stay in front of the others.
  const ids = new Set([
    ...(await chooseAsked(userId, settings)),
    ...(await fetchFirst(others, MOST_DEFINITIONS)),
  ]);
  const found = await new DefinitionsFetcher().fetchDefinitionsInOrder([...ids]);
  // The random words were selected without the playable conditions of `selectWithAnswers`, so they
  // are checked after loading. The result can therefore be shorter than the list of IDs.
  return found.filter((word) => new QuizPlayableObjectChecker(word).isPlayable());
}

/** Returns the IDs of the words that `QuizGamePlan` will ask for. */
async function chooseAsked(userId: number, settings: QuizSettingsData): Promise<number[]> {
  const limiter = new QuizPlanLimiter(settings);
  const { isNew, isUnderstood } = rulesOf(new QuizRoundCalculator(settings));
  const now = new DateManager().currentTimestamp();
  // These sort keys come after those that the caller has already set. The ID settles ties between
  // words added at the same time.
  const choose = (words: SelectBuilder, limit: keyof QuizLimits) =>
    fetchFirst(words.order(VOCAB.ADD_DATE, false).order(VOCAB.ID), limiter.getLimit(limit));

  const unseen = await choose(selectWithAnswers(userId).where(isNew), "new");
  // Has to wait for `unseen`, because the limit for reviews depends on whether there are new
  // words. `IS NOT TRUE` also keeps rows where the condition is NULL, which a plain NOT would
  // drop.
  const due = await choose(
    selectDueDefinitions(now, userId).where(`(${isNew}) IS NOT TRUE`).order(FLUENCY.DUE),
    unseen.length > 0 ? "reviewWithNew" : "review",
  );
  if (unseen.length + due.length > 0) return [...unseen, ...due];
  // Understood words come last: they are only asked when there are no others.
  const rest = selectWithAnswers(userId)
    .where(`(${isNew}) IS NOT TRUE`)
    .where(`(${FLUENCY.DUE} > 0 AND ${FLUENCY.DUE} <= ?) IS NOT TRUE`, now)
    .order(`(${isUnderstood}) IS TRUE`);
  // False sorts before true, so words that aren't understood yet use up the limit first.
  return choose(rest, "oneByOne");
}

const fetchFirst = (words: SelectBuilder, count: number): Promise<number[]> =>
  CurrentDatabase.getColumn(words.field(VOCAB.DEFINITION_ID).limit(count).toStatement());

function selectWords(userId: number): SelectBuilder {
  const words = new SelectBuilder().from(TABLES.VOCAB, VOCAB.TABLE);
  return new VocabCondition(userId).addConditions(words);
}

function selectWithAnswers(userId: number): SelectBuilder {
  // The left join keeps words without a progress row. Their fluency columns are NULL, which
  // `isNew` relies on to recognize words that were never answered.
  const words = new VocabPlayableDefinitionsConditions().addConditions(selectWords(userId));
  const isAnswered = `${FLUENCY.DEFINITION_ID} = ${VOCAB.DEFINITION_ID}`;
  return words.left_join(TABLES.FLUENCY, FLUENCY.TABLE, isAnswered);
}

/** The rules of `QuizRoundCalculator`, as SQL conditions. */
function rulesOf({ isWithTranscription, isWithWrittenForm }: QuizRoundCalculator) {
  // Counters that the settings don't ask about are left out. If both are used, a word is new while
  // both are 0, and understood when both have reached the number of rounds per level.
  const counts = [
    ...(isWithTranscription ? [FLUENCY.L1_CORRECT] : []),
    ...(isWithWrittenForm ? [FLUENCY.L2_CORRECT] : []),
  ];
  // Without any counters the joined string is empty, and "FALSE" replaces it to keep the SQL
  // valid. Then a word is new just when it has no progress row, and none is understood.
  const isEachCount = (condition: string) =>
    counts.map((count) => `${count} ${condition}`).join(" AND ") || "FALSE";
  return {
    isNew: `${FLUENCY.ID} IS NULL OR (${isEachCount("= 0")})`,
    isUnderstood: isEachCount(`>= ${QUIZ_CONSTANTS.GAME_LEVEL_ROUNDS_COUNT}`),
  };
}
