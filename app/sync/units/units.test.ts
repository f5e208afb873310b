/*
 * Runs sync units and whole sync spots for one signed-in learner against a simulated server, then
 * checks the local database, the stores, or the ledgers in which the server keeps what it has
 * received. Tests set up a situation by writing rows with SQL, by editing the server's data, or by
 * injecting faults that make a call slow, refused or silent. The app, the server, the database and
 * the shifted clock are created once and not reset between tests. Later tests therefore start from
 * what earlier ones left behind, and some depend on it.
 */
import { SAMPLE_PASSWORD } from "../../../standin/control/sampleAccounts";
import { createStandin, type Standin } from "../../../standin/createStandin";
import { Device as OtherDevice } from "../../../standin/testing/Device";
import { type App, startApp } from "../../auth/testing/startApp";
import { SyncSpot } from "../SyncSpot";
import { SyncUnit } from "../SyncUnit";

let standin: Standin;
let app: App;
/**
 * Milliseconds added to the real time. Tests raise it and don't put it back, so the date of one
 * sync stays behind the tests that follow.
 */
let passedTime = 0;

/**
 * The server and the app both read this clock, so the dates they compare move together when a test
 * raises passedTime.
 */
const time = () => Date.now() + passedTime;

beforeAll(async () => {
  standin = await createStandin({ now: time });
  app = await startApp(standin, { keys: new Map() });
  app.fakeClock(time);
  await app.AuthFactory.getLoginManager().login("ben@example.com", SAMPLE_PASSWORD);
  // Holds back the user data during the first download, so that other data can arrive before it.
  // The first test checks what became of the daily goal.
  standin.control.injectFault("get-user-data", { kind: "slow", ms: 100 });
  expect(await new app.LoginProgressController(() => {}).run()).toBeUndefined();
});
afterAll(async () => {
  await app.DatabaseFactory.forceCloseDatabase();
  await standin.close();
});

/**
 * Callers wrap the result in Number or String where they pass it on as a typed argument.
 */
const value = (sql: string) => app.CurrentDatabase.getValue(sql);
const run = (sql: string) => app.CurrentDatabase.execute(sql);
const sync = (unit: SyncUnit) => app.SynchronizeManager.getInstance().syncUnit(unit);

test("today's progress is based on the learner's own daily goal after a sign-in", async () => {
  // A static import would load this module before beforeAll has started the app. Later tests
  // import app modules in the same way.
  const { DailyGoalStore } = await import("@/core/stores/DailyGoalStore");
  const { dailyGoalData, week } = DailyGoalStore.getState();
  expect(dailyGoalData.progress).toBeLessThan(100);
  expect(week.find(({ isCurrent }) => isCurrent)?.status).toBe("current");
});

// The third entry is inserted after FROM, so it can contain joins and conditions. The conditions
// keep other rows from passing the test: without is_official = 0, official sets would count as the
// learner's own.
test.each([
  ["favorites", SyncUnit.LIST_CONTENT, "QVLearning WHERE isfavorite = 1"],
  [
    "the learner's own flashcard sets",
    SyncUnit.LIST_FLASHCARDS,
    "QVFlashcard WHERE is_official = 0",
  ],
  ["subscriptions to flashcard sets", SyncUnit.USER_FLASHCARD, "QVUserFlashcard"],
  ["playlists", SyncUnit.PLAYLISTS, "QVPlaylistItem JOIN QVPlaylist p ON p.pk = playlist"],
  ["watched items", SyncUnit.CONTENT_STATUS, "QVContentStatus WHERE is_watched = 1"],
  ["view counts", SyncUnit.CONTENT_VIEWS, "QVContentViewsCount"],
  ["re-engagement rates", SyncUnit.CTR_SORT, "QVCtrSortContent"],
  ["topics", SyncUnit.TOPICS, "QVTopic"],
  ["progress values", SyncUnit.PROGRESS, "QVProgress"],
  ["ratings", SyncUnit.RATING, "QVRating WHERE rated > 0"],
])("%s are downloaded, and a second sync doesn't duplicate them", async (_name, unit, rows) => {
  await sync(unit);
  const count = await value(`SELECT count(*) FROM ${rows}`);
  // Without this check, a unit that downloads nothing would pass the comparison below with 0 and
  // 0.
  expect(count).toBeGreaterThan(0);
  await sync(unit);
  expect(await value(`SELECT count(*) FROM ${rows}`)).toBe(count);
});

