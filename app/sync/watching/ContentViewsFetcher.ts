/*
 * Reads the whole table of view counts and turns it into an object from item ID to count, which
 * ContentViewsSyncUnit sends. The query has no filter, so counts that came from the server earlier
 * are included too.
 */
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { LabelledFields, SQLExploreAbstract, type SqlFieldWrapper } from "@/database/queries/SQL";
import { ALIAS } from "@/database/schema/ALIAS";
import { TABLES } from "@/database/schema/TABLES";
import type { SelectBuilder } from "@/database/sql/SelectBuilder";

const { CONTENT_VIEW } = ALIAS;

export interface ContentViewsType {
  id: number;
  content_id: number;
  views: number;
}

const FIELDS: Record<keyof ContentViewsType, string> = {
  id: CONTENT_VIEW.ID,
  content_id: CONTENT_VIEW.CONTENT_ID,
  views: CONTENT_VIEW.VIEWS,
};

export class ContentViewsSqlFieldWrapper extends LabelledFields {
  constructor() {
    super(FIELDS);
  }
}

export class SQLContentViewsAll extends SQLExploreAbstract<ContentViewsType> {
  override getFieldWrapper(): SqlFieldWrapper {
    return new ContentViewsSqlFieldWrapper();
  }

  override getSQL(): SelectBuilder {
    return this.createSQL().from(TABLES.CONTENT_VIEWS, ALIAS.CONTENT_VIEW.TABLE);
  }
}

export class ContentViewsFetcher {
  /** Returns the number of views by item ID. */
  async fetchNotSyncedViewsForServer(): Promise<Record<string, number>> {
    const query = new SQLContentViewsAll();
    const rows = await CurrentDatabase.getList(query.toSqlString());
    // An empty table gives an empty object. If an item had several rows, the last one read would
    // win, since an object holds one value per key.
    return Object.fromEntries(rows.map(({ content_id, views }) => [content_id, views]));
  }
}
