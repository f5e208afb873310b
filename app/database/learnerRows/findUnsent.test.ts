import { CurrentDatabase } from "../CurrentDatabase";
import { DatabaseFactory } from "../DatabaseFactory";
import { ALIAS, columnOf } from "../schema/ALIAS";
import { fillDatabase } from "../testing/fillDatabase";
import { installDatabase } from "../testing/installDatabase";
import { findUnsent } from "./findUnsent";

const EXCHANGED = 1_700_000_000;
const LATER = EXCHANGED + 10;
const set = { entitytype: 2, obj_id: 5, flag: 1 };

beforeEach(() => installDatabase());
afterAll(() => DatabaseFactory.forceCloseDatabase());

async function unsentOf(rows: Parameters<typeof fillDatabase>[0], exchanged: number) {
  const { TABLE: _table, ...columns } = ALIAS.USER.SYNC_DATES;
  const dates = Object.values(columns).map((column) => [columnOf(column), exchanged]);
  await fillDatabase({ ...rows, QVUser: [{ pk: 7, ...Object.fromEntries(dates) }, { pk: 0 }] });
  return findUnsent(await CurrentDatabase.get());
}

test.each([
  ["DAILY_GOAL", { QVGamePoints: [{ points: 5, timestamp: LATER, is_synced: 0 }] }],
  ["CONTENT_STATUS", { QVOfflineConnection: [{ DATE: LATER, OBJ_ID: 1, TYPE: "contentStatus" }] }],
  ["FLUENCY", { QVOfflineList: [{ listtype: "word-answer", entitytype: 5, date: LATER }] }],
  ["PLAYLISTS", { QVOfflineList: [{ listtype: "playlist", entitytype: 3, date: LATER }] }],
  ["LIST_CONTENT", { QVOfflineList: [{ listtype: "favorite", entitytype: 1, date: LATER }] }],
  ["LIST_FLASHCARDS", { QVOfflineList: [{ ...set, listtype: "now-learning", date: LATER }] }],
  ["USER_FLASHCARD", { QVOfflineList: [{ ...set, listtype: "favorite", date: LATER }] }],
])(
  "logged changes for %s count as unsent, even if they are older than the last sync",
  async (unit, rows) => {
    expect(await unsentOf(rows, EXCHANGED)).toEqual([unit]);
    expect(await unsentOf(rows, LATER + 1)).toEqual([unit]);
  },
);

test("a changed word counts as unsent until the next sync", async () => {
  const rows = {
    QVVocab: [{ definition: 1, user: 7, adddate: LATER }],
    // Doesn't count, because log entries for words from captions are never deleted.
    QVOfflineConnection: [{ DATE: LATER, OBJ_ID: 1, TYPE: "vocab" }],
  };
  expect(await unsentOf(rows, EXCHANGED)).toEqual(["VOCAB"]);
  expect(await unsentOf(rows, LATER + 1)).toEqual([]);
  const whileClockWasAhead = Date.now() / 1000 + 86_400;
  expect(await unsentOf(rows, whileClockWasAhead)).toEqual(["VOCAB"]);
});
