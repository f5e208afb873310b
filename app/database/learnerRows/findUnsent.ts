import { DateManager } from "@/core/helpers/DateManager";
import { GUEST_ID } from "@/core/session/User";
import type { SyncUnit } from "@/sync/SyncUnit";
import { entityKindNumber, PLAYLIST_ITEM_LIST } from "../changeLog/entityKindNumbers";
import type { Database } from "../Database";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";

const { USER } = ALIAS;
const LOG = TABLES.OFFLINE_LIST;
const CONTENT_ENTRIES = `${LOG} WHERE entitytype = ${entityKindNumber("content")}`;
const SET_ENTRIES = `${LOG} WHERE entitytype = ${entityKindNumber("flashcard")}`;

type Unit = keyof typeof SyncUnit;

/**
 * Rows that go when the server has heard of them: some only after a second exchange. New sets get their
 * numbers first, as others name them.
 */
const WAITING: readonly (readonly [unit: Unit, rows: string])[] = [
  ["LIST_FLASHCARDS", `${SET_ENTRIES} AND listtype = 'now-learning'`],
  ["USER_FLASHCARD", `${SET_ENTRIES} AND listtype = 'favorite'`],
  ["PLAYLISTS", `${LOG} WHERE listtype IN ('playlist', '${PLAYLIST_ITEM_LIST}')`],
  ["LIST_CONTENT", CONTENT_ENTRIES],
  ["FLUENCY", `${LOG} WHERE entitytype = ${entityKindNumber("answer")}`],
  ["CONTENT_STATUS", TABLES.OFFLINE_CONNECTION],
  ["DAILY_GOAL", `${TABLES.GAME_POINTS} WHERE is_synced IS NOT 1`],
];

/** The kinds of data of which the server may not have heard everything yet. */
export function findUnsent(database: Database): Promise<Unit[]> {
  // A date from the future is that of a clock that was ahead: nobody knows what has changed since.
  const now = new DateManager().currentTimestamp();
  const { VOCAB: exchanged } = USER.SYNC_DATES;
  return database.getColumn(
    [
      ...WAITING.map(([unit, rows]) => `SELECT '${unit}' WHERE EXISTS (SELECT 1 FROM ${rows})`),
      // Words stay: the time of their last change tells.
      `SELECT 'VOCAB' FROM ${TABLES.USER} ${USER.TABLE}
       WHERE ${USER.ID} <> ${GUEST_ID} AND (SELECT max(adddate) FROM ${TABLES.VOCAB})
         >= iif(${exchanged} <= ${now}, ${exchanged}, 0)`,
    ].join(" UNION ALL "),
  );
}
