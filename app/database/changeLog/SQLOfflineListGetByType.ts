import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import { PLAYLIST_ITEM_LIST } from "./entityKindNumbers";
import { OfflineListSqlFieldWrapper } from "./OfflineListSqlFieldWrapper";

/** Edits of items of one kind. What was put into playlists goes with the playlists, whatever it is. */
export class SQLOfflineListGetByType extends SQL {
  constructor(private readonly kindNumber: number) {
    super();
  }

  override getSQL() {
    const { TABLE, ENTITY_TYPE, TYPE } = ALIAS.OFFLINE_LIST;
    const query = this.createSQL()
      .from(TABLES.OFFLINE_LIST, TABLE)
      .where(`${ENTITY_TYPE} = ?`, this.kindNumber)
      .where(`${TYPE} <> ?`, PLAYLIST_ITEM_LIST);
    return new OfflineListSqlFieldWrapper().addFields(query);
  }
}
