/*
 * Builds the queries on playlists and on the items in them. Queries for playlist records share one
 * field map, so their rows have the shape of `PlaylistType`, while the two item queries return a
 * single labelled column. The objects just describe SQL: `toSqlString` makes the statement, and
 * the caller runs it.
 */
import {
  type CommonConditions,
  LabelledFields,
  SQL,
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

const { PLAYLIST, PLAYLIST_ITEM } = ALIAS;

/**
 * The `Record` type makes the compiler demand an expression for each property of `PlaylistType`.
 * `entityType` isn't read from a column but is a constant text, the same in each row.
 */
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

/**
 * If both lists are given, a playlist has to match both, since each adds its own condition.
 */
interface PlaylistConditions {
  ids?: readonly number[];
  uuids?: readonly string[];
}

export class SQLPlaylist<C extends CommonConditions = object> extends SQLRecords<
  PlaylistType,
  C,
  PlaylistConditions
> {
  override getSQL(): SelectBuilder {
    const { ids, uuids } = this.conditions;
    const query = this.createSQL().from(TABLES.PLAYLIST, PLAYLIST.TABLE);
    // Tests for a missing list, not an empty one: `[]` still adds the condition, so it doesn't
    // turn into a query for all playlists.
    if (ids) query.where(`${PLAYLIST.ID} IN (?)`, ids);
    if (uuids) query.where(`${PLAYLIST.UUID} IN (?)`, uuids);
    return this.addCommon(query, PLAYLIST.ID, new PlaylistSqlFieldWrapper());
  }
}

/**
 * The empty common conditions mean whole records and no limit. No order is set either, so callers
 * shouldn't expect the playlists in the order of `ids`.
 */
export class SQLPlaylistsByIds extends SQLPlaylist {
  constructor(ids: readonly number[]) {
    super({}, { ids });
  }
}

export class SQLPlaylistsByUUIDs extends SQLPlaylist {
  constructor(uuids: readonly string[]) {
    super({}, { uuids });
  }
}

/** All playlists, sorted by creation date. */
export class SQLPlaylistsAll extends SQLExploreAbstract<PlaylistType> {
  /**
   * False puts the newest playlists first.
   */
  constructor(private readonly orderByCreatedAsc = false) {
    super();
  }

  override getFieldWrapper(): SqlFieldWrapper {
    return new PlaylistSqlFieldWrapper();
  }

  override getSQL(): SelectBuilder {
    return this.createSQL()
      .from(TABLES.PLAYLIST, PLAYLIST.TABLE)
      .order(PLAYLIST.CREATED, this.orderByCreatedAsc);
  }
}

/**
 * Both conditions are needed, because items of different kinds may have the same ID.
 */
export class SQLPlaylistsIDsContainEntity extends SQL<{ id: number }> {
  constructor(
    private readonly kind: string,
    private readonly id: number,
  ) {
    super();
  }

  override getSQL(): SelectBuilder {
    return this.createSQL()
      .from(TABLES.PLAYLIST_ITEM, PLAYLIST_ITEM.TABLE)
      .field(PLAYLIST_ITEM.PLAYLIST_ID, "id")
      .where(`${PLAYLIST_ITEM.ENTITY_TYPE} = ?`, this.kind)
      .where(`${PLAYLIST_ITEM.ENTITY_ID} = ?`, this.id);
  }
}

export class SQLPlaylistItemsCount extends SQL<{ count: number }> {
  constructor(private readonly playlistId: number) {
    super();
  }

  override getSQL(): SelectBuilder {
    return this.createSQL()
      .from(TABLES.PLAYLIST_ITEM, PLAYLIST_ITEM.TABLE)
      .field("COUNT(*)", "count")
      .where(`${PLAYLIST_ITEM.PLAYLIST_ID} = ?`, this.playlistId);
  }
}
