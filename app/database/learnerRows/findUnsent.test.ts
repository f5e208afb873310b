/*
 * Checks which kinds of data `findUnsent` reports, depending on the date of the last sync.
 * `unsentOf` writes the given rows together with a learner whose sync dates are all the same, then
 * runs the query. Kinds with a log or a sent mark must be found whatever that date is, whereas
 * words are judged by comparing dates.
 */
import { CurrentDatabase } from "../CurrentDatabase";
import { DatabaseFactory } from "../DatabaseFactory";
import { ALIAS, columnOf } from "../schema/ALIAS";
import { fillDatabase } from "../testing/fillDatabase";
import { installDatabase } from "../testing/installDatabase";
import { findUnsent } from "./findUnsent";

/**
 * In seconds, like the current time that `findUnsent` passes to its query. It must lie in the
 * past, because a future sync date is treated as 0.
 */
const EXCHANGED = 1_700_000_000;
const LATER = EXCHANGED + 10;
/**
 * Shared by two cases below, so that `listtype` alone decides which unit is found.
 */
const set = { entitytype: 2, obj_id: 5, flag: 1 };

beforeEach(() => installDatabase());
afterAll(() => DatabaseFactory.forceCloseDatabase());

async function unsentOf(rows: Parameters<typeof fillDatabase>[0], exchanged: number) {
  // `TABLE` isn't a date column, so it is taken out before the rest become columns of the user
  // row.
  const { TABLE: _table, ...columns } = ALIAS.USER.SYNC_DATES;
  const dates = Object.values(columns).map((column) => [columnOf(column), exchanged]);
  await fillDatabase({ ...rows, QVUser: [{ pk: 7, ...Object.fromEntries(dates) }, { pk: 0 }] });
  return findUnsent(await CurrentDatabase.get());
}

test.each([
  ["points", "DAILY_GOAL", { QVGamePoints: [{ points: 5, timestamp: LATER, is_synced: 0 }] }],
  [
    "watched videos",
    "CONTENT_STATUS",
    { QVOfflineConnection: [{ DATE: LATER, OBJ_ID: 1, TYPE: "contentStatus" }] },
  ],
  [
    "quiz answers",
    "FLUENCY",
    { QVOfflineList: [{ listtype: "word-answer", entitytype: 5, date: LATER }] },
  ],
  [
    "playlists",
    "PLAYLISTS",
    { QVOfflineList: [{ listtype: "playlist", entitytype: 3, date: LATER }] },
  ],
  [
    "favorite videos",
    "LIST_CONTENT",
    { QVOfflineList: [{ listtype: "favorite", entitytype: 1, date: LATER }] },
  ],
  [
    "flashcard sets",
    "LIST_FLASHCARDS",
    { QVOfflineList: [{ ...set, listtype: "now-learning", date: LATER }] },
  ],
  [
    "favorite flashcard sets",
    "USER_FLASHCARD",
    { QVOfflineList: [{ ...set, listtype: "favorite", date: LATER }] },
  ],
])("unsent %s are found, even if they are older than the last sync", async (_name, unit, rows) => {
  // Expecting exactly one unit also shows that the row isn't counted as another kind. The row is
  // 10 seconds newer than the first sync date and 1 second older than the second.
  expect(await unsentOf(rows, EXCHANGED)).toEqual([unit]);
  expect(await unsentOf(rows, LATER + 1)).toEqual([unit]);
});

test("a changed word counts as unsent until the next sync", async () => {
  const rows = {
    QVVocab: [{ definition: 1, user: 7, adddate: LATER }],
    // Doesn't count, because log entries for words from captions are never deleted.
    QVOfflineConnection: [{ DATE: LATER, OBJ_ID: 1, TYPE: "vocab" }],
  };
  expect(await unsentOf(rows, EXCHANGED)).toEqual(["VOCAB"]);
  expect(await unsentOf(rows, LATER + 1)).toEqual([]);
  // One day ahead of now. The query replaces such a date with 0, and `LATER >= 0` holds, so the
  // word is found again. Compared with the date itself, it would seem to have been sent.
  const whileClockWasAhead = Date.now() / 1000 + 86_400;
  expect(await unsentOf(rows, whileClockWasAhead)).toEqual(["VOCAB"]);
});
