/*
 * Checks the dates that tracked edits get in the change log. The tests fix the clock, track
 * favorites through `OfflineDataManager` and read the table directly. Deleting rows stands for a
 * finished sync: the table forgets the dates, but the saver's stored date remains.
 */
import { clock } from "@/platform/clock";
import { fakeClock } from "@/platform/clock/index.node";
import { CurrentDatabase } from "../CurrentDatabase";
import { DatabaseFactory } from "../DatabaseFactory";
import { installDatabase } from "../testing/installDatabase";
import { OfflineDataManager, OfflineTrackType } from "./OfflineDataManager";

const DAY = 86_400_000;

const log = new OfflineDataManager();

beforeEach(async () => {
  await installDatabase();
  await CurrentDatabase.get();
});
afterEach(() => fakeClock());
afterAll(() => DatabaseFactory.forceCloseDatabase());

const noteFavorite = (isAdd = true) =>
  log.track(OfflineTrackType.FAVORITE, { id: 5, type: "content", isAdd });

const readDates = () =>
  CurrentDatabase.getColumn<number>("SELECT date FROM QVOfflineList ORDER BY pk");

test("edits made at the same time get increasing dates", async () => {
  // The edits start without waiting for each other, so their order depends on the saver's queue.
  await Promise.all([true, false, true].map(noteFavorite));
  // Grouping by date would merge edits with equal dates and return fewer than three flags.
  const flags = await CurrentDatabase.getColumn<number>(
    "SELECT flag FROM QVOfflineList GROUP BY date ORDER BY date",
  );
  expect(flags).toEqual([1, 0, 1]);
});

test("an edit gets a later date than edits that were already sent", async () => {
  const now = clock.now();
  fakeClock(() => now);
  // With the clock standing still, each edit is dated a second after the previous one, so the last
  // is at least four seconds ahead.
  for (let tap = 0; tap < 5; tap++) await noteFavorite(tap % 2 === 0);
  const latest = (await readDates()).at(-1);
  await CurrentDatabase.execute("DELETE FROM QVOfflineList");
  await noteFavorite(false);
  expect(await readDates()).toEqual([Number(latest) + 1]);
});

test("an edit gets a later date than unsent edits, even if the clock was set back", async () => {
  const now = clock.now();
  fakeClock(() => now + DAY);
  for (let tap = 0; tap < 3; tap++) await noteFavorite();
  const [first, , last] = await readDates();
  fakeClock(() => now);
  // Keeps the first edit waiting. Its date is ahead of the clock too, so the stored date still
  // counts.
  await CurrentDatabase.execute("DELETE FROM QVOfflineList WHERE date > ?", [first ?? 0]);
  await noteFavorite();
  expect(await readDates()).toEqual([first, Number(last) + 1]);
  // With nothing waiting, a stored date a day ahead is ignored and dating restarts at the current
  // second.
  await CurrentDatabase.execute("DELETE FROM QVOfflineList");
  await noteFavorite();
  expect(await readDates()).toEqual([Math.floor(now / 1000)]);
});
