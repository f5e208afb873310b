import { ExploreSectionDataType } from "@/core/shared/ExploreSectionDataType";
import { ALIAS } from "@/database/schema/ALIAS";
import { TABLES } from "@/database/schema/TABLES";
import { VALUES } from "@/database/schema/VALUES";
import { contentRows, flashcardRows, playlistRows } from "../lists/entityRows";
import { SQLEntityList } from "../lists/SQLEntityList";

const { CONTENT, DOWNLOADED, FLASHCARD, LEARNING, USER_FLASHCARD } = ALIAS;

const NEWEST_FIRST = { order: "newest first" } as const;

/**
 * Videos and audio that are recently used, favorites, or both. Favorites that the learner has
 * removed from the recently used items have a negative date.
 */
const usedContents = () =>
  contentRows(`ABS(${LEARNING.ADD_DATE})`).join(
    TABLES.LEARNING,
    LEARNING.TABLE,
    `${LEARNING.ID} = ${CONTENT.ID}`,
  );

const userFlashcards = (date: string) =>
  flashcardRows(date).join(
    TABLES.USER_FLASHCARD,
    USER_FLASHCARD.TABLE,
    `${USER_FLASHCARD.ID} = ${FLASHCARD.ID}`,
  );

const isDownloaded = (id: string, ...types: string[]) =>
  [
    TABLES.DOWNLOADED,
    DOWNLOADED.TABLE,
    `${DOWNLOADED.OBJECT_ID} = ${id} AND ${DOWNLOADED.TYPE} IN (?) AND ${DOWNLOADED.STATUS} > 0`,
    types,
  ] as const;

/** The lists of the My Content page, newest items first. */
export const MY_CONTENT_LISTS = {
  /** Includes all of the learner's own sets, even if they have never been used. */
  [ExploreSectionDataType.RECENT]: () =>
    new SQLEntityList(
      [
        usedContents().where(`IFNULL(${LEARNING.ADD_DATE}, 0) >= 0`),
        flashcardRows().where(`${FLASHCARD.IS_OFFICIAL} = 0`),
      ],
      NEWEST_FIRST,
    ),
  [ExploreSectionDataType.FAVORITES]: () =>
    new SQLEntityList(
      [
        usedContents().where(`${LEARNING.IS_FAVORITE} = 1`),
        userFlashcards(FLASHCARD.PUBLISHED).where(`${USER_FLASHCARD.IS_FAVORITE} = 1`),
      ],
      NEWEST_FIRST,
    ),
  [ExploreSectionDataType.MY_FLASHCARDS]: () =>
    new SQLEntityList(
      [
        userFlashcards(USER_FLASHCARD.DATE_SUBSCRIBE)
          .where(`${FLASHCARD.IS_OFFICIAL} = 0`)
          .where(`${USER_FLASHCARD.IS_SUBSCRIBED} = 1`),
      ],
      NEWEST_FIRST,
    ),
  [ExploreSectionDataType.MY_PLAYLISTS]: () => new SQLEntityList([playlistRows()], NEWEST_FIRST),
  [ExploreSectionDataType.DOWNLOADED]: () =>
    new SQLEntityList(
      [
        contentRows(DOWNLOADED.DATE)
          .join(...isDownloaded(CONTENT.ID, VALUES.CONTENT, VALUES.AUDIO, VALUES.VIDEO))
          .group(CONTENT.ID),
        flashcardRows(DOWNLOADED.DATE)
          .join(...isDownloaded(FLASHCARD.ID, VALUES.FLASHCARD))
          .group(FLASHCARD.ID),
      ],
      NEWEST_FIRST,
    ),
};
