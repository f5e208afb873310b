/*
 * Selects the edits that belong to one kind of list, such as "playlist-item". The kind of item
 * isn't compared, so content and flashcard sets come back together.
 */
import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import { OfflineListSqlFieldWrapper } from "./OfflineListSqlFieldWrapper";

/** Edits of one list. */
export class SQLOfflineListGetByListType extends SQL {
  constructor(private readonly listKind: string) {
    super();
  }

  override getSQL() {
    const query = this.createSQL()
      .from(TABLES.OFFLINE_LIST, ALIAS.OFFLINE_LIST.TABLE)
      .where(`${ALIAS.OFFLINE_LIST.TYPE} = ?`, this.listKind);
    return new OfflineListSqlFieldWrapper().addFields(query);
  }
}
