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
 * Which rows of each kind of data wait for the server, if any: a sign-out may clear what isn't named here.
 * They go in this order: new sets get their numbers first, as others name them.
 */
export const WAITING_ROWS: Readonly<Record<Unit, string | undefined>> = {
  // These go when the server has heard of them.
  LIST_FLASHCARDS: `${SET_ENTRIES} AND listtype = 'now-learning'`,
  USER_FLASHCARD: `${SET_ENTRIES} AND listtype = 'favorite'`,
  PLAYLISTS: `${LOG} WHERE listtype IN ('playlist', '${PLAYLIST_ITEM_LIST}')`,
  LIST_CONTENT: CONTENT_ENTRIES,
  FLUENCY: `${LOG} WHERE entitytype = ${entityKindNumber("answer")}`,
  // The other rows of this table are words, which VOCAB finds by their dates.
  CONTENT_STATUS: `${TABLES.OFFLINE_CONNECTION} WHERE type = 'contentStatus'`,
  DAILY_GOAL: `${TABLES.GAME_POINTS} WHERE is_synced IS NOT 1`,
  // Words stay: the time of their last change tells. An exchange later than now is that of a clock that
  // was ahead: nobody knows what has changed since.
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

/** The kinds of data of which the server may not have heard everything yet. */
export const findUnsent = (database: Database): Promise<Unit[]> =>
  database.getColumn(QUERY, [new DateManager().currentTimestamp()]);
