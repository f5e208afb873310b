/*
 * Runs the fluency queries on the database and returns their rows. Each method picks a query class
 * and its arguments, and the list methods pass it to `listOf`, which turns it into SQL text.
 * Definitions and captions are queried separately, because the "known" mark of a definition can
 * come from the vocabulary, which belongs to a learner. That is why the user ID only goes into
 * queries about definitions. The methods for syncing return rows in the server's format, the
 * others return `FluencyType`.
 */
import { DateManager } from "@/core/helpers/DateManager";
import type { FluencyType } from "@/core/shared/FluencyType";
import { CurrentDatabase } from "../CurrentDatabase";
import type { SQL } from "../queries/SQL";
import type { ApiAlreadyKnownCaptionType, ApiFluencyType } from "./ApiFluencyType";
import {
  type DueFluencyKind,
  type FluencyStanding,
  SQLAllFluency,
  SQLAllFluencyType,
  SQLAlreadyKnownCaptions,
  SQLFluencyDue,
  SQLFluencyFromDate,
  SQLFluencyStandings,
  SQLVocabAlreadyKnownDefinitionsNotInFluency,
} from "./fluencyQueries";

const { CAPTION, DEFINITION } = SQLAllFluencyType;

/**
 * Read again for each query, so a fetcher that lives for long still compares due dates with the
 * present time.
 */
const now = () => new DateManager().currentTimestamp();

/** Reads how well the learner knows words and captions. */
export class FluencyFetcher {
  /**
   * Without a user ID, the queries for definitions don't filter the vocabulary by learner.
   */
  constructor(
    private readonly userId?: number,
    private readonly database = CurrentDatabase,
  ) {}

  async fetchCaptionsFluencyWithIds(ids: readonly number[]): Promise<FluencyType[]> {
    // The check for an empty list is needed: `SQLAllFluency` takes an empty list as "no limit" and
    // would load every caption.
    return ids.length === 0 ? [] : this.listOf(new SQLAllFluency(CAPTION, false, undefined, ids));
  }

  /**
   * Returns nothing for an empty list, for the same reason as with captions. The user ID is passed
   * because the "known" mark of definitions is in the vocabulary.
   */
  async fetchDefinitionsFluencyWithIds(ids: readonly number[]): Promise<FluencyType[]> {
    return ids.length === 0
      ? []
      : this.listOf(new SQLAllFluency(DEFINITION, false, this.userId, ids));
  }

  /**
   * With true, only words with at least one right answer are returned. With false, words that were
   * only answered wrongly are included too.
   */
  loadAllDefinitionFluencyType(isOnlyWithResults: boolean): Promise<FluencyType[]> {
    return this.listOf(new SQLAllFluency(DEFINITION, isOnlyWithResults, this.userId));
  }

  loadAllCaptionFluencyType(isOnlyWithResults: boolean): Promise<FluencyType[]> {
    return this.listOf(new SQLAllFluency(CAPTION, isOnlyWithResults));
  }

  fetchDueFluency(type: DueFluencyKind): Promise<FluencyType[]> {
    return this.listOf(new SQLFluencyDue(type, now()));
  }

  /**
   * Uses the same conditions as `fetchDueFluency`, so the count matches the list for the same
   * moment. It reads a single value instead of rows, and falls back to 0 if there is none.
   */
  async fetchDueFluencyCount(type: DueFluencyKind): Promise<number> {
    const query = new SQLFluencyDue(type, now(), true);
    return (await this.database.getValue(query.toSqlString())) ?? 0;
  }

  /**
   * The date is inclusive: an answer given exactly at `date` is returned.
   */
  fetchUserFluencyToSync(date: number): Promise<ApiFluencyType[]> {
    return this.listOf(new SQLFluencyFromDate(date));
  }

  /** Returns how well these definitions and captions are known, in the format of the server. */
  async fetchStandings(
    definitions: readonly number[],
    captions: readonly number[],
  ): Promise<FluencyStanding[]> {
    // An empty list gives an empty result without a query.
    const fetch = async (type: SQLAllFluencyType, ids: readonly number[]) =>
      ids.length === 0 ? [] : this.listOf(new SQLFluencyStandings(type, ids));
    // Definitions come first, then captions. Definition 5 and caption 5 can both be in the list
    // with entity 5, so callers need `type` to tell them apart.
    return [...(await fetch(DEFINITION, definitions)), ...(await fetch(CAPTION, captions))];
  }

  /**
   * Reduces the rows to the two values that the server needs for captions. `entity` is the caption
   * ID here, since the query only returns rows that have one. The fallback to 0 satisfies the
   * type: a row without a date doesn't pass the query's date condition.
   */
  async fetchAlreadyKnowCaptionsToSync(date: number): Promise<ApiAlreadyKnownCaptionType[]> {
    const rows = await this.listOf(new SQLAlreadyKnownCaptions(date));
    return rows.map(({ entity, already_known_date }) => ({
      id: entity,
      last_updated: already_known_date ?? 0,
    }));
  }

  /**
   * Returns words that were marked as known and have never been in a quiz. `ids` limits the result
   * to these definitions.
   */
  getMissedAlreadyKnownFluencyFromVocab(ids?: readonly number[]): Promise<FluencyType[]> {
    return this.listOf(new SQLVocabAlreadyKnownDefinitionsNotInFluency(this.userId, ids));
  }

  /** Returns the fluency of words and captions by tag, such as "definition-12" or "caption-7". */
  async loadTaggableList(): Promise<Record<string, FluencyType>> {
    // False also includes words and captions without a right answer, so that each of them gets a
    // tag.
    const definitions = await this.loadAllDefinitionFluencyType(false);
    // These words have no fluency row, so they can't share a tag with the definitions above and
    // overwrite them.
    const neverAsked = await this.getMissedAlreadyKnownFluencyFromVocab();
    const captions = await this.loadAllCaptionFluencyType(false);
    return Object.fromEntries([
      ...[...definitions, ...neverAsked].map((row) => [`definition-${row.definitionId}`, row]),
      ...captions.map((row) => [`caption-${row.captionId}`, row]),
    ]);
  }

  /**
   * The row type comes from the query class, so callers needn't state it.
   */
  private listOf<Row>(query: SQL<Row>): Promise<Row[]> {
    return this.database.getList(query.toSqlString());
  }
}
