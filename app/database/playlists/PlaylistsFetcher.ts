/*
 * Reads playlists and their items from the local database, both for display and for sending
 * changes to the server. The lookups build a query object, turn it into a statement and hand it to
 * `database`. The two sync methods start from the change log instead: its `flag` separates what
 * still exists from what was removed, and `additional` holds the playlist's UUID. Neither of them
 * clears the log or writes to the database.
 */
import { CurrentDatabase } from "../CurrentDatabase";
import { entityKindNumber, PLAYLIST_ITEM_LIST } from "../changeLog/entityKindNumbers";
import type { OfflineContentFetcher } from "../changeLog/OfflineContentFetcher";
import { VALUES } from "../schema/VALUES";
import type { PlaylistType } from "./PlaylistType";
import {
  SQLPlaylistItemsCount,
  SQLPlaylistsAll,
  SQLPlaylistsByIds,
  SQLPlaylistsByUUIDs,
  SQLPlaylistsIDsContainEntity,
} from "./playlistQueries";

interface ChangedPlaylists {
  /** The UUIDs of deleted playlists. */
  deleted: string[];
  changed: { uuid: string; created_at: number; title: string }[];
}

interface ChangedPlaylistItem {
  playlist_uuid: string;
  entity_type: string;
  added_at: number;
  entity_id: number;
}

interface ChangedPlaylistItems {
  added: ChangedPlaylistItem[];
  removed: ChangedPlaylistItem[];
}

type ChangeLog = Pick<OfflineContentFetcher, "getContent">;

/**
 * The kinds that `convertEntityType` can recognise. An item of a kind that isn't listed here is
 * reported as "unknown".
 */
const ITEM_KINDS = [VALUES.CONTENT, VALUES.FLASHCARD, VALUES.PLAYLIST];

export class PlaylistsFetcher {
  constructor(private readonly database = CurrentDatabase) {}

  /** Returns the newest playlists first. */
  fetchAllPlaylists(): Promise<PlaylistType[]> {
    return this.database.getList(new SQLPlaylistsAll().toSqlString());
  }

  /**
   * The query has no DISTINCT, so a playlist's ID would repeat if it had several rows for the same
   * item.
   */
  fetchIDsWithItem(kind: string, id: number): Promise<number[]> {
    return this.database.getColumn(new SQLPlaylistsIDsContainEntity(kind, id).toSqlString());
  }

  /**
   * Counts the rows in the item table rather than reading the `itemsCount` column of the playlist.
   */
  async fetchItemsCount(playlistId: number): Promise<number> {
    return (await this.database.getValue(new SQLPlaylistItemsCount(playlistId).toSqlString())) ?? 0;
  }

  async fetchPlaylistUUID(id: number): Promise<string | undefined> {
    return (await this.fetchPlaylist(id))?.uuid;
  }

  /**
   * The runtime type of the key picks the column: 5 is looked up as an ID, but "5" as a UUID.
   * Without a match the list is empty, so the result is undefined.
   */
  async fetchPlaylist(key: PlaylistType["id" | "uuid"]): Promise<PlaylistType | undefined> {
    const playlists =
      typeof key === "number" ? this.fetchPlaylistsByIDs([key]) : this.fetchPlaylistsByUUIDs([key]);
    return (await playlists)[0];
  }

  fetchPlaylistsByIDs(ids: readonly number[]): Promise<PlaylistType[]> {
    return this.database.getList(new SQLPlaylistsByIds(ids).toSqlString());
  }

  fetchPlaylistsByUUIDs(uuids: readonly string[]): Promise<PlaylistType[]> {
    return this.database.getList(new SQLPlaylistsByUUIDs(uuids).toSqlString());
  }

  /** Returns each changed playlist once, in its current state, and the UUIDs of deleted ones. */
  async fetchUpdatedPlaylistsDataToSync(changeLog: ChangeLog): Promise<ChangedPlaylists> {
    const rows = await changeLog.getContent(VALUES.PLAYLIST);
    const uuidsOf = (isChanged: boolean) =>
      rows
        .filter(({ flag }) => Boolean(flag) === isChanged)
        .map(({ additional }) => additional ?? "");
    // Log rows hold no title or date, so these are read from the playlist table. A UUID that is
    // logged twice still gives one playlist, and one that is no longer in the table gives none.
    const changed = await this.fetchPlaylistsByUUIDs(uuidsOf(true));
    return {
      deleted: uuidsOf(false),
      changed: changed.map(({ uuid, created, title }) => ({ uuid, created_at: created, title })),
    };
  }

  async fetchUpdatedItemsDataToSync(changeLog: ChangeLog): Promise<ChangedPlaylistItems> {
    const items: ChangedPlaylistItems = { added: [], removed: [] };
    for (const row of await changeLog.getContent(PLAYLIST_ITEM_LIST, true)) {
      items[row.flag ? "added" : "removed"].push({
        playlist_uuid: row.additional ?? "",
        entity_type: this.convertEntityType(row.entity_type),
        added_at: row.date,
        entity_id: Number(row.id),
      });
    }
    return items;
  }

  /** Converts a number from the change log to the kind of item. */
  convertEntityType(code: number | string | undefined): string {
    // `Number` lets 3 and "3" match the same kind. A missing code becomes NaN, which equals no
    // number, and so ends as "unknown".
    return ITEM_KINDS.find((kind) => entityKindNumber(kind) === Number(code)) ?? "unknown";
  }
}