test("the progress of an item is deleted when the server no longer returns it", async () => {
  const { ProgressStore } = await import("@/core/stores/ProgressStore");
  // This entry exists only in the store, so the sync has to notice that it is absent from the
  // server's answer.
  ProgressStore.getState().setProgress({ "playlist-900": { learned: 100, strength: 100 } });
  await sync(SyncUnit.PROGRESS);
  expect(ProgressStore.getState().progress["playlist-900"]).toBeUndefined();
  // Shows that the sync removed one entry and didn't simply empty the store.
  expect(Object.keys(ProgressStore.getState().progress).length).toBeGreaterThan(2);
});

test("words learned offline count towards a flashcard set's progress after the next sync", async () => {
  // In SQL, NOT IN matches nothing once the list contains NULL. Progress rows without a flashcard
  // therefore count as 0 here, which leaves the sets without progress selectable.
  const unbegun = `QVFlashcardWord WHERE flashcard NOT IN (SELECT ifnull(flashcard, 0) FROM QVProgress)`;
  const set = await value(`SELECT min(flashcard) FROM ${unbegun}`);
  const now = Math.floor(Date.now() / 1000);
  // Gives each word of the set one correct quiz answer, without marking it as already known. As no
  // word is left out, the set has to reach 100 percent.
  await run(`INSERT INTO QVFluency (definition, alreadyknown, l2_corr_quiz, last_answer)
    SELECT definition, 0, 1, ${now} FROM QVFlashcardWord WHERE flashcard = ${set}`);
  await app.SynchronizeManager.getInstance().sync(SyncSpot.FOREGROUND);
  expect(await value(`SELECT learned FROM QVProgress WHERE flashcard = ${set}`)).toBe(100);
});

test("the progress of new sets and playlists is available after the next sync", async () => {
  const { FlashcardManager } = await import("@/catalogue/flashcards/FlashcardManager");
  const { PlaylistManager } = await import("@/catalogue/playlists/PlaylistManager");
  // Relies on a fully learned set, which the previous test leaves behind.
  const set = await value("SELECT flashcard FROM QVProgress WHERE flashcard > 0 AND learned = 100");
  const word = await value(`SELECT definition FROM QVFlashcardWord WHERE flashcard = ${set}`);
  // The only word comes from a learned set, so the new set is learned too: 1 of 1 word makes 100
  // percent.
  await new FlashcardManager().addNewFlashcard("Begun", [Number(word)]);
  const playlists = new PlaylistManager();
  await playlists.addEntityToPlaylist(await playlists.addNewPlaylist("Begun"), `flashcard-${set}`);
  // Slows down the exchange of sets and playlists, so that progress requested without waiting for
  // them could miss the new ones.
  for (const call of ["flashcard-list", "user-playlist"])
    standin.control.injectFault(call, { kind: "slow", ms: 100 });
  await app.SynchronizeManager.getInstance().sync(SyncSpot.FOREGROUND);
  // Looks the set up by name, because a sync can replace the temporary ID of a new set.
  const ofSet = "QVProgress JOIN QVFlashcard s ON flashcard = s.pk WHERE name = 'Begun'";
  const ofPlaylist = "QVProgress JOIN QVPlaylist p ON playlist = p.pk WHERE title = 'Begun'";
  expect(await value(`SELECT learned FROM ${ofSet}`)).toBe(100);
  expect(await value(`SELECT learned FROM ${ofPlaylist}`)).toBe(100);
});

test("a sync adds points earned offline to the total, even if the server returns the user data late", async () => {
  const { DailyGoalStore } = await import("@/core/stores/DailyGoalStore");
  // Reads the state anew at each call, since a state taken before the sync would keep the old
  // total.
  const total = () => DailyGoalStore.getState().statistic.points;
  const before = total();
  const now = Math.floor(Date.now() / 1000);
  // Writes the points to the table only, marked as not synced. The store doesn't hear of them
  // here, so the sync has to bring them into the total.
  await run(`INSERT INTO QVGamePoints (points, datestring, timestamp, is_synced)
    VALUES (30, date('now', 'localtime'), ${now}, 0)`);
  // The late answer arrives with a total of its own, which must not undo the points added in the
  // meantime.
  standin.control.injectFault("get-user-data", { kind: "slow", ms: 300 });
  await app.SynchronizeManager.getInstance().sync(SyncSpot.All);
  // An unchanged total would mean that the late answer had won, and a rise of 60 that the points
  // were counted twice.
  expect(total()).toBe(before + 30);
});

