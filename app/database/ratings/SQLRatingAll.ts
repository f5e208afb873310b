/*
 * Supplies the two parts of a query for ratings, the columns and the unfiltered table, which a
 * subclass can narrow by adding conditions to the builder that getSQL() returns.
 */
import type { SqlFieldWrapper } from "../queries/SQL";
import { SQLExploreAbstract } from "../queries/SQLExploreAbstract";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { RatingSqlFieldWrapper } from "./RatingSqlFieldWrapper";

export class SQLRatingAll extends SQLExploreAbstract {
  override getFieldWrapper(): SqlFieldWrapper {
    return new RatingSqlFieldWrapper();
  }

  override getSQL(): SelectBuilder {
    return this.createSQL().from(TABLES.RATING, ALIAS.RATING.TABLE);
  }
}
