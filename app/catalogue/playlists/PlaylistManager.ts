/*
 * Edits playlists and favorites in the local database and tracks the changes for the server. Each
 * change runs in one transaction that both writes the rows and tracks the change, so the two
 * belong together. Afterwards, the matching section of My Content is flagged for reloading.
 * Favorites share the public methods through a reserved ID but take their own path, since they are
 * marked per item instead of being stored as playlist rows. Deleting a playlist or one of its
 * items also starts a sync; other changes leave that to the caller.
 */
import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import { MyContentSectionsStore } from "@/core/stores/reloadFlags";
import { OfflineTrackType } from "@/database/changeLog/OfflineDataManager";
import { EntityInformer } from "@/database/entities/EntityInformer";
import { PlaylistsFetcher } from "@/database/playlists/PlaylistsFetcher";
import type { PlaylistType } from "@/database/playlists/PlaylistType";
import { TABLES } from "@/database/schema/TABLES";
import { type EditTools, inTransaction } from "@/sync/inTransaction";
import { PlaylistSaver } from "@/sync/playlists/PlaylistSaver";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { SyncUnit } from "@/sync/SyncUnit";
import { forgetProgress } from "../progress/forgetProgress";
import { isFavorite, isFavoriteKind, markFavorite } from "./favorites";

/** ID of the favorites, which are handled like a playlist. */
export const FAVORITES_ID = 0;

/** Returns an item's kind and ID as playlists store them: videos and audio are "content". */
const itemOf = (tag: string) => EntityInformer.typeStringAndIdByTag(tag, true);

const saverOf = ({ inserter, remover, tableManager }: EditTools) =>
  new PlaylistSaver(inserter, remover, tableManager);

/**
 * Call this only after the transaction has finished, so that a page that reloads finds the new
 * rows.
 */
const reload = (section: "favorites" | "playlists") =>
  MyContentSectionsStore.getState().touch(section);

/**
 * Changes the learner's playlists and favorites. To send the changes to the server immediately,
 * call `syncPlaylistsWithServer` after the last one.
 */
export class PlaylistManager {
  private readonly fetcher = new PlaylistsFetcher();

  addEntityToFavorites(tag: string): Promise<void> {
    return this.changeFavorite(tag, true);
  }

  deleteFavoriteItem(tag: string): Promise<void> {
    return this.changeFavorite(tag, false);
  }

  addEntityToPlaylist(listId: number, tag: string): Promise<void> {
    return listId === FAVORITES_ID
      ? this.addEntityToFavorites(tag)
      : this.changeItem(listId, tag, true);
  }

  /** On a page that stays open, identify the playlist by its UUID: a sync may change its ID. */
  async deletePlaylistItem(playlist: PlaylistType["id" | "uuid"], tag: string): Promise<void> {
    // `fetchPlaylistsIDsWithEntity` can return this ID, so callers may pass its results here one
    // by one. No sync is started for favorites.
    if (playlist === FAVORITES_ID) return this.deleteFavoriteItem(tag);
    await this.changeItem(playlist, tag, false);
    inBackground(this.syncPlaylistsWithServer(), [LogTag.SYNC]);
  }

  /** Returns the ID of the new playlist. */
  async addNewPlaylist(title: string): Promise<number> {
    const id = await inTransaction(async (tools) => {
      const [newId, uuid] = await saverOf(tools).addNew(title);
      await tools.track(OfflineTrackType.PLAYLIST, { uuid, isAdd: true });
      return newId;
    });
    reload("playlists");
    return id;
  }

  async deletePlaylist(listId: number): Promise<void> {
    await inTransaction(async (tools) => {
      // The UUID has to be read before the row is deleted, because the tracked change identifies
      // the playlist by it. Without a UUID, nothing is deleted or tracked.
      const uuid = await this.fetcher.fetchPlaylistUUID(listId);
      if (!uuid) return;
      await saverOf(tools).deleteData([listId]);
      await forgetProgress(tools, "playlist", listId);
      await tools.track(OfflineTrackType.PLAYLIST, { uuid, isAdd: false });
    });
    reload("playlists");
    inBackground(this.syncPlaylistsWithServer(), [LogTag.SYNC]);
  }

  fetchAllPlaylists(): Promise<PlaylistType[]> {
    return this.fetcher.fetchAllPlaylists();
  }

  /** Includes `FAVORITES_ID` if the item is a favorite. */
  async fetchPlaylistsIDsWithEntity(tag: string): Promise<number[]> {
    const [kind, id = 0] = itemOf(tag);
    const ids = await this.fetcher.fetchIDsWithItem(kind, id);
    return (await isFavorite(kind, id)) ? [...ids, FAVORITES_ID] : ids;
  }

  /**
   * The units run one after another, and a failure skips the remaining ones.
   */
  async syncPlaylistsWithServer(): Promise<void> {
    const sync = SynchronizeManager.getInstance();
    // `LIST_CONTENT` also sends favorite videos and audio, `USER_FLASHCARD` favorite sets.
    for (const unit of [SyncUnit.PLAYLISTS, SyncUnit.LIST_CONTENT, SyncUnit.USER_FLASHCARD])
      await sync.syncUnit(unit);
  }

  private async changeFavorite(tag: string, isAdd: boolean): Promise<void> {
    const [type, id] = itemOf(tag);
    // Tags without an ID and kinds that can't be favorites are ignored without an error.
    if (id === undefined || !isFavoriteKind(type)) return;
    await inTransaction(async ({ inserter, track }) => {
      await markFavorite(inserter, type, id, isAdd);
      await track(OfflineTrackType.FAVORITE, { id, type, isAdd });
    });
    reload("favorites");
  }

  /**
   * Adds or removes one item. Both start by removing it, so adding an item twice leaves it in the
   * playlist once.
   */
  private async changeItem(
    playlist: PlaylistType["id" | "uuid"],
    tag: string,
    isAdd: boolean,
  ): Promise<void> {
    const [type, id] = itemOf(tag);
    if (id === undefined) return;
    await inTransaction(async (tools) => {
      const found = await this.fetcher.fetchPlaylist(playlist);
      // Adding to a missing playlist is an error, while removing from one leaves nothing to do.
      if (!found && isAdd) throw new Error(`Can't find playlist by ID: ${playlist}`);
      if (!found) return;
      const { id: listId, uuid } = found;
      const columns = { listId: "playlist", type: "entity_type", id: "entity" };
      await tools.remover.removeWithMap(TABLES.PLAYLIST_ITEM, columns, [{ listId, type, id }]);
      if (isAdd) await saverOf(tools).addItems(listId, uuid, [id], type);
      // Counts the rows after the edit instead of adjusting the old number: adding an item again
      // to a playlist of 3 still gives 3, where adding 1 would give 4.
      const count = await this.fetcher.fetchItemsCount(listId);
      await tools.inserter.insertFields(TABLES.PLAYLIST, ["pk", "items_count"], [[listId, count]]);
      // An emptied playlist must not keep the progress made with its former items.
      if (count === 0) await forgetProgress(tools, "playlist", listId);
      await tools.track(OfflineTrackType.PLAYLIST_ITEM, { id, type, uuid, isAdd });
    });
    reload("playlists");
  }
}
