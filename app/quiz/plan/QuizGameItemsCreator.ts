/*
 * Turns the words and sentences of a quiz into items that carry the learner's progress, which
 * later steps sort into sections, limit and ask. `createWithData` fetches progress rows for the
 * words, then for the sentences, indexes both by ID and passes each record with its row, if there
 * is one, to `createItem`. A record without a row still becomes an item, with zeros and nulls as
 * its progress. Items keep the order of the material.
 */
import type { FluencyType } from "@/core/shared/FluencyType";
import { QUIZ_CONSTANTS } from "@/core/shared/QUIZ_CONSTANTS";
import type { CaptionType } from "@/database/captions/CaptionType";
import type { DefinitionType } from "@/database/definitions/DefinitionType";
import type { FluencyFetcher } from "@/database/fluency/FluencyFetcher";
import type { QuizGameItemType } from "../events/QuizGameItemType";
import type { QuizRoundCalculator } from "../rounds/QuizRoundCalculator";
import type { QuizMaterial } from "./QuizMaterial";

type LearntRecord = DefinitionType | CaptionType;

/** Combines words and sentences with the learner's progress. */
export class QuizGameItemsCreator {
  constructor(
    private readonly fluencyFetcher: FluencyFetcher,
    private readonly rounds: QuizRoundCalculator,
  ) {}

  /** Returns the words, then the sentences. */
  async createWithData({ definitions, captions }: QuizMaterial): Promise<QuizGameItemType[]> {
    const ofWords = await this.fetchWordsFluency(definitions.map(({ id }) => id));
    const ofCaptions = await this.fluencyFetcher.fetchCaptionsFluencyWithIds(
      captions.map(({ id }) => id),
    );
    // Words and sentences need separate maps because a word and a sentence can have the same ID.
    const wordRows = new Map(ofWords.map((row) => [row.definitionId, row]));
    const captionRows = new Map(ofCaptions.map((row) => [row.captionId, row]));
    return [
      ...definitions.map((word) => this.createItem(word, "definition", wordRows.get(word.id))),
      ...captions.map((caption) =>
        this.createItem(caption, "caption", captionRows.get(caption.id)),
      ),
    ];
  }

  /**
   * Returns the learner's progress on words. If a word was marked as already known before a quiz
   * has asked for it, only the vocabulary says so.
   */
  private async fetchWordsFluency(ids: readonly number[]): Promise<FluencyType[]> {
    if (!ids.length) return [];
    // The order matters: `createWithData` puts these rows into a map, where a later row replaces
    // an earlier one for the same word. A row from the second fetch therefore wins over one from
    // the vocabulary.
    return [
      ...(await this.fluencyFetcher.getMissedAlreadyKnownFluencyFromVocab(ids)),
      ...(await this.fluencyFetcher.fetchDefinitionsFluencyWithIds(ids)),
    ];
  }

  /**
   * Without a row, the round is that of a card. `kind` keeps `uniqueId` distinct: word 5 becomes
   * `definition_5` and sentence 5 becomes `caption_5`.
   */
  private createItem(item: LearntRecord, kind: string, row?: FluencyType): QuizGameItemType {
    return {
      item,
      uniqueId: `${kind}_${item.id}`,
      round: row
        ? this.rounds.getRoundValue(row.l1_correct, row.l2_correct)
        : QUIZ_CONSTANTS.CARD_ROUND_NUMBER,
      due: row?.due ?? null,
      EF: row?.ef ?? 0,
      interval: row?.interval ?? 0,
      iteration: row?.iteration ?? 0,
      l1Correct: row?.l1_correct ?? 0,
      l1Incorrect: row?.l1_incorrect ?? 0,
      l2Correct: row?.l2_correct ?? 0,
      l2Incorrect: row?.l2_incorrect ?? 0,
      lastAnswer: row?.last_answer ?? null,
      fluencyId: row?.id,
      isNew: this.rounds.isNew(row),
      isUnderstood: this.rounds.isUnderstood(row),
      isAlreadyKnown: Boolean(row?.already_known),
    };
  }
}
