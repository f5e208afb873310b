/*
 * Builds the query for the sync dates of one learner. The user ID is bound to the `?`, and the
 * field wrapper then adds the labelled date columns.
 */
import { SQL } from "@/database/queries/SQL";
import { ALIAS } from "@/database/schema/ALIAS";
import { TABLES } from "@/database/schema/TABLES";
import { LastSyncDateSqlFieldWrapper } from "./LastSyncDateSqlFieldWrapper";

export class SQLLastSyncDates extends SQL {
  constructor(private readonly userId: number) {
    super();
  }

  override getSQL() {
    const query = this.createSQL()
      .from(TABLES.USER, ALIAS.USER.TABLE)
      .where(`${ALIAS.USER.ID} = ?`, this.userId)
      .limit(1);
    return new LastSyncDateSqlFieldWrapper().addFields(query);
  }
}
