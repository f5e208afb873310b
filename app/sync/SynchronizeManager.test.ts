/*
 * Tests how the manager starts, overlaps, delays, aborts and times out syncs, and which units an
 * occasion runs. Units come from a mocked factory: each is recorded in `units` and stays
 * unfinished until the test ends it, so a test decides what happens while a sync is running. Time
 * is faked as well, so delays and limits pass only when a test advances the clock. The manager is
 * a single shared instance, so each test has to let its syncs finish.
 */
import { User } from "@/core/session/User";
import { UserRole } from "@/core/session/UserRole";
import { SyncStateStore } from "@/core/stores/SyncStateStore";
import { OfflineContentFetcher } from "@/database/changeLog/OfflineContentFetcher";
import { WAITING_ROWS } from "@/database/learnerRows/findUnsent";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { fakeKeyValues } from "@/platform/keyValue/index.node";
import { timers } from "@/platform/timers";
import { SyncDatesManger } from "./dates/SyncDatesManger";
import { SynchronizeManager } from "./SynchronizeManager";
import { SyncSpot } from "./SyncSpot";
import { SyncUnit } from "./SyncUnit";
import { AbstractParentSyncUnit } from "./units/AbstractParentSyncUnit";
import { SyncUnitFactory } from "./units/SyncUnitFactory";

/** A unit that runs until the test calls `end`. */
class PlannedUnit extends AbstractParentSyncUnit {
  hasRun = false;
  /**
   * Must be declared before `work`. Fields are initialized in order, and the promise's callback
   * runs at once and replaces this function; the other way round, the empty function would
   * overwrite `resolve`, and the unit would never end.
   */
  end = () => {};
  private readonly work = new Promise<void>((resolve) => {
    this.end = resolve;
  });

  constructor(protected override syncUnit: SyncUnit) {
    super(SyncDatesManger.getInstance());
  }

  /**
   * Records that the unit really started. Being listed in `units` only means that the factory was
   * asked for it.
   */
  protected override proceed(): Promise<void> {
    this.hasRun = true;
    return this.work;
  }
}

let units: PlannedUnit[];
let dates: unknown[][];
const manager = SynchronizeManager.getInstance();
/**
 * Advances the clock by nothing, but lets pending promise callbacks run, so that a sync gets as
 * far as its waiting units.
 */
const settle = () => vi.advanceTimersByTimeAsync(0);
const codes = () => units.map((unit) => unit.getCode());
/**
 * The state that the app displays. It can differ from `manager.isSyncing()`, as the test of the
 * delayed sync shows.
 */
const isShown = () => SyncStateStore.getState().isSyncing;

