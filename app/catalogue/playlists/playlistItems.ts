import type { PlaylistType } from "@/database/playlists/PlaylistType";
import { ALIAS } from "@/database/schema/ALIAS";
import { TABLES } from "@/database/schema/TABLES";
import { VALUES } from "@/database/schema/VALUES";
import { contentRows, flashcardRows } from "../lists/entityRows";
import { SQLEntityList } from "../lists/SQLEntityList";

const { CONTENT, FLASHCARD, PLAYLIST_ITEM } = ALIAS;

const isInPlaylist = (id: string, type: string, playlist: PlaylistType["id" | "uuid"]) => {
  const key =
    typeof playlist === "number" ? PLAYLIST_ITEM.PLAYLIST_ID : PLAYLIST_ITEM.PLAYLIST_UUID;
  return [
    TABLES.PLAYLIST_ITEM,
    PLAYLIST_ITEM.TABLE,
    `${PLAYLIST_ITEM.ENTITY_ID} = ${id} AND ${PLAYLIST_ITEM.ENTITY_TYPE} = ? AND ${key} = ?`,
    type,
    playlist,
  ] as const;
};

/** Sort key: items that were added in the same second keep their order. */
const PLACE = `${PLAYLIST_ITEM.DATE_ADDED} * 1000000 + ${PLAYLIST_ITEM.ID}`;

/** Returns a query for the items of a playlist, in the order in which the learner added them. */
export const playlistItems = (
  playlist: PlaylistType["id" | "uuid"],
  limit?: number,
): SQLEntityList =>
  new SQLEntityList(
    [
      contentRows(PLACE)
        .join(...isInPlaylist(CONTENT.ID, VALUES.CONTENT, playlist))
        .group(CONTENT.ID),
      flashcardRows(PLACE)
        .join(...isInPlaylist(FLASHCARD.ID, VALUES.FLASHCARD, playlist))
        .group(FLASHCARD.ID),
    ],
    { order: "oldest first", limit },
  );
