/*
 * Finds out with a single query whether local changes are still waiting for the server. Each entry
 * of `CHANGES` becomes one SELECT that compares the latest change of its kind with the date of
 * that kind's last exchange, and one row from any of them is enough.
 */
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { entityKindNumber, PLAYLIST_ITEM_LIST } from "@/database/changeLog/entityKindNumbers";
import { ALIAS } from "@/database/schema/ALIAS";
import { TABLES } from "@/database/schema/TABLES";

const { USER } = ALIAS;
const DATES = USER.SYNC_DATES;
const LOG = TABLES.OFFLINE_LIST;
/**
 * Ends inside a WHERE clause, so that `CHANGES` can append further conditions with AND.
 */
const CONTENT_ENTRIES = `${LOG} WHERE entitytype = ${entityKindNumber("content")}`;
const SET_ENTRIES = `${LOG} WHERE entitytype = ${entityKindNumber("flashcard")}`;

/** What learners change, with the time of the change, and when its kind was exchanged last. */
const CHANGES: readonly (readonly [rows: string, changed: string, exchanged: string])[] = [
  [TABLES.VOCAB, "adddate", DATES.VOCAB],
  [TABLES.FLUENCY, "max(ifnull(last_answer, 0), ifnull(alknadddate, 0))", DATES.FLUENCY],
  [`${TABLES.GAME_POINTS} WHERE is_synced <> 1`, "timestamp", DATES.DAILY_GOAL],
  [TABLES.OFFLINE_CONNECTION, "date", DATES.CONTENT_STATUS],
  [`${LOG} WHERE listtype IN ('playlist', '${PLAYLIST_ITEM_LIST}')`, "date", DATES.PLAYLIST],
  [CONTENT_ENTRIES, "date", DATES.LIST],
  [`${SET_ENTRIES} AND listtype = 'now-learning'`, "date", DATES.FLASHCARDS],
  [`${SET_ENTRIES} AND listtype = 'favorite'`, "date", DATES.USER_FLASHCARD],
];

/** Whether an exchange that began then (in seconds) has left something that the server hasn't heard of. */
export async function hasUnsentChanges(start: number): Promise<boolean> {
  // A kind counts if its last exchange is older than `start` and its latest change isn't older
  // than that exchange. With an exchange at 100, a change at 100 and `start` 200, it counts; once
  // the exchange date reaches 200, it doesn't. An empty table yields NULL, which never passes the
  // comparison.
  const queries = CHANGES.map(
    ([rows, changed, exchanged]) =>
      `SELECT 1 FROM ${TABLES.USER} ${USER.TABLE}, (SELECT max(${changed}) AS latest FROM ${rows})
       WHERE latest >= ifnull(${exchanged}, 0) AND ifnull(${exchanged}, 0) < ?`,
  );
  // Each SELECT has its own placeholder, so `start` is passed once per query.
  const found = await CurrentDatabase.getList(
    queries.join(" UNION ALL "),
    queries.map(() => start),
  );
  return found.length > 0;
}
