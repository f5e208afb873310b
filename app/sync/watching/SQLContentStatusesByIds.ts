/*
 * Builds the query for the statuses of the given items, with its columns labelled by
 * ContentStatusSqlFieldWrapper.
 */
import type { SqlFieldWrapper } from "@/database/queries/SQL";
import { SQLExploreAbstract } from "@/database/queries/SQLExploreAbstract";
import { ALIAS } from "@/database/schema/ALIAS";
import { TABLES } from "@/database/schema/TABLES";
import type { SelectBuilder } from "@/database/sql/SelectBuilder";
import { ContentStatusSqlFieldWrapper } from "./ContentStatusSqlFieldWrapper";

export class SQLContentStatusesByIds extends SQLExploreAbstract {
  constructor(private readonly ids: readonly number[]) {
    super();
  }

  override getFieldWrapper(): SqlFieldWrapper {
    return new ContentStatusSqlFieldWrapper();
  }

  /**
   * There is no sort order, and an ID without a row is simply absent, so results must be matched
   * by ID and not by position.
   */
  override getSQL(): SelectBuilder {
    return this.createSQL()
      .from(TABLES.CONTENT_STATUS, ALIAS.CONTENT_STATUS.TABLE)
      .where(`${ALIAS.CONTENT_STATUS.ID} IN (?)`, this.ids);
  }
}
