import { DateManager } from "@/core/helpers/DateManager";
import { GUEST_ID } from "@/core/session/User";
import type { SyncUnit } from "@/sync/SyncUnit";
import { entityKindNumber, PLAYLIST_ITEM_LIST } from "../changeLog/entityKindNumbers";
import type { Database } from "../Database";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";

const { USER } = ALIAS;
const { VOCAB: exchanged } = USER.SYNC_DATES;
const LOG = TABLES.OFFLINE_LIST;
const CONTENT_ENTRIES = `${LOG} WHERE entitytype = ${entityKindNumber("content")}`;
const SET_ENTRIES = `${LOG} WHERE entitytype = ${entityKindNumber("flashcard")}`;

type Unit = Exclude<keyof typeof SyncUnit, "UNDEFINED">;

/**
 * Selects the unsent rows of each kind of data: the part of a query after `FROM`, or undefined if
 * there never are any. A sign-out may delete all other rows.
 *
 * The databases of other languages send their data in this order. New flashcard sets come first,
 * because other changes refer to the IDs that the sets get.
 */
export const WAITING_ROWS: Readonly<Record<Unit, string | undefined>> = {
  // From here to DAILY_GOAL, rows are deleted or marked as sent once the server has received them.
  LIST_FLASHCARDS: `${SET_ENTRIES} AND listtype = 'now-learning'`,
  USER_FLASHCARD: `${SET_ENTRIES} AND listtype = 'favorite'`,
  PLAYLISTS: `${LOG} WHERE listtype IN ('playlist', '${PLAYLIST_ITEM_LIST}')`,
  LIST_CONTENT: CONTENT_ENTRIES,
  FLUENCY: `${LOG} WHERE entitytype = ${entityKindNumber("answer")}`,
  // The other rows of this table are words, which VOCAB finds by their dates.
  CONTENT_STATUS: `${TABLES.OFFLINE_CONNECTION} WHERE type = 'contentStatus'`,
  DAILY_GOAL: `${TABLES.GAME_POINTS} WHERE is_synced IS NOT 1`,
  // Words aren't marked when they have been sent. They count as unsent if a word has changed since
  // the last sync, or if the date of that sync is in the future, because the clock was ahead.
  VOCAB: `${TABLES.USER} ${USER.TABLE} WHERE ${USER.ID} <> ${GUEST_ID}
    AND (SELECT max(adddate) FROM ${TABLES.VOCAB}) >= iif(${exchanged} <= ?, ${exchanged}, 0)`,
  ALTERNATIVE_WORDS: undefined,
  ASSIGNMENTS: undefined,
  COMPREHENSIBLE: undefined,
  CONTENT_VIEWS: undefined,
  CTR_SORT: undefined,
  DEFINITIONS: undefined,
  EXAMPLES: undefined,
  JAPANESE_MAPPING: undefined,
  LINGUISTIC: undefined,
  LIST_COURSES: undefined,
  PROGRESS: undefined,
  RATING: undefined,
  RECOMBEE: undefined,
  SCHOOL_PROGRESS: undefined,
  TOPICS: undefined,
  USER_ACHIEVEMENTS: undefined,
  USER_DATA_AND_SETTINGS: undefined,
  WORD_ITEM: undefined,
};

const QUERY = Object.entries(WAITING_ROWS)
  .filter(([, rows]) => rows)
  .map(([unit, rows]) => `SELECT '${unit}' WHERE EXISTS (SELECT 1 FROM ${rows})`)
  .join(" UNION ALL ");

/** Returns the kinds of data that may have changes that the server hasn't received. */
export const findUnsent = (database: Database): Promise<Unit[]> =>
  database.getColumn(QUERY, [new DateManager().currentTimestamp()]);
