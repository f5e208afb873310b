import { DateManager } from "@/core/helpers/DateManager";
import { GUEST_ID } from "@/core/session/User";
import { FLASHCARD_ALIAS_TEMP_VALUE_MIN } from "@/core/shared/constants";
import type { SyncUnit } from "@/sync/SyncUnit";
import { entityKindNumber, PLAYLIST_ITEM_LIST } from "../changeLog/entityKindNumbers";
import type { Database } from "../Database";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";

const { USER } = ALIAS;
const DATES = USER.SYNC_DATES;
const LOG = TABLES.OFFLINE_LIST;
const CONTENT_ENTRIES = `${LOG} WHERE entitytype = ${entityKindNumber("content")}`;
const SET_ENTRIES = `${LOG} WHERE entitytype = ${entityKindNumber("flashcard")}`;

/** What lists a set that the server hasn't numbered yet waits for its number, past exchanges of the list. */
const LISTED = `iif(obj_id >= ${FLASHCARD_ALIAS_TEMP_VALUE_MIN}, obj_id, date)`;

interface Kind {
  unit: keyof typeof SyncUnit;
  rows: string;
  /** The time of the change. */
  changed: string;
  /** When the kind was exchanged last. */
  exchanged: string;
}

/** What learners change. New sets get their numbers first: the kinds below them name sets. */
const KINDS: readonly Kind[] = [
  {
    unit: "LIST_FLASHCARDS",
    rows: `${SET_ENTRIES} AND listtype = 'now-learning'`,
    changed: "date",
    exchanged: DATES.FLASHCARDS,
  },
  {
    unit: "USER_FLASHCARD",
    rows: `${SET_ENTRIES} AND listtype = 'favorite'`,
    changed: LISTED,
    exchanged: DATES.USER_FLASHCARD,
  },
  {
    unit: "PLAYLISTS",
    rows: `${LOG} WHERE listtype IN ('playlist', '${PLAYLIST_ITEM_LIST}')`,
    changed: LISTED,
    exchanged: DATES.PLAYLIST,
  },
  { unit: "LIST_CONTENT", rows: CONTENT_ENTRIES, changed: "date", exchanged: DATES.LIST },
  { unit: "VOCAB", rows: TABLES.VOCAB, changed: "adddate", exchanged: DATES.VOCAB },
  {
    unit: "FLUENCY",
    rows: TABLES.FLUENCY,
    changed: "max(ifnull(last_answer, 0), ifnull(alknadddate, 0))",
    exchanged: DATES.FLUENCY,
  },
  {
    unit: "CONTENT_STATUS",
    rows: TABLES.OFFLINE_CONNECTION,
    changed: "date",
    exchanged: DATES.CONTENT_STATUS,
  },
  {
    unit: "DAILY_GOAL",
    rows: `${TABLES.GAME_POINTS} WHERE is_synced <> 1`,
    changed: "timestamp",
    exchanged: DATES.DAILY_GOAL,
  },
];

/**
 * The kinds of data of which the server hasn't heard everything yet. A change made in the second in which
 * its exchange began may have gone with it, or not.
 */
export function findUnsent(database: Database): Promise<Kind["unit"][]> {
  // A date from the future is that of a clock that was ahead: nobody knows what has changed since.
  const now = new DateManager().currentTimestamp();
  const queries = KINDS.map(
    ({ unit, rows, changed, exchanged }) =>
      `SELECT '${unit}' AS unit
       FROM (SELECT iif(${exchanged} <= ${now}, ${exchanged}, 0) AS exchanged
           FROM ${TABLES.USER} ${USER.TABLE} WHERE ${USER.ID} <> ${GUEST_ID}),
         (SELECT max(${changed}) AS latest FROM ${rows})
       WHERE latest >= exchanged`,
  );
  return database.getColumn(queries.join(" UNION ALL "));
}