test("a watched item and a new favorite set reach the server with the next regular sync", async () => {
  const { PlaylistManager } = await import("@/catalogue/playlists/PlaylistManager");
  const { ContentStatusManager } = await import("@/content/watching/ContentStatusManager");
  // Picks an item that has no status yet, so the status found on the server at the end comes from
  // this test.
  const content = Number(
    await value("SELECT max(pk) FROM QVContent WHERE pk NOT IN (SELECT pk FROM QVContentStatus)"),
  );
  const set = Number(await value("SELECT max(pk) FROM QVFlashcard WHERE is_official = 1"));
  // The status has to outlast a refused call and still be delivered by the sync.
  standin.control.injectFault("content-status", { kind: "refuse", status: 500 });
  await new ContentStatusManager(content).markAsWatched();
  await new PlaylistManager().addEntityToFavorites(`flashcard-${set}`);
  await app.SynchronizeManager.getInstance().sync(SyncSpot.FOREGROUND);
  const ben = standin.accounts.find(({ email }) => email.startsWith("ben"))?.id ?? 0;
  // Reads what the server has stored for this account and language. The favorite flag of a set is
  // looked up among the subscriptions.
  const knownOf = (ledger: string, id: number) =>
    standin.state.ledger(ben, "es-en", ledger).get(id);
  expect(knownOf("statuses", content)).toMatchObject({ watch_status: 1 });
  expect(knownOf("subscriptions", set)).toMatchObject({ favorite: 1 });
});

test("a new playlist item is sent both with the favorites and with the playlists", async () => {
  const { PlaylistManager } = await import("@/catalogue/playlists/PlaylistManager");
  const { ApiAccessList } = await import("../requests/ApiAccessList");
  // A spy still calls the original method by default, so the request is really sent while its
  // arguments are recorded.
  const asked = vi.spyOn(ApiAccessList, "getContentRequest");
  const manager = new PlaylistManager();
  await manager.addEntityToPlaylist(await manager.addNewPlaylist("For the train"), "video-9");
  await sync(SyncUnit.LIST_CONTENT);
  // An array has to match in length too, so the request may contain no other change than this
  // item.
  expect(asked.mock.lastCall?.[0]).toMatchObject([{ type: "playlist-item", id: 9, flag: 1 }]);
  // The item has just been sent with the favorites. That must not make it count as sent for the
  // playlists.
  await sync(SyncUnit.PLAYLISTS);
  const ben = standin.accounts.find(({ email }) => email.startsWith("ben"))?.id ?? 0;
  const playlists = standin.state.ledger(ben, "es-en", "playlists").all();
  expect(playlists).toContainEqual(
    expect.objectContaining({
      title: "For the train",
      items: [expect.objectContaining({ id: 9 })],
    }),
  );
});

test("a sync counts as failed until all of the learner's data has been synced", async () => {
  const { SyncStateStore } = app;
  // isNew works together with exchange, which sets the timestamp to 1: a higher value means that a
  // sync has completed since.
  const outcome = () => {
    const { hasFailed, isSyncing, lastSyncTimestamp } = SyncStateStore.getState();
    return { hasFailed, isSyncing, isNew: lastSyncTimestamp > 1 };
  };
  const exchange = async (fault?: "refuse" | "silent", call = "vocab") => {
    SyncStateStore.getState().setLastSyncTimestamp(1);
    if (fault) standin.control.injectFault(call, { kind: fault, status: 500 });
    // The timeout ends the wait for a silent server after three seconds, so that the sync can
    // finish as failed.
    await app.SynchronizeManager.getInstance().sync(SyncSpot.All, { timeoutMS: 3000 });
    return outcome();
  };
  const [success, failure] = [
    { hasFailed: false, isSyncing: false, isNew: true },
    { hasFailed: true, isSyncing: false, isNew: false },
  ];
  expect(await exchange()).toEqual(success);
  expect(await exchange("refuse")).toEqual(failure);
  // Success of a unit that hadn't failed must not clear the failure of the vocabulary.
  await sync(SyncUnit.TOPICS);
  expect(outcome()).toEqual(failure);
  // Once the refused unit has succeeded by itself, nothing is outstanding. The whole state turns
  // to success, including a new timestamp, without another full sync.
  await sync(SyncUnit.VOCAB);
  expect(outcome()).toEqual(success);
  expect(await exchange("silent")).toEqual(failure);
  expect(await exchange()).toEqual(success);
  expect(await exchange("refuse", "content-lists")).toEqual(failure);
  // Topics contain no data of the learner.
  expect(await exchange("refuse", "get-topics")).toEqual(success);
});

