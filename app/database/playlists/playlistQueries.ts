import {
  type CommonConditions,
  LabelledFields,
  SQLExploreAbstract,
  SQLRecords,
  type SqlFieldWrapper,
  textField,
} from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import { VALUES } from "../schema/VALUES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import type { PlaylistType } from "./PlaylistType";

const { PLAYLIST } = ALIAS;

const FIELDS: Record<keyof PlaylistType, string> = {
  id: PLAYLIST.ID,
  title: PLAYLIST.TITLE,
  uuid: PLAYLIST.UUID,
  created: PLAYLIST.CREATED,
  itemsCount: PLAYLIST.ITEMS_COUNT,
  entityType: textField(VALUES.PLAYLIST),
};

export class PlaylistSqlFieldWrapper extends LabelledFields {
  constructor() {
    super(FIELDS);
  }
}

interface PlaylistConditions {
  ids?: readonly number[];
  uuids?: readonly string[];
}

export class SQLPlaylist<C extends CommonConditions = object> extends SQLRecords<PlaylistType, C> {
  constructor(
    commonConditions?: C,
    private readonly conditions: PlaylistConditions = {},
  ) {
    super(commonConditions);
  }

  override getSQL(): SelectBuilder {
    const { ids, uuids } = this.conditions;
    const query = this.createSQL().from(TABLES.PLAYLIST, PLAYLIST.TABLE);
    if (ids) query.where(`${PLAYLIST.ID} IN (?)`, ids);
    if (uuids) query.where(`${PLAYLIST.UUID} IN (?)`, uuids);
    return this.addCommon(query, PLAYLIST.ID, new PlaylistSqlFieldWrapper());
  }
}

abstract class SQLPlaylistsBy extends SQLExploreAbstract<PlaylistType> {
  constructor(
    private readonly column: string,
    private readonly keys: readonly (number | string)[],
  ) {
    super();
  }

  override getFieldWrapper(): SqlFieldWrapper {
    return new PlaylistSqlFieldWrapper();
  }

  override getSQL(): SelectBuilder {
    return this.createSQL()
      .from(TABLES.PLAYLIST, PLAYLIST.TABLE)
      .where(`${this.column} IN (?)`, this.keys);
  }
}

export class SQLPlaylistsByIds extends SQLPlaylistsBy {
  constructor(ids: readonly number[]) {
    super(PLAYLIST.ID, ids);
  }
}

export class SQLPlaylistsByUUIDs extends SQLPlaylistsBy {
  constructor(uuids: readonly string[]) {
    super(PLAYLIST.UUID, uuids);
  }
}
