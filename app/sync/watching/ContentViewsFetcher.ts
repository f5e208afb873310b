import { CurrentDatabase } from "@/database/CurrentDatabase";
import type { ContentViewsType } from "./ContentViewsSqlFieldWrapper";
import { SQLContentViewsAll } from "./SQLContentViewsAll";

export class ContentViewsFetcher {
  /** Views by the content's id. */
  async fetchNotSyncedViewsForServer(): Promise<Record<string, number>> {
    const query = new SQLContentViewsAll();
    const rows = await CurrentDatabase.getList<ContentViewsType>(query.toSqlString());
    return Object.fromEntries(rows.map(({ content_id, views }) => [content_id, views]));
  }
}
