/*
 * Checks when a signed-in app asks for syncs, retries failed ones and signs out. Before each test,
 * a learner logs in and `sync` is replaced by a recorder, so `spots` shows which syncs were
 * requested and in what order, but no data is loaded by them. Tests then trigger app state,
 * network or event bus changes and move time by hand.
 */
import { PAGES } from "@/core/routes/PAGES";
import { SyncSpot } from "@/sync/SyncSpot";
import { SyncUnit } from "@/sync/SyncUnit";
import { SAMPLE_PASSWORD } from "../../../standin/control/sampleAccounts";
import { createStandin, type Standin } from "../../../standin/createStandin";
import { type App, startApp } from "../testing/startApp";

let standin: Standin;
let app: App;
let spots: SyncSpot[];

beforeEach(async () => {
  standin = await createStandin();
  app = await startApp(standin, { keys: new Map() });
  await app.AuthFactory.getLoginManager({
    useTemporaryAuthorizationMethodForAndroid: false,
  }).login("ana@example.com", SAMPLE_PASSWORD);
  spots = [];
  // Replaced only after the login, so that nothing the login syncs is recorded. The replacement
  // doesn't touch `SyncStateStore`, so tests that need a running sync set that flag themselves.
  vi.spyOn(app.SynchronizeManager.getInstance(), "sync").mockImplementation(async (spot) => {
    spots.push(spot);
  });
});
afterEach(async () => {
  // Real timers must come back first: with a faked `setTimeout`, a wait during the closing would
  // never end.
  vi.useRealTimers();
  await app.DatabaseFactory.forceCloseDatabase();
  await standin.close();
});

describe("returning to the foreground", () => {
  let now: number;
  let leave: () => void;

  beforeEach(async () => {
    // Makes the learner count as synced before. Without these dates, the second sync at launch
    // would be `SyncSpot.All`, as a test below shows.
    await app.CurrentDatabase.execute(
      "UPDATE QVUser SET lastcontentstatussync = 1, lastuserratingsync = 1, lastuserflashcardsync = 1",
    );
    now = Date.now();
    app.fakeClock(() => now);
    // `Date` isn't faked here, so there are two separate times: advancing the timers runs delays,
    // but leaves `now` where it is.
    vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
    leave = app.syncOnForeground();
    await vi.advanceTimersByTimeAsync(5000);
    expect(spots).toEqual([SyncSpot.FOREGROUND_CRITICAL, SyncSpot.FOREGROUND]);
    spots = [];
  });
  afterEach(() => leave());

  // Moves only the clock while the app is in the background. Advancing the timers by 0 lets a sync
  // start that is due at once, but not the delayed second one. `splice` empties the record for the
  // next call.
  async function comeBackAfter(seconds: number) {
    app.fakeAppState("background");
    now += seconds * 1000;
    app.fakeAppState("active");
    await vi.advanceTimersByTimeAsync(0);
    return spots.splice(0).length > 0;
  }

  test("syncs at most once in five seconds", async () => {
    expect(await comeBackAfter(5)).toBe(false);
    // Six seconds after the launch sync: the refused return at five seconds hasn't restarted the
    // count. The next one comes only four seconds after this sync and is refused.
    expect(await comeBackAfter(1)).toBe(true);
    expect(await comeBackAfter(4)).toBe(false);
    const sinceClockWasSetBack = -86_400;
    expect(await comeBackAfter(sinceClockWasSetBack)).toBe(true);
  });

  test("syncs only once if the network returns at the same time", async () => {
    app.fakeNetwork(false);
    now += 60_000;
    app.fakeAppState("background");
    app.fakeNetwork(true);
    app.fakeAppState("active");
    await vi.advanceTimersByTimeAsync(5000);
    expect(spots).toEqual([SyncSpot.FOREGROUND_CRITICAL, SyncSpot.FOREGROUND]);
  });

  test("doesn't sync while a player or quiz is open", async () => {
    app.AppNavigator.currentPage = PAGES.ANCHOR_HELPERS.PLAYER;
    expect(await comeBackAfter(60)).toBe(false);
    app.AppNavigator.currentPage = PAGES.EXPLORE.INDEX;
    app.SyncStateStore.getState().setIsForegroundSyncAllowed(false);
    expect(await comeBackAfter(60)).toBe(false);
    app.SyncStateStore.getState().setIsForegroundSyncAllowed(true);
    // One second is enough, because the two refused returns didn't count as syncs.
    expect(await comeBackAfter(1)).toBe(true);
  });

  test("doesn't interrupt other syncs", async () => {
    const { setIsSyncing } = app.SyncStateStore.getState();
    setIsSyncing(true);
    expect(await comeBackAfter(60)).toBe(false);
    setIsSyncing(false);
    await vi.advanceTimersByTimeAsync(0);
    // Another sync now occupies the pause between the two syncs. The second one has to wait until
    // the flag is cleared, and must not be dropped.
    setIsSyncing(true);
    await vi.advanceTimersByTimeAsync(5000);
    expect(spots).toEqual([SyncSpot.FOREGROUND_CRITICAL]);
    setIsSyncing(false);
    await vi.advanceTimersByTimeAsync(0);
    expect(spots).toEqual([SyncSpot.FOREGROUND_CRITICAL, SyncSpot.FOREGROUND]);
  });

  test("doesn't start a second sync if the learner has signed out after the first", async () => {
    await comeBackAfter(60);
    // Removes the stored user ID while the second sync is still pending. `comeBackAfter` has
    // already emptied the record, so only that second sync could appear in it.
    await app.AuthFactory.getLogoutManager().clearBaseUserData();
    await vi.advanceTimersByTimeAsync(5000);
    expect(spots).toEqual([]);
  });
});

