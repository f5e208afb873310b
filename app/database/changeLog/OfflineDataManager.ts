import { DatabaseToolsFactory } from "../DatabaseToolsFactory";
import { PLAYLIST_ITEM_LIST } from "./entityKindNumbers";
import { OfflineConnectionSaver } from "./OfflineConnectionSaver";

/** The kinds of edits that `track` adds to the change log. */
export enum OfflineTrackType {
  FAVORITE,
  PLAYLIST,
  PLAYLIST_ITEM,
  RECENTLY_USED,
  REFRESH_USER_FLASHCARD,
}

interface ItemChange {
  id: number;
  /** The kind of item, such as "content" or "flashcard". */
  type: string;
  isAdd: boolean;
}

/** The data to pass to `track` for each kind of edit. */
interface Changes {
  [OfflineTrackType.FAVORITE]: ItemChange;
  [OfflineTrackType.RECENTLY_USED]: ItemChange;
  /**
   * `words` contains the definitions that were added or removed. Without it, the whole set counts
   * as changed.
   */
  [OfflineTrackType.REFRESH_USER_FLASHCARD]: {
    flashcardId: number;
    isAdd: boolean;
    words?: readonly number[];
  };
  [OfflineTrackType.PLAYLIST]: { uuid: string; isAdd: boolean };
  [OfflineTrackType.PLAYLIST_ITEM]: ItemChange & { uuid: string };
}

type Row = [objectId: number, kind: string, listKind: string, isAdd: boolean, additional?: string];
type RowsOf = { [Type in OfflineTrackType]: (change: Changes[Type]) => Row };

const NO_ID = -1;

const ROWS: RowsOf = {
  [OfflineTrackType.FAVORITE]: ({ id, type, isAdd }) => [id, type, "favorite", isAdd],
  [OfflineTrackType.RECENTLY_USED]: ({ id, type, isAdd }) => [id, type, "now-learning", isAdd],
  [OfflineTrackType.REFRESH_USER_FLASHCARD]: ({ flashcardId, isAdd, words }) => [
    flashcardId,
    "flashcard",
    "now-learning",
    isAdd,
    words && JSON.stringify(words),
  ],
  [OfflineTrackType.PLAYLIST]: ({ uuid, isAdd }) => [NO_ID, "playlist", "playlist", isAdd, uuid],
  [OfflineTrackType.PLAYLIST_ITEM]: ({ id, type, uuid, isAdd }) => [
    id,
    type,
    PLAYLIST_ITEM_LIST,
    isAdd,
    uuid,
  ],
};

/**
 * Adds the learner's edits to the change log, where they stay until the server has received them.
 * Throws if an edit can't be saved.
 */
export class OfflineDataManager {
  private readonly saver = new OfflineConnectionSaver();

  async track<Type extends OfflineTrackType>(type: Type, change: Changes[Type]): Promise<void> {
    const row = ROWS[type]?.(change);
    if (!row) return;
    const { inserter } = await DatabaseToolsFactory.getAllTools();
    await this.saver.addContent(inserter, ...row);
  }
}
