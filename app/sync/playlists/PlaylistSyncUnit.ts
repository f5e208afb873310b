/*
 * Sends the learner's playlist edits to the server and stores the playlists it returns. The
 * request is built from the change log and the database. When the answer comes, playlists edited
 * in the meantime are left out of the saving, the log is cleared, and the lists on screen are told
 * to reload once the saving is done.
 */
import { MyContentSectionsStore } from "@/core/stores/reloadFlags";
import { PLAYLIST_ITEM_LIST } from "@/database/changeLog/entityKindNumbers";
import type { OfflineContentFetcher } from "@/database/changeLog/OfflineContentFetcher";
import type { PlaylistsFetcher } from "@/database/playlists/PlaylistsFetcher";
import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { betweenTransactions } from "../inTransaction";
import { ApiAccessUserList } from "../requests/ApiAccessList";
import { SyncUnit } from "../SyncUnit";
import { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";
import { type PlaylistSaver, readPlaylists } from "./PlaylistSaver";

const KIND = "playlist";

export class PlaylistSyncUnit extends AbstractParentSyncUnit {
  protected override syncUnit = SyncUnit.PLAYLISTS;

  constructor(
    dates: SyncDatesManger,
    private readonly changeLog: OfflineContentFetcher,
    private readonly fetcher: PlaylistsFetcher,
    private readonly saver: PlaylistSaver,
  ) {
    super(dates);
  }

  protected override async proceed(): Promise<void> {
    // Reads playlists and items in one turn, so that no transaction can change one between the two
    // reads.
    const request = await betweenTransactions(async () =>
      ApiAccessUserList.updateUserPlaylistRequest(
        await this.fetcher.fetchUpdatedPlaylistsDataToSync(this.changeLog),
        await this.fetcher.fetchUpdatedItemsDataToSync(this.changeLog),
      ),
    );
    await this.exchange(request, readPlaylists, async (response) => {
      // The edits are collected before the log is cleared below, because they decide which
      // playlists the answer may not overwrite.
      await this.saver.saveFromServer(response, await this.getEditedSince());
      await this.changeLog.clearContent(KIND);
      await this.changeLog.clearContent(PLAYLIST_ITEM_LIST, true);
      // Reload the lists even if nothing else has changed, because playlists may have new IDs.
      this.afterSaving(() => MyContentSectionsStore.getState().touch("playlists"));
    });
  }

  /**
   * Returns the UUIDs of playlists with new edits. Edits of items count too, since saving a
   * playlist also replaces its items. Several edits of one playlist give one entry.
   */
  private async getEditedSince(): Promise<Set<string>> {
    const edits = [
      ...(await this.changeLog.getNewContent(KIND)),
      ...(await this.changeLog.getNewContent(PLAYLIST_ITEM_LIST, true)),
    ];
    return new Set(edits.map(({ additional }) => additional ?? ""));
  }
}
