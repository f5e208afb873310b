/*
 * Loads captions, or just their ids, from the database. The public methods choose a query object,
 * and listOf or idsOf turns it into SQL and runs it. Words come from a second query: attachWords
 * fetches them for the whole list at once and spreads them over the captions. Except in
 * loadContentCaptions, this needs a fetcher from setWordsFetcher; without one, captions come back
 * without words.
 */
import { groupBy } from "@/core/helpers/groupBy";
import { CurrentDatabase } from "../CurrentDatabase";
import { SQLContentById } from "../content/contentQueries";
import type { SQL } from "../queries/SQL";
import { WordsFetcher } from "../words/WordsFetcher";
import type { CaptionType } from "./CaptionType";
import {
  SQLCaption,
  SQLCaptionsRandom,
  SQLContentCaptions,
  SQLContentCaptionsForDefinition,
  SQLSimilarCaptions,
} from "./captionQueries";

const DURATION_WHEN_UNKNOWN = 9999;

export class CaptionsFetcher {
  private wordsFetcher: WordsFetcher | undefined;

  constructor(private readonly database = CurrentDatabase) {}

  setWordsFetcher(wordsFetcher: WordsFetcher): this {
    this.wordsFetcher = wordsFetcher;
    return this;
  }

  fetchCaptionIDsByContentIDs(contentIDs: readonly number[]): Promise<number[]> {
    return this.idsOf(new SQLCaption({ idsOnly: true }, { contentIDs }));
  }

  fetchCaptionsByIDs(ids: readonly number[]): Promise<CaptionType[]> {
    return this.listOf(new SQLCaption({}, { ids }));
  }

  async fetchCaptionsObjectsByIDs(ids: readonly number[]): Promise<CaptionType[]> {
    return this.withWords(await this.fetchCaptionsByIDs(ids));
  }

  /** Returns the captions in the part of the video or audio that is played. */
  async fetchContentCaptions(contentId: number, isWithWords = false): Promise<CaptionType[]> {
    const content = await this.database.getRow(new SQLContentById(contentId).toSqlString());
    if (!content) return [];
    const start = content.startPosition ?? 0;
    // A start of 30 and a duration of 12.5 give a stop of 42.5. Without a duration the stop is
    // 10029, far enough to take in the rest of an ordinary recording.
    const stop = start + (content.duration ?? DURATION_WHEN_UNKNOWN);
    return this.withWords(
      await this.listOf(new SQLContentCaptions(contentId, start, stop)),
      isWithWords,
    );
  }

  async fetchContentCaptionsForDefinition(
    contentId: number,
    definitionId: number,
    isWithWords = false,
  ): Promise<CaptionType[]> {
    const captions = await this.listOf(
      new SQLContentCaptionsForDefinition(contentId, definitionId),
    );
    return this.withWords(captions, isWithWords);
  }

  fetchNotDownloadedCaptionsIDs(ids: readonly number[]): Promise<number[]> {
    return this.idsOf(new SQLCaption({ idsOnly: true }, { ids, onlyNotDownloaded: true }));
  }

  fetchSimilarCaptions({ hash }: Pick<CaptionType, "hash">): Promise<CaptionType[]> {
    return this.listOf(new SQLSimilarCaptions(hash));
  }

  /**
   * Takes the positions as given and, unlike fetchContentCaptions, doesn't look up the played part
   * of the content.
   */
  loadContentCaptionsIDs(
    contentId: number,
    startPosition?: number,
    stopPosition?: number,
  ): Promise<number[]> {
    return this.idsOf(new SQLContentCaptions(contentId, startPosition, stopPosition, true));
  }

  async loadContentCaptions(
    contentId: number,
    startPosition?: number,
    stopPosition?: number,
    isWithWords = false,
  ): Promise<CaptionType[]> {
    const captions = await this.listOf(
      new SQLContentCaptions(contentId, startPosition, stopPosition),
    );
    // Creates its own fetcher, so words are loaded here even if setWordsFetcher was never called.
    return isWithWords ? attachWords(captions, new WordsFetcher()) : captions;
  }

  fetchRandomCaptions(
    count?: number,
    minWordsCount?: number,
    maxWordsCount?: number,
  ): Promise<CaptionType[]> {
    return this.listOf(new SQLCaptionsRandom(count, minWordsCount, maxWordsCount));
  }

  /**
   * Returns the captions unchanged, with words left undefined, if words aren't asked for or no
   * fetcher is set.
   */
  private async withWords(captions: CaptionType[], isAsked = true): Promise<CaptionType[]> {
    return isAsked && this.wordsFetcher ? attachWords(captions, this.wordsFetcher) : captions;
  }

  private listOf(query: SQL<CaptionType>): Promise<CaptionType[]> {
    return this.database.getList(query.toSqlString());
  }

  /**
   * Reads a single column, so the query has to select the id first. Callers therefore build it in
   * its ids-only form.
   */
  private idsOf(query: SQL<{ id: number }>): Promise<number[]> {
    return this.database.getColumn(query.toSqlString());
  }
}

/** Loads the words of all captions with one query, and adds them to the captions. */
export async function attachWords(
  captions: CaptionType[],
  wordsFetcher: Pick<WordsFetcher, "fetchWordsByCaptionsIDs">,
): Promise<CaptionType[]> {
  // Spares a query that would have no ids to look for.
  if (captions.length === 0) return captions;
  const words = await wordsFetcher.fetchWordsByCaptionsIDs(captions.map(({ id }) => id));
  const byCaption = groupBy(words, ({ captionId }) => captionId);
  // Changes the given captions in place. One without any words gets an empty list, so undefined
  // still means that words weren't loaded.
  for (const caption of captions) caption.words = byCaption.get(caption.id) ?? [];
  return captions;
}