/** Syncs a unit as if the learner were using another language. */
async function syncSecondary(unit: SyncUnit): Promise<void> {
  const { SyncUnitFactory } = await import("./SyncUnitFactory");
  const { SyncDatesManger } = await import("../dates/SyncDatesManger");
  const { secondaryTarget } = await import("../SyncTarget");
  const language = app.LanguageFactory.getCurrent();
  // Uses the current language and its open database, so that tests can read the result in the
  // usual way, although the unit treats the target as secondary.
  const target = secondaryTarget(language, await app.CurrentDatabase.get());
  // Starts the unit directly with dates of its own, bypassing the SynchronizeManager and the
  // shared SyncDatesManger.
  await (await SyncUnitFactory.getUnit(unit, new SyncDatesManger(target))).start();
}

test("failed syncs are recorded separately for the current language and for other languages", async () => {
  const { SyncDatesManger } = await import("../dates/SyncDatesManger");
  // Taken once and checked after each step, so this relies on the collection being changed in
  // place.
  const { failedUnits } = SyncDatesManger.getInstance();
  const refuse = () =>
    standin.control.injectFault("user-playlist", { kind: "refuse", status: 500 });
  refuse();
  await syncSecondary(SyncUnit.PLAYLISTS);
  expect(failedUnits).not.toContain(SyncUnit.PLAYLISTS);
  refuse();
  await sync(SyncUnit.PLAYLISTS);
  // No fault is injected for this run. Its success for another language must leave the failure of
  // the current language recorded.
  await syncSecondary(SyncUnit.PLAYLISTS);
  expect(failedUnits).toContain(SyncUnit.PLAYLISTS);
});

test("My Content is reloaded when another device has added a favorite", async () => {
  const { MyContentSectionsStore } = await import("@/core/stores/reloadFlags");
  passedTime += 600_000;
  // Fetches whatever is still outstanding, so that the next sync brings nothing new and has no
  // reason to reload.
  await sync(SyncUnit.LIST_CONTENT);
  const isHeard = vi.fn();
  const stop = MyContentSectionsStore.subscribe(isHeard);
  await sync(SyncUnit.LIST_CONTENT);
  expect(isHeard).not.toHaveBeenCalled();
  const ben = standin.accounts.find(({ email }) => email.startsWith("ben"))?.id ?? 0;
  // Rounds up, because a date cut to the full second could fall before the previous sync: 1000.4
  // seconds becomes 1001, not 1000.
  const entry = { content_id: 9, action: "add", date: Math.ceil(time() / 1000) };
  standin.state.ledger(ben, "es-en", "favorite").put(9, entry);
  await sync(SyncUnit.LIST_CONTENT);
  expect(isHeard).toHaveBeenCalledOnce();
  // The store outlives this test, so the listener has to be removed.
  stop();
});

