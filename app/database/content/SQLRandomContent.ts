/*
 * Builds a query for videos and audio in random order. The sort comes before any limit, so a limit
 * of 3 takes three rows from the whole shuffled table.
 */
import { SQLRecords } from "../queries/SQLRecords";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { ContentSqlFieldWrapper } from "./ContentSqlFieldWrapper";

const { CONTENT } = ALIAS;

export class SQLRandomContent extends SQLRecords {
  override getSQL(): SelectBuilder {
    const query = this.createSQL().from(TABLES.CONTENT, CONTENT.TABLE).order("RANDOM()");
    return this.addCommon(query, CONTENT.ID, new ContentSqlFieldWrapper());
  }
}
