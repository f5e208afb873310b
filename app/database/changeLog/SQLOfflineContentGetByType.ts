/*
 * Selects the entries of one queue in the form of `OfflineConnectionType`. It sets no order, so
 * callers can't rely on the oldest change coming first.
 */
import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import { OfflineConnectionSqlFieldWrapper } from "./OfflineConnectionSqlFieldWrapper";

export class SQLOfflineContentGetByType extends SQL {
  constructor(private readonly queue: string) {
    super();
  }

  override getSQL() {
    const query = this.createSQL()
      .from(TABLES.OFFLINE_CONNECTION, ALIAS.OFFLINE_CONNECTION.TABLE)
      .where(`${ALIAS.OFFLINE_CONNECTION.TYPE} = ?`, this.queue);
    return new OfflineConnectionSqlFieldWrapper().addFields(query);
  }
}
