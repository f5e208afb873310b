import { DatabaseToolsFactory } from "../DatabaseToolsFactory";
import { PLAYLIST_ITEM_LIST } from "./entityKindNumbers";
import { OfflineConnectionSaver } from "./OfflineConnectionSaver";

/** The kinds of list edits that the offline change log keeps. */
export enum OfflineTrackType {
  FAVORITE,
  PLAYLIST,
  PLAYLIST_ITEM,
  RECENTLY_USED,
  REFRESH_USER_FLASHCARD,
}

interface ItemChange {
  id: number;
  /** "content", "flashcard" and the like. */
  type: string;
  isAdd: boolean;
}

/** What is told about each kind of edit. */
interface Changes {
  [OfflineTrackType.FAVORITE]: ItemChange;
  [OfflineTrackType.RECENTLY_USED]: ItemChange;
  /** With the words that came into the set or left it, where it is one of those edits. */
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

/** The log of the learner's list edits. Each stays until the server has it. What can't be noted is thrown. */
export class OfflineDataManager {
  private readonly saver = new OfflineConnectionSaver();

  async track<Type extends OfflineTrackType>(type: Type, change: Changes[Type]): Promise<void> {
    const row = ROWS[type]?.(change);
    if (!row) return;
    const { inserter } = await DatabaseToolsFactory.getAllTools();
    await this.saver.addContent(inserter, ...row);
  }
}