// Language, user and both records are reset here because they outlive a single test.
beforeEach(() => {
  vi.useFakeTimers();
  fakeKeyValues();
  LanguageFactory.setCurrent(LanguageFactory.getDefault());
  User.unsetCurrent();
  [units, dates] = [[], []];
  vi.spyOn(SyncDatesManger.prototype, "getLastSyncDate").mockResolvedValue(0);
  // Keeps the arguments of each call, so a test can tell whether a sync date would have been
  // stored.
  vi.spyOn(SyncDatesManger.prototype, "setLastSyncDate").mockImplementation(async (...date) => {
    dates.push(date);
  });
  vi.spyOn(SyncUnitFactory, "getUnit").mockImplementation(async (code) => {
    const unit = new PlannedUnit(code);
    units.push(unit);
    return unit;
  });
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test("the app shows that it is syncing until the latest sync ends", async () => {
  const old = manager.sync(SyncSpot.FOREGROUND_CRITICAL);
  await settle();
  const next = manager.sync(SyncSpot.FOREGROUND_CRITICAL);
  await settle();
  // Ends the older sync while the newer one is still waiting for `units[1]`. The end of the older
  // one must not clear the displayed state.
  units[0]?.end();
  await old;
  expect(isShown()).toBe(true);
  units[1]?.end();
  await next;
  expect(isShown()).toBe(false);
});

test("aborting a sync also stops the parts that haven't started yet", async () => {
  const run = manager.sync(SyncSpot.FOREGROUND_CRITICAL);
  // Called before the unit has been obtained. The unit is still created, but never runs, and the
  // sync's promise resolves nevertheless.
  manager.abort();
  await run;
  expect(units.map((unit) => unit.hasRun)).toEqual([false]);
});

test("a delayed sync is skipped if another one starts before it", async () => {
  const putOff = manager.sync(SyncSpot.FOREGROUND_CRITICAL, { after: timers.wait(100) });
  // During the delay no unit has been requested and the manager isn't syncing, yet the app already
  // shows a sync.
  expect([units.length, manager.isSyncing(), isShown()]).toEqual([0, false, true]);
  const next = manager.sync(SyncSpot.FOREGROUND_CRITICAL);
  await vi.advanceTimersByTimeAsync(100);
  await putOff;
  // The first unit belongs to the sync that started in between, the second to the delayed one,
  // which was created but not run.
  expect(units.map((unit) => unit.hasRun)).toEqual([true, false]);
  expect([manager.isSyncing(), isShown()]).toEqual([true, true]);
  units[0]?.end();
  await next;
});

test("all running syncs are aborted if one of them exceeds its time limit", async () => {
  const inTime = manager.sync(SyncSpot.FOREGROUND_CRITICAL, { timeoutMS: 100 });
  await settle();
  units[0]?.end();
  await inTime;
  const single = manager.syncUnit(SyncUnit.VOCAB);
  // Goes past the 100 ms limit of the sync that has already finished. That limit must no longer
  // have an effect, so the single unit is still running.
  await vi.advanceTimersByTimeAsync(200);
  expect(manager.isSyncing()).toBe(true);
  const late = manager.sync(SyncSpot.FOREGROUND_CRITICAL, { timeoutMS: 100 });
  await vi.advanceTimersByTimeAsync(200);
  expect([manager.isSyncing(), isShown()]).toEqual([false, false]);
  // Ends the aborted units too, so that the promises awaited next don't stay pending.
  for (const unit of units) unit.end();
  await Promise.all([single, late]);
});

test("the date of a sync isn't stored if the language changed during the sync", async () => {
  const run = manager.syncUnit(SyncUnit.VOCAB);
  await settle();
  const japanese = LanguageFactory.getByCode("ja-en");
  // The language changes while the unit is still waiting, so the unit ends normally but in a
  // different language than it began.
  if (japanese) LanguageFactory.setCurrent(japanese);
  units[0]?.end();
  await run;
  expect(dates).toEqual([]);
});

/** Runs a complete sync, and returns its units. */
async function exchange(spot: SyncSpot): Promise<SyncUnit[]> {
  // Starts a new record, so the result contains this sync's units only. Units requested after
  // `settle` wouldn't be ended below, and the run would wait forever.
  units = [];
  const run = manager.sync(spot);
  await settle();
  for (const unit of units) unit.end();
  await run;
  return codes();
}

test.each([
  ["before a sign-out", SyncSpot.LOGOUT],
  ["when the app returns to the foreground", SyncSpot.FOREGROUND],
])("all kinds of data that may have unsent changes are synced %s", async (_when, spot) => {
  const edit = { type: "", id: 1, entity_type: 1, additional: null, flag: 1, date: 1 };
  vi.spyOn(OfflineContentFetcher.prototype, "getContent").mockResolvedValue([edit]);
  const kinds = Object.keys(WAITING_ROWS) as (keyof typeof WAITING_ROWS)[];
  // Kinds with a falsy entry are left out. The remaining keys must also be names in `SyncUnit`.
  // The comparison below allows additional units and any order.
  const waiting = kinds.filter((kind) => WAITING_ROWS[kind]).map((kind) => SyncUnit[kind]);
  expect(await exchange(spot)).toEqual(expect.arrayContaining(waiting));
});

test("a student who learns Japanese also syncs assignments and Japanese mappings", async () => {
  // Taken with the default language and no user, as a baseline. The second result must be the same
  // list with the two extra units at its end, in this order.
  const usual = await exchange(SyncSpot.All);
  const japanese = LanguageFactory.getByCode("ja-en");
  if (japanese) LanguageFactory.setCurrent(japanese);
  User.setCurrent(new User(7, "Ana", "ana@example.com", 1, new UserRole("student")));
  expect(await exchange(SyncSpot.All)).toEqual([
    ...usual,
    SyncUnit.JAPANESE_MAPPING,
    SyncUnit.ASSIGNMENTS,
  ]);
});

test("the sync after a quiz runs one part at a time, and reports its progress", async () => {
  User.setCurrent(new User(7, "Ana", "ana@example.com", 1, new UserRole("student")));
  const percentages: number[] = [];
  const quiz = manager.sync(SyncSpot.QUIZ_COMPLETED, {
    progressCallback: (percentage) => percentages.push(percentage),
  });
  for (const index of [0, 1, 2, 3, 4]) {
    await settle();
    // With index 0, one unit has run; with index 1, two. The next one may start only after the
    // previous one has ended.
    expect(units.filter((unit) => unit.hasRun)).toHaveLength(index + 1);
    units[index]?.end();
  }
  await quiz;
  // Five units make steps of 100 / 5 = 20, and each step is reported twice.
  expect(percentages).toEqual([20, 20, 40, 40, 60, 60, 80, 80, 100, 100]);
});
