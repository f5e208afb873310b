/*
 * Checks the server's playlists and stores them beside those created on the device. A playlist is
 * known by two keys: its ID, which can change when the server answers, and its UUID, which stays.
 * Item rows carry both, so they can be found by either. `saveFromServer` depends on its order:
 * delete, remove what will be replaced, renumber clashing playlists, and insert last.
 */
import { type Infer, read } from "@/api/responseReaders";
import { DateManager } from "@/core/helpers/DateManager";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { PlaylistsFetcher } from "@/database/playlists/PlaylistsFetcher";
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import type { DatabaseRemoveHelper } from "@/database/writing/DatabaseRemoveHelper";
import type { DatabaseTableManager } from "@/database/writing/DatabaseTableManager";
import { DatabaseUpdateHelper } from "@/database/writing/DatabaseUpdateHelper";
import { random } from "@/platform/random";

const readItem = read.record({ id: read.number, type: read.text }, { added_at: read.number });
/**
 * The fields in the second argument may be absent, those in the first may not.
 */
const readPlaylist = read.record(
  { id: read.number, uuid: read.text, items: read.list(readItem) },
  { title: read.text, created_at: read.number },
);
export const readPlaylists = read.record({
  data: read.record(
    /** IDs of playlists that were deleted on other devices. */
    { deleted: read.list(read.number) },
    { playlists: read.list(readPlaylist) },
  ),
});

/**
 * The rows built in `addNew`, `addItems` and `saveFromServer` are plain arrays, so their values
 * must follow the order of these columns.
 */
const PLAYLIST_COLUMNS = ["pk", "uuid", "title", "created", "items_count"];
const ITEM_COLUMNS = ["playlist", "playlist_uuid", "entity", "entity_type", "added"];

export class PlaylistSaver {
  private readonly fetcher: PlaylistsFetcher;

  constructor(
    private readonly insertHelper: DatabaseInsertHelper,
    private readonly removeHelper: DatabaseRemoveHelper,
    private readonly tableManager: DatabaseTableManager,
    private readonly database = CurrentDatabase,
  ) {
    this.fetcher = new PlaylistsFetcher(database);
  }

  /**
   * Creates an empty playlist with the next free ID: 42 if the last one is 41, or 1 if there is
   * none. The ID is provisional, because `saveFromServer` may replace or renumber it. Code that
   * must recognize the playlist after a sync needs the UUID.
   */
  async addNew(
    title: string,
    tableManager = this.tableManager,
  ): Promise<[id: number, uuid: string]> {
    const id = ((await tableManager.getLastId(TABLES.PLAYLIST)) ?? 0) + 1;
    const uuid = random.uuid().toUpperCase();
    const row = [id, uuid, title, new DateManager().currentTimestamp(), 0];
    await this.insertHelper.insertFields(TABLES.PLAYLIST, PLAYLIST_COLUMNS, [row]);
    return [id, uuid];
  }

  /**
   * Both keys must belong to the same playlist, since later steps find items by one or the other.
   * Items added in one call share a timestamp.
   */
  async addItems(
    playlistId: number,
    playlistUUID: string,
    entityIds: readonly number[],
    entityType: string,
  ): Promise<void> {
    const now = new DateManager().currentTimestamp();
    await this.insertHelper.insertFields(
      TABLES.PLAYLIST_ITEM,
      ITEM_COLUMNS,
      entityIds.map((id) => [playlistId, playlistUUID, id, entityType, now]),
    );
  }

  /**
   * Saves the server's playlists. Keeps playlists that the server doesn't know yet, and those that
   * the learner has edited since the request (`editedUUIDs`).
   */
  async saveFromServer(
    { data }: Infer<typeof readPlaylists>,
    editedUUIDs: ReadonlySet<string> = new Set(),
  ): Promise<void> {
    // A new playlist may have the ID of a deleted one, and must not be deleted in its place.
    const edited = await this.fetcher.fetchPlaylistsByUUIDs([...editedUUIDs]);
    const editedIds = new Set(edited.map(({ id }) => id));
    await this.deleteData(data.deleted.filter((id) => !editedIds.has(id)));
    const playlists = (data.playlists ?? []).filter(({ uuid }) => !editedUUIDs.has(uuid));
    const uuids = playlists.map(({ uuid }) => uuid);
    // Matches by UUID because the IDs can differ: a playlist with the local ID 7 may come back as
    // 3000. Its items go too, so the server's list replaces the local one and isn't merged with
    // it.
    await this.removeHelper.removeWithFieldData(TABLES.PLAYLIST, "uuid", uuids);
    await this.removeHelper.removeWithFieldData(TABLES.PLAYLIST_ITEM, "playlist_uuid", uuids);
    // Has to run after the removal, or playlists that are about to be replaced would be
    // renumbered, and before the inserts, or the server's own rows would be.
    await this.makeRoom(playlists.map(({ id }) => id));
    const items = playlists.flatMap(({ id, uuid, items }) =>
      items.map((item) => [id, uuid, item.id, item.type, item.added_at]),
    );
    await this.insertHelper.insertFields(TABLES.PLAYLIST_ITEM, ITEM_COLUMNS, items);
    await this.insertHelper.insertFields(
      TABLES.PLAYLIST,
      PLAYLIST_COLUMNS,
      playlists.map(({ id, uuid, title, created_at, items }) => [
        id,
        uuid,
        title,
        created_at,
        items.length,
      ]),
    );
  }

  /**
   * Removes the items as well, which are found by the playlist's ID and not by its UUID.
   */
  async deleteData(ids: readonly number[]): Promise<void> {
    await this.removeHelper.removeWithIDs(TABLES.PLAYLIST, ids);
    await this.removeHelper.removeWithFieldData(TABLES.PLAYLIST_ITEM, "playlist", ids);
  }

  /**
   * Gives new IDs to playlists that the server doesn't know yet, if the server uses their IDs for
   * other playlists.
   */
  private async makeRoom(ids: readonly number[]): Promise<void> {
    // Rows with the server's UUIDs are gone by now, so a playlist that still has one of these IDs
    // is a different one.
    const numberedHere = await this.fetcher.fetchPlaylistsByIDs(ids);
    if (!numberedHere.length) return;
    // Counts from the highest ID on either side, so that new IDs clash with neither. If the last
    // local ID is 5 and the server sends 3, 5 and 9, the local playlists 3 and 5 become 10 and 11.
    const last = Math.max((await this.tableManager.getLastId(TABLES.PLAYLIST)) ?? 0, ...ids);
    const numbers = new Map(numberedHere.map(({ id }, index) => [id, last + index + 1]));
    const updater = new DatabaseUpdateHelper(await this.database.get());
    await updater.updateFieldWithCase(TABLES.PLAYLIST, "pk", numbers);
    // Uses the same map as the playlists, otherwise the items would be left with the server's
    // playlist of that ID.
    await updater.updateFieldWithCase(TABLES.PLAYLIST_ITEM, "playlist", numbers);
  }
}
