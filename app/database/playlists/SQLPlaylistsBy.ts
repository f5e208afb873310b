/*
 * Looks up playlists by a list of IDs or UUIDs. The subclasses differ just in the column they pass
 * to the shared base, which builds the filter and supplies the playlist fields.
 */
import type { SqlFieldWrapper } from "../queries/SQL";
import { SQLExploreAbstract } from "../queries/SQLExploreAbstract";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { PlaylistSqlFieldWrapper } from "./PlaylistSqlFieldWrapper";

const { PLAYLIST } = ALIAS;

/**
 * The column becomes part of the SQL text, so pass a constant from `ALIAS`. The keys are handed
 * over separately as values.
 */
abstract class SQLPlaylistsBy extends SQLExploreAbstract {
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