test("a rating is kept if the learner gives it during a sync or on another device", async () => {
  const { ContentRatingManager } = await import("../ratings/ContentRatingManager");
  const { SyncDatesManger } = await import("../dates/SyncDatesManger");
  const { fakeHttp } = await import("@/platform/http/index.node");
  const { send } = await import("@/platform/http/fetchTransport");
  const starsOf = async (id: number) =>
    (await new ContentRatingManager().getEntityRating(`content-${id}`))?.rated;
  // Makes the server return all ratings.
  await SyncDatesManger.getInstance().setLastSyncDate(SyncUnit.RATING, 0);
  // Rates the item after the server has answered but before the sync sees the answer, which is
  // then older than the rating. The interception is removed first, so that a request made by the
  // rating itself doesn't end up here again.
  fakeHttp(async (...call) => {
    const response = await send(...call);
    fakeHttp();
    await new ContentRatingManager().rate("content-3", 5);
    return response;
  });
  await sync(SyncUnit.RATING);
  expect(await starsOf(3)).toBe(5);
  // A second device on the same account changes the server's data without the app knowing. What it
  // sends as a video is the item that the app calls content-4.
  const tablet = new OtherDevice(standin);
  await tablet.signIn("ben@example.com");
  await tablet.call("rate-content", { id: 4, type: "video", rating: 3 });
  await app.SynchronizeManager.getInstance().sync(SyncSpot.FOREGROUND);
  expect(await starsOf(4)).toBe(3);
});

test("changes to the catalog and the dictionary are downloaded", async () => {
  const [content, definition] = [
    await value("SELECT min(pk) FROM QVContent"),
    await value("SELECT min(pk) FROM QVDefinition"),
  ].map(Number) as [number, number];
  const countCaptions = () => value(`SELECT count(*) FROM QVCaption WHERE content = ${content}`);
  const captions = await countCaptions();
  // Puts in outdated values, so that only a download can make the checks below pass.
  await run(`UPDATE QVContent SET title_eng = 'old', VIEWS_COUNT = NULL WHERE pk = ${content}`);
  await run(`UPDATE QVDefinition SET engdefinition = 'old' WHERE pk = ${definition}`);
  // Some of these units sync at most once a day.
  passedTime += 4 * 86_400_000;
  standin.control.edit("es-en", "content", content);
  standin.control.edit("es-en", "definition", definition);
  await sync(SyncUnit.LIST_CONTENT);
  await sync(SyncUnit.DEFINITIONS);
  await sync(SyncUnit.CONTENT_VIEWS);
  expect(await value(`SELECT title_eng FROM QVContent WHERE pk = ${content}`)).not.toBe("old");
  // Updating an item must neither drop its captions nor add them twice.
  expect(await countCaptions()).toBe(captions);
  // SQLite returns 1 for a true comparison. If the views are still NULL, the comparison gives NULL
  // and the test fails.
  expect(await value(`SELECT VIEWS_COUNT > 0 FROM QVContent WHERE pk = ${content}`)).toBe(1);
  const meaning = `SELECT engdefinition FROM QVDefinition WHERE pk = ${definition}`;
  expect(await value(meaning)).not.toBe("old");
});

// Runs the same steps with both ways of syncing, since each has to make a new item searchable.
test.each([
  ["", sync],
  [" while the learner used another language", syncSecondary],
])("the search finds an item that was added by a sync%s", async (_when, exchange) => {
  const { SearchManager } = await import("@/catalogue/search/SearchManager");
  const { SearchSectionType } = await import("@/catalogue/search/SearchSectionType");
  const id = await value("SELECT max(pk) FROM QVContent");
  const title = String(await value(`SELECT title_eng FROM QVContent WHERE pk = ${id}`));
  const find = async () =>
    (await new SearchManager().searchAllContent(title, SearchSectionType.CONTENT_TITLE)).length;
  await run(`DELETE FROM QVContent WHERE pk = ${id}`);
  // The search could otherwise still find the deleted item through this table.
  await run("DROP TABLE IF EXISTS TMP_VIRTUAL_ENTITIES");
  // This search also matters for the last check: whatever it has stored lacks the item, so the
  // sync has to bring the search up to date.
  expect(await find()).toBe(0);
  standin.control.edit("es-en", "content", Number(id));
  await exchange(SyncUnit.LIST_CONTENT);
  expect(await find()).toBe(1);
});

