/*
 * Builds the query for all rows of the content views table, with columns labelled by
 * ContentViewsSqlFieldWrapper.
 */
import type { SqlFieldWrapper } from "@/database/queries/SQL";
import { SQLExploreAbstract } from "@/database/queries/SQLExploreAbstract";
import { ALIAS } from "@/database/schema/ALIAS";
import { TABLES } from "@/database/schema/TABLES";
import type { SelectBuilder } from "@/database/sql/SelectBuilder";
import { ContentViewsSqlFieldWrapper } from "./ContentViewsSqlFieldWrapper";

export class SQLContentViewsAll extends SQLExploreAbstract {
  override getFieldWrapper(): SqlFieldWrapper {
    return new ContentViewsSqlFieldWrapper();
  }

  /**
   * Without a filter or a sort order, callers get the full table and can't rely on its order.
   */
  override getSQL(): SelectBuilder {
    return this.createSQL().from(TABLES.CONTENT_VIEWS, ALIAS.CONTENT_VIEW.TABLE);
  }
}