test("failed syncs aren't retried if the next sync is already running", async () => {
  const { SyncDatesManger } = await import("@/sync/dates/SyncDatesManger");
  const { failedUnits } = SyncDatesManger.getInstance();
  const manager = app.SynchronizeManager.getInstance();
  const listen = vi.spyOn(manager, "addCompletionListener");
  const syncUnit = vi.spyOn(manager, "syncUnit").mockResolvedValue();
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  const leave = app.retryFailedSyncs();
  failedUnits.add(SyncUnit.FLUENCY);
  // Calls the listener that `retryFailedSyncs` has just registered, as if a sync had completed
  // with a failed unit.
  listen.mock.lastCall?.[0]();
  app.SyncStateStore.getState().setIsSyncing(true);
  await vi.advanceTimersByTimeAsync(5000);
  // The first pause of five seconds is over, but the retry still waits for the running sync. That
  // sync loads the unit meanwhile, so the list is empty when the retry finally reads it.
  failedUnits.delete(SyncUnit.FLUENCY);
  app.SyncStateStore.getState().setIsSyncing(false);
  await vi.advanceTimersByTimeAsync(0);
  leave();
  expect(syncUnit).not.toHaveBeenCalled();
});

test("the app syncs everything at launch if the learner has signed in but never synced", async () => {
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  const leave = app.syncOnForeground();
  await vi.advanceTimersByTimeAsync(5000);
  expect(spots).toEqual([SyncSpot.FOREGROUND_CRITICAL, SyncSpot.All]);
  leave();
});

test("a sign-out that is triggered several times runs only once", async () => {
  const leave = app.listenToGlobalEvents();
  const ask = () => app.eventBus.emit(app.BROADCAST_EVENTS.LOGOUT_NEEDED);
  ask();
  ask();
  // Joins the sign-out that the first event started, because `runSignOut` returns the running
  // promise. The message is still shown, since each `logout` call shows its own after that
  // promise.
  await app.AuthFactory.getLogoutManager().setAfterLogoutMessage("Goodbye").logout(false);
  expect(app.AlertStore.getState().alerts).toMatchObject([{ text: "Goodbye" }]);
  // Ignored, because no user ID is stored any more.
  ask();
  expect(app.User.getCurrent().id).toBe(0);
  expect(app.pushCalls.valuesOf("logOut")).toHaveLength(1);
  leave();
});

test("a quiz answer given just before the server ends the session is kept for the learner", async () => {
  const { QuizEventCreator } = await import("@/quiz/events/QuizEventCreator");
  const { QuizGame } = await import("@/quiz/game/QuizGame");
  const { UserActionReceiver } = await import("@/quiz/results/UserActionReceiver");
  const { settingsWith, word } = await import("@/quiz/testing/records");
  const { waitForSignOut } = await import("../logout/runningSignOut");
  const { EntityCreator } = await import("@/database/entities/EntityCreator");
  const { QuizEventSection } = await import("@/quiz/events/QuizEventSection");
  const srs = app.SettingsFactory.srsSettings().getSettings();
  // The video delays the saving of the answer, because its captions are loaded first. The sign-out
  // starts in between.
  const video = await EntityCreator.getByTag("video-1");
  const game = new QuizGame(new UserActionReceiver(settingsWith(), srs, video));
  await game.run([QuizEventCreator.createWithData(word(1), 0, QuizEventSection.NEW)], {
    onNextEvent: () => {},
    onFinish: () => {},
  });
  const leave = app.listenToGlobalEvents();
  // Not awaited, so that the sign-out begins while the answer is still being saved. It has to wait
  // for the answer before it decides whether the database can be cleared.
  void game.answer(true);
  app.eventBus.emit(app.BROADCAST_EVENTS.LOGOUT_NEEDED);
  await waitForSignOut();
  leave();
  const database = await app.DatabaseFactory.getDatabase("es-en");
  // This sign-out sends nothing to the server, so the unsent answer must keep both the learner's
  // row and its own from being deleted.
  expect(await database.getColumn("SELECT pk FROM QVUser")).toEqual([11]);
  expect(await database.getColumn("SELECT definition FROM QVFluency")).toEqual([1]);
});
