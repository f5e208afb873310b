import { ArrayHelper } from "@/core/helpers/ArrayHelper";
import { failureJson } from "@/core/logging/failureJson";
import { LogFactory } from "@/core/logging/LogFactory";
import { MyContentSectionsStore } from "@/core/stores/reloadFlags";
import type { OfflineListType } from "@/database/changeLog/changeLogQueries";
import { PLAYLIST_ITEM_LIST } from "@/database/changeLog/entityKindNumbers";
import type { OfflineContentFetcher } from "@/database/changeLog/OfflineContentFetcher";
import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { ApiAccessList } from "../requests/ApiAccessList";
import { SyncUnit } from "../SyncUnit";
import type { SearchCacheFlusher } from "../searchCache/SearchCacheFlusher";
import { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";
import { type ListedContent, readContentList, readContents } from "./ContentListResponse";
import type { ContentSaver } from "./ContentSaver";

const KIND = "content";
const PART_SIZE = 1000;

interface Listener {
  run(): void;
}

/** Syncs the catalog of videos and audio, and the learner's favorite and recently used items. */
export class ContentListSyncUnit extends AbstractParentSyncUnit {
  protected override syncUnit = SyncUnit.LIST_CONTENT;

  constructor(
    dates: SyncDatesManger,
    private readonly changeLog: OfflineContentFetcher,
    private readonly saver: ContentSaver,
    private readonly searchCache: SearchCacheFlusher,
    private readonly listeners: readonly Listener[],
  ) {
    super(dates);
  }

  protected override async proceed(): Promise<void> {
    const request = ApiAccessList.getContentRequest(
      await this.getEdits(),
      this.lastSyncedTimestamp,
      await this.getLastBrowseSyncDate(),
    );
    await this.exchange(request, readContentList, async ({ actions }) => {
      const newer = await this.changeLog.getNewContent(KIND);
      const favorite = withoutEdited(actions.favorite, newer, "favorite");
      const nowLearning = withoutEdited(actions["now-learning"], newer, "now-learning");
      await this.saver.saveFromServer({
        actions: { browse: [], favorite, "now-learning": nowLearning },
      });
      const wasChanged = await this.saveContents(actions.browse);
      await this.changeLog.clearContent(KIND);
      if (wasChanged) for (const listener of this.listeners) this.afterSaving(() => listener.run());
      else if (favorite?.length || nowLearning?.length)
        this.afterSaving(() => MyContentSectionsStore.getState().touch("recent"));
    });
  }

  /**
   * Saves items in batches, so that the app responds to touches in between. Returns whether there
   * were any items to save.
   */
  private async saveContents(contents: readonly unknown[]): Promise<boolean> {
    let wasChanged = false;
    for (const part of ArrayHelper.splitArrayToChunks(contents, PART_SIZE)) {
      const saved = await this.saver.saveFromServer({ actions: { browse: readContents(part) } });
      wasChanged ||= saved.wasChanged;
    }
    // Not in `afterSaving`, which only runs for the current language: searches in other languages
    // have to find the new items, too.
    if (wasChanged) await this.searchCache.flush();
    return wasChanged;
  }

  /**
   * Returns the unsent edits to the learner's lists, including the videos and audio added to
   * playlists or removed from them. `PlaylistSyncUnit` also sends the edits to playlists, and then
   * clears them from the change log.
   */
  private async getEdits(): Promise<OfflineListType[]> {
    const kindNumber = this.changeLog.convertEntityTypeToNumber(KIND);
    const inPlaylists = await this.changeLog.getContent(PLAYLIST_ITEM_LIST, true);
    return [
      ...(await this.changeLog.getContent(KIND)),
      ...inPlaylists.filter(({ entity_type }) => entity_type === kindNumber),
    ];
  }

  protected override onError(error: unknown): void {
    const message = `Content List sync error: ${failureJson(error)}`;
    LogFactory.getOuter().error(message);
    super.onError(message);
  }
}

/**
 * Leaves out items that the learner has changed since the request, so that the response doesn't
 * undo these changes.
 */
function withoutEdited(
  entries: ListedContent[] | undefined,
  edits: readonly OfflineListType[],
  list: string,
): ListedContent[] | undefined {
  const edited = new Set(edits.filter(({ type }) => type === list).map(({ id }) => id));
  return entries?.filter(({ content_id }) => !edited.has(content_id));
}
