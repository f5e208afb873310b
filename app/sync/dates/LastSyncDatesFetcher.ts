/*
 * Reads a learner's sync dates as one row. The fetcher creates the query for a user ID, the query
 * selects that learner's row, and the field wrapper adds the date columns to it.
 */
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { LabelledFields, SQL } from "@/database/queries/SQL";
import { ALIAS } from "@/database/schema/ALIAS";
import { TABLES } from "@/database/schema/TABLES";
import { SYNC_DATE_COLUMNS, type SyncDates } from "./syncDateColumns";

export class LastSyncDateSqlFieldWrapper extends LabelledFields {
  constructor() {
    super(SYNC_DATE_COLUMNS);
  }
}

export class SQLLastSyncDates extends SQL<SyncDates> {
  constructor(private readonly userId: number) {
    super();
  }

  override getSQL() {
    const query = this.createSQL()
      .from(TABLES.USER, ALIAS.USER.TABLE)
      .where(`${ALIAS.USER.ID} = ?`, this.userId)
      .limit(1);
    // The labels become the keys of the row, which is why the result can be typed as `SyncDates`.
    return new LastSyncDateSqlFieldWrapper().addFields(query);
  }
}

export class LastSyncDatesFetcher {
  constructor(private readonly database = CurrentDatabase) {}

  /** Returns undefined if the learner has no row. */
  loadDates(userId: number): Promise<SyncDates | undefined> {
    return this.database.getRow(new SQLLastSyncDates(userId).toSqlString());
  }
}