test("a sync that updates an example keeps the definition's other examples", async () => {
  const { DefinitionLoader } = await import("@/player/definitions/DefinitionLoader");
  // A definition with a single example couldn't show whether the others are kept.
  const id = await value(
    "SELECT definition FROM QVExample GROUP BY definition HAVING count(*) > 1",
  );
  const load = async () => {
    const { examples = [] } = await new DefinitionLoader().loadDefinition({ id } as never);
    return examples.map(({ uuid, translation }) => ({ uuid, translation }));
  };
  const examples = await load();
  const example = examples[0]?.uuid ?? "";
  await run(`UPDATE QVExample SET engtext = 'old' WHERE uuid = '${example}'`);
  standin.control.edit("es-en", "example", example);
  // This unit syncs at most once a day.
  passedTime += 4 * 86_400_000;
  await sync(SyncUnit.EXAMPLES);
  // Sets are compared regardless of order, so an updated example may change its place but none may
  // be missing.
  expect(new Set(await load())).toEqual(new Set(examples));
});

test("the learner's own rating is kept when the average rating changes", async () => {
  const content = await value("SELECT min(pk) FROM QVContent");
  await run(`DELETE FROM QVRating WHERE entity = ${content}`);
  // The row has no average, so the one found below has to come from the sync.
  await run(`INSERT INTO QVRating (type, entity, rated) VALUES ('content', ${content}, 4)`);
  standin.control.edit("es-en", "content", Number(content));
  await sync(SyncUnit.LIST_CONTENT);
  const rating = `SELECT rated, avg > 0 AS hasAverage FROM QVRating WHERE entity = ${content}`;
  // Expecting exactly one row also rules out that the average was saved in a second row beside the
  // learner's rating.
  expect(await app.CurrentDatabase.getList(rating)).toEqual([{ rated: 4, hasAverage: 1 }]);
});

test("a word added to a flashcard set during the set's first sync is sent with the next sync", async () => {
  const { DatabaseToolsFactory } = await import("@/database/DatabaseToolsFactory");
  const { OfflineDataManager, OfflineTrackType } = await import(
    "@/database/changeLog/OfflineDataManager"
  );
  const { FlashcardSaver } = await import("../flashcards/FlashcardSaver");
  const { inserter, remover, updater } = await DatabaseToolsFactory.getAllTools();
  const saver = new FlashcardSaver(inserter, remover, updater);
  const setId = await saver.addFlashcard("Mine");
  // Saves the word and separately records the change, as two steps that belong together: the
  // record tells the sync which set to send.
  const add = async (definition: number) => {
    await saver.addItemToFlashcard(setId, definition);
    const change = { flashcardId: setId, isAdd: true };
    await new OfflineDataManager().track(OfflineTrackType.REFRESH_USER_FLASHCARD, change);
  };
  await add(1);
  // Keeps the sync waiting for 200 ms, so that the second word, added after about 100 ms, falls in
  // the middle of it.
  standin.control.injectFault("flashcard-list", { kind: "slow", ms: 200 }, 1);
  const exchange = sync(SyncUnit.LIST_FLASHCARDS);
  // Gives the second change a date clearly after the start of the running sync.
  passedTime += 2000;
  await new Promise((resolve) => setTimeout(resolve, 100));
  await add(2);
  await exchange;
  // isNumbered is 1 once the set has an ID below 10000000, which tells the server's IDs from
  // temporary ones.
  const words = `SELECT group_concat(definition) AS words, max(f.pk) < 10000000 AS isNumbered
    FROM QVFlashcard f JOIN QVFlashcardWord w ON w.flashcard = f.pk WHERE f.name = 'Mine'`;
  expect(await app.CurrentDatabase.getList(words)).toEqual([{ words: "1,2", isNumbered: 1 }]);
  await sync(SyncUnit.LIST_FLASHCARDS);
  // With the words gone locally, the list expected below can only come from the server. It
  // contains word 2 only if the previous sync sent it.
  await run("DELETE FROM QVFlashcardWord");
  // From here on the app's clock no longer follows passedTime, so a test added after this one
  // would start at time 0.
  app.fakeClock(() => 0);
  await sync(SyncUnit.LIST_FLASHCARDS);
  expect(await app.CurrentDatabase.getList(words)).toEqual([{ words: "1,2", isNumbered: 1 }]);
  // A page that has been open all this time still uses the set's temporary ID.
  const { FlashcardManager } = await import("@/catalogue/flashcards/FlashcardManager");
  // The set has had another ID since its first sync, so the old one must still lead to it.
  await new FlashcardManager().deleteDefinition(setId, 2);
  expect(await app.CurrentDatabase.getList(words)).toEqual([{ words: "1", isNumbered: 1 }]);
});
