/*
 * Selects playlists, optionally limited to given IDs, UUIDs or both. The filters go into the query
 * first, then `addCommon` applies the limit and chooses between whole records and IDs.
 */
import { type CommonConditions, SQLRecords } from "../queries/SQLRecords";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { PlaylistSqlFieldWrapper } from "./PlaylistSqlFieldWrapper";

interface PlaylistConditions {
  ids?: readonly number[];
  uuids?: readonly string[];
}

const { PLAYLIST } = ALIAS;

export class SQLPlaylist extends SQLRecords {
  constructor(
    commonConditions?: CommonConditions,
    private readonly conditions: PlaylistConditions = {},
  ) {
    super(commonConditions);
  }

  override getSQL(): SelectBuilder {
    const { ids, uuids } = this.conditions;
    const query = this.createSQL().from(TABLES.PLAYLIST, PLAYLIST.TABLE);
    // An empty list still adds its condition, because just a missing list is skipped here.
    if (ids) query.where(`${PLAYLIST.ID} IN (?)`, ids);
    if (uuids) query.where(`${PLAYLIST.UUID} IN (?)`, uuids);
    return this.addCommon(query, PLAYLIST.ID, new PlaylistSqlFieldWrapper());
  }
}
