/*
 * Reads videos and audio from the current database. Each method builds a query object, renders it
 * to SQL text and hands that to `CurrentDatabase`, whose method decides the shape of the result: a
 * column of ids, a single row or a list.
 */
import { CurrentDatabase } from "../CurrentDatabase";
import type { ContentType } from "./ContentType";
import {
  type ContentConditions,
  SQLContent,
  SQLContentByCaption,
  SQLContentById,
  SQLRandomContent,
} from "./contentQueries";

export class ContentFetcher {
  fetchAllContentIDs(conditions?: ContentConditions): Promise<number[]> {
    const query = new SQLContent({ idsOnly: true }, conditions);
    return CurrentDatabase.getColumn(query.toSqlString());
  }

  fetchContentById(contentId: number): Promise<ContentType | undefined> {
    return CurrentDatabase.getRow(new SQLContentById(contentId).toSqlString());
  }

  fetchContentByCaptionId(captionId: number): Promise<ContentType | undefined> {
    return CurrentDatabase.getRow(new SQLContentByCaption(captionId).toSqlString());
  }

  /**
   * The query doesn't ask for the order of `ids`, so a caller that needs it must match the rows by
   * `id`.
   */
  fetchContentByIDs(ids: readonly number[]): Promise<ContentType[]> {
    return CurrentDatabase.getList(new SQLContent({}, { ids }).toSqlString());
  }

  /** Returns some videos and audio at random, or all of them if the limit is 0. */
  fetchRandomContent(limit = 1): Promise<ContentType[]> {
    return CurrentDatabase.getList(new SQLRandomContent({ limit }).toSqlString());
  }
}
