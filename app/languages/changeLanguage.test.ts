/*
 * Runs language changes in a started app that talks to a simulated server, and checks that the
 * texts, the database, the server URLs and the stored code end up on the same pair. Before each
 * test, a new server and app are created and a learner signs in. Tests then disturb the change
 * with injected faults, a fake network or a fake clock. A change resolves before its background
 * sync ends, so most steps that depend on a quiet app wait for that sync first.
 */
import { type App, startApp } from "@/auth/testing/startApp";
import { SyncSpot } from "@/sync/SyncSpot";
import type { Fluency } from "../../standin/actions/vocabulary";
import { SAMPLE_PASSWORD } from "../../standin/control/sampleAccounts";
import { createStandin, type Standin } from "../../standin/createStandin";
import { addPoints } from "../../standin/state/points";

let standin: Standin;
let app: App;

beforeEach(async () => {
  standin = await createStandin();
  app = await startApp(standin, { keys: new Map() });
  const useTemporaryAuthorizationMethodForAndroid = false;
  await app.AuthFactory.getLoginManager({ useTemporaryAuthorizationMethodForAndroid }).login(
    "ana@example.com",
    SAMPLE_PASSWORD,
  );
});
/** Waits for the sync that continues in the background after a language change. */
const exchangeEnded = () =>
  vi.waitFor(() => expect(app.SyncStateStore.getState().isSyncing).toBe(false), 5000);

// The order matters: a background sync that is still running uses both the database and the
// server, so it has to end before either is closed.
afterEach(async () => {
  await exchangeEnded();
  await app.DatabaseFactory.forceCloseDatabase();
  await standin.close();
});

/**
 * Each call builds a new manager, so no list of languages is kept in memory between calls.
 * Refusing parallel changes still works, because that check reads the shared store and the shared
 * sync manager.
 */
const change = (code: string, options?: { skipSynchronization: boolean }) =>
  new app.LanguageManagerFactory().getManager().changeLanguage(code, options);

/** Waits for the sync first: until it ends, another change is refused. */
async function changeNext(code: string) {
  await exchangeEnded();
  await change(code);
}

/** Returns everything that must always belong to the same language pair. */
async function inForce() {
  // The code is cut out of the file name between the first underscore and ".db". For the address,
  // the part before "/api/" is split after a digit and a slash, where the host ends:
  // "…1/ja/english/api/" gives "ja/english".
  const database = await app.CurrentDatabase.get();
  return {
    text: app._("Settings"),
    database: database.getFullPathToFile()?.match(/_(.*)\.db/)?.[1],
    address: new app.DefaultApiUrlBuilder("").toString().split("/api/")[0]?.split(/\d\//)[1],
    code: app.CurrentLanguageStore.getState().code,
    isLoading: app.CurrentLanguageStore.getState().isLoading,
    rows: await app.CurrentDatabase.getColumn("SELECT pk FROM QVUser"),
  };
}
const SPANISH = { database: "es-en", address: "spanish", code: "es-en" };
const ENGLISH_FOR_JAPANESE = { database: "en-ja", address: "ja/english", code: "en-ja" };
/**
 * 11 is the id of the signed-in account. The exact list also fails if the new database has no user
 * row yet, or more than one.
 */
const calm = { isLoading: false, rows: [11] };

const alerts = () => app.AlertStore.getState().alerts.map(({ text }) => text);

test("changing the language changes the texts, the database and the server URLs", async () => {
  await change("en-ja");
  expect(await inForce()).toEqual({ ...ENGLISH_FOR_JAPANESE, ...calm, text: "設定" });
  // No wait is needed here: the change itself waits for the request that sends the pair, as long
  // as its five seconds aren't used up.
  expect(standin.state.accounts.get(11)?.primaryPair).toBe("en-ja");
  await changeNext("es-en");
  expect(await inForce()).toEqual({ ...SPANISH, ...calm, text: "Settings" });
});

test.each([
  ["the request for the database's URL is refused", "get-database", "refuse"],
  ["the download of the database is cut off", "database", "cut"],
  ["the downloaded database is empty", "database", "empty"],
] as const)("the old language stays if %s", async (_what, call, kind) => {
  standin.control.injectFault(call, { kind });
  // `changeLanguage` shows its message and then throws the error again, so both the rejection and
  // the alert are expected. `isLoading` must be false afterwards, or every later change would be
  // refused.
  await expect(change("en-ja")).rejects.toBeDefined();
  expect(await inForce()).toEqual({ ...SPANISH, ...calm, text: "Settings" });
  expect(alerts()).toEqual(["Error changing language. Please try again."]);
});

test("the old language stays if the new database can't be opened", async () => {
  const { files } = await import("@/platform/files/index.node");
  const resolver = app.DatabaseFactory.getPathResolver();
  // The unreadable file lies where an installed database belongs, so the failure comes from
  // opening it and not from a download. The second change below shows that this file doesn't block
  // the pair for good.
  await files.writeText(resolver.getPathToInstalledFileForLanguageCode("en-ja"), "rubbish");
  await expect(change("en-ja")).rejects.toBeDefined();
  expect(await inForce()).toEqual({ ...SPANISH, ...calm, text: "Settings" });
  await changeNext("en-ja");
  expect(await inForce()).toEqual({ ...ENGLISH_FOR_JAPANESE, ...calm, text: "設定" });
});

test("the old language stays if the disk is full", async () => {
  await change("en-ja");
  // The trigger makes the next insert of a user row into the `en-ja` database fail with the text
  // of a full disk. The change therefore fails late, when the file is already installed.
  await app.CurrentDatabase.execute(
    "CREATE TRIGGER fill BEFORE INSERT ON QVUser BEGIN SELECT RAISE(ROLLBACK, 'disk is full'); END",
  );
  await changeNext("es-en");
  await exchangeEnded();
  // The level is set after the return to `es-en`, so the check below shows that a failed change
  // leaves the learner's current level alone.
  app.User.setLevel(5);
  await expect(change("en-ja", { skipSynchronization: true })).rejects.toBeDefined();
  expect(await inForce()).toEqual({ ...SPANISH, ...calm, text: "Settings" });
  expect(app.User.getCurrent().level).toBe(5);
  expect(alerts()).toEqual([expect.stringContaining("free up some space")]);
});

test("changing to a downloaded language works offline", async () => {
  // Both databases must be on the device before the network goes away. The requests to the server
  // then fail during the change, but they are only logged and don't make it reject.
  await change("en-ja");
  await changeNext("es-en");
  app.fakeNetwork(false);
  await changeNext("en-ja");
  expect(await inForce()).toEqual({ ...ENGLISH_FOR_JAPANESE, ...calm, text: "設定" });
});

test("another language change is refused while one is running", async () => {
  const first = change("en-ja");
  // The first call sets `isLoading` before its first `await`, so both of these are refused. The
  // one with `skipSynchronization` is only logged, which is why a single alert is expected for two
  // refusals.
  await Promise.all([change("ja-en", { skipSynchronization: true }), change("fr-en")]);
  expect(alerts()).toEqual(["Qolvera is synchronizing now. Please try later."]);
  await first;
  expect(await inForce()).toMatchObject({ ...ENGLISH_FOR_JAPANESE, ...calm });
});

test("a sync without a response blocks a language change for ten seconds at most", async () => {
  await exchangeEnded();
  standin.control.injectFault("*", { kind: "silent" }, 1000);
  // Not awaited, because no request gets a response and the sync would hold up the test.
  void app.SynchronizeManager.getInstance().sync(SyncSpot.All);
  await vi.waitFor(() => expect(app.SynchronizeManager.getInstance().isSyncing()).toBe(true));
  // A refused change resolves without an error, so only the alert shows that nothing happened.
  await change("en-ja");
  expect(alerts()).toEqual(["Qolvera is synchronizing now. Please try later."]);
  standin.control.faults.clear();
  // Eleven seconds are past the limit after which the sync counts as stuck. The next change then
  // aborts it instead of being refused. The faults are cleared first, so that the change itself
  // gets responses.
  app.fakeClock(() => Date.now() + 11_000);
  await change("en-ja");
  expect(await inForce()).toMatchObject({ ...ENGLISH_FOR_JAPANESE, ...calm });
});

test("the first page of a new language is shown before its full sync starts", async () => {
  const { FirstPageStore } = await import("@/core/stores/FirstPageStore");
  const isExchanging = () => app.SynchronizeManager.getInstance().isSyncing();
  FirstPageStore.setState({ isDrawn: false });
  await change("en-ja");
  // Half a second gives a sync that wrongly ignores the first page enough time to start and be
  // noticed.
  await new Promise((resolve) => setTimeout(resolve, 500));
  expect(isExchanging()).toBe(false);
  // Otherwise, the sync could end between two checks on a fast machine.
  standin.control.injectFault("vocab", { kind: "slow", ms: 300 });
  FirstPageStore.setState({ isDrawn: true });
  await vi.waitFor(() => expect(isExchanging()).toBe(true), 5000);
});

test("a language that is new on this device starts with the learner's words, even after a slow download", async () => {
  standin.state.ledger(11, "en-ja", "vocab").put(3, { definition_id: 3, is_visible: 1 });
  // Each progress report puts the clock six seconds ahead, more than the five that a change may
  // spend on syncing. `change` sets its deadline again after the report, so five seconds are left.
  // With the old deadline, none would be left, and the sync that loads word 3 would be skipped.
  const leave = app.CurrentLanguageStore.subscribe(({ progress }) => {
    if (progress) app.fakeClock(() => Date.now() + 6000);
  });
  await change("en-ja");
  leave();
  expect(await app.CurrentDatabase.getColumn("SELECT definition FROM QVVocab")).toEqual([3]);
});

test("adding a language doesn't interrupt the running sync of the old language", async () => {
  app.listenToGlobalEvents();
  standin.state.ledger(11, "es-en", "vocab").put(3, { definition_id: 3, is_visible: 1 });
  standin.control.injectFault("vocab", { kind: "slow", ms: 300 });
  await new app.LanguageManagerFactory().getManager().addUserLanguage("en-ja", 1);
  await change("en-ja");
  // Without a network, `es-en` can show word 3 only if it was stored before the learner left that
  // language.
  app.fakeNetwork(false);
  await changeNext("es-en");
  expect(await app.CurrentDatabase.getColumn("SELECT definition FROM QVVocab")).toEqual([3]);
});

test("a new language starts at the level that the learner chose for it", async () => {
  const { LanguageListController } = await import("./LanguageListController");
  const navigator = { showLoader() {}, hideLoader() {} } as unknown as InstanceType<
    App["AppNavigator"]
  >;
  // The old level differs from the chosen one, so a level carried over from the old language would
  // be noticed.
  app.User.setLevel(5);
  await new LanguageListController(navigator).setLevel("en-ja", 1);
  expect(app.User.getCurrent().level).toBe(1);
  expect(await app.CurrentDatabase.getValue("SELECT language_level FROM QVUser")).toBe(1);
  // The defaults for typing questions are set during the change only if a level is passed to it,
  // as `setLevel` is expected to do here.
  const { typeQuestions } = app.SettingsFactory.quizSettings().getSettings();
  expect(typeQuestions?.review).toEqual({ tq2: false, tq3: false });
});

test("Chinese has simplified characters until the learner chooses traditional ones", async () => {
  const manager = new app.LanguageManagerFactory().getManager();
  const isTraditional = () => app.SettingsFactory.displaySettings().isUseTraditional();
  // The list must be loaded before the change. Without one, `getUserLanguages` returns undefined,
  // the language doesn't count as new, and no characters are chosen.
  await manager.loadUserLanguages();
  await change("zh-en");
  await vi.waitFor(() =>
    expect(standin.state.accounts.get(11)?.settings).toMatchObject({ use_traditional: false }),
  );
  expect(isTraditional()).toBe(false);

  // The list is loaded again so that it contains Chinese. With the old list, the later change to
  // `zh-en` would count as a first start and overwrite the learner's choice of traditional
  // characters.
  await manager.loadUserLanguages();
  const { chooseCharacters } = await import("@/preferences/questionTypes");
  chooseCharacters(true);
  await changeNext("es-en");
  await changeNext("zh-en");
  await exchangeEnded();
  expect(isTraditional()).toBe(true);
});

test("the learner's languages are listed with the latest first", async () => {
  const languages = standin.state.ledger(11, "", "languages");
  // The rows mix strings, numbers and null on purpose. `pt-en` has no level and is expected at
  // level 1, first in the list because 5e9 is later than 4e9.
  const latest = { level: "3", deleted: "0", updated: 4e9 };
  for (const [code, row] of Object.entries({
    "fr-en": latest,
    "de-en": { ...latest, deleted: "1" },
    "it-en": { ...latest, level: "?" },
    "pt-en": { level: null, deleted: "", updated: 5e9 },
  }))
    languages.put(code, { code, ...row });
  languages.put("", null);
  const manager = new app.LanguageManagerFactory().getManager();
  await manager.loadUserLanguages();
  // The comparison also checks the length of the list: the deleted `de-en`, `it-en` with its
  // unreadable level and the empty entry must all be absent.
  expect(manager.getUserLanguages()).toMatchObject([
    { code: "pt-en", level: 1 },
    { code: "fr-en", level: 3 },
    { code: "es-en", level: 1 },
  ]);
});

test("a language change on another device waits until the quiz is over", async () => {
  const { DailyGoalStore } = await import("@/core/stores/DailyGoalStore");
  const { StudyingStore } = await import("@/core/stores/StudyingStore");
  const { VocabSaver } = await import("@/sync/vocabulary/VocabSaver");
  app.listenToGlobalEvents();
  await exchangeEnded();
  await new VocabSaver().addDefinitionToVocab(3, 11);
  standin.state.ledger(11, "en-ja", "statuses").put(12, { content_id: 12, watch_status: 1 });
  addPoints(standin.state, 11, "2025-08-20", 700);
  // Changes the pair directly on the server, as another device would. The app learns of it only
  // through its next sync.
  Object.assign(standin.state.accounts.get(11) ?? {}, { primaryPair: "en-ja" });
  StudyingStore.getState().open();
  await app.SynchronizeManager.getInstance().sync(SyncSpot.FOREGROUND_CRITICAL);
  expect(await inForce()).toMatchObject(SPANISH);
  // No sync is called after this line, so closing the quiz alone has to set off the delayed
  // change.
  StudyingStore.getState().close();
  await vi.waitFor(async () => {
    expect(DailyGoalStore.getState().statistic.points).toBe(700);
    expect(await app.CurrentDatabase.getColumn("SELECT pk FROM QVContentStatus")).toEqual([12]);
  }, 5000);
  expect(await inForce()).toMatchObject(ENGLISH_FOR_JAPANESE);
  // The word was added before the change and must reach the server under the old pair, not get
  // lost or land in the new one.
  expect(standin.state.ledger(11, "es-en", "vocab").get(3)).toBeDefined();
});

test("the interface is in English after a sign-out, even if the English database can't be downloaded", async () => {
  const { ChooseLanguageManager } = await import("./ChooseLanguageManager");
  await change("en-ja");
  await exchangeEnded();
  app.fakeNetwork(false);
  await app.AuthFactory.getLogoutManager().logout(false);
  // The reset is expected to reject because the database can't be downloaded, yet the texts must
  // already be English by then.
  await expect(ChooseLanguageManager.resetLanguage()).rejects.toBeDefined();
  expect(app._("Settings")).toBe("Settings");
});

test("a learner who signs out during a language change stays signed out", async () => {
  const { ChooseLanguageManager } = await import("./ChooseLanguageManager");
  // The step is started but not awaited, so the sign-out happens while it runs. The id 0 at the
  // end shows that the step didn't put the learner back.
  const lastStep = new ChooseLanguageManager(app.LanguageFactory.getCurrent()).applyCurrentUser();
  app.User.unsetCurrent();
  await lastStep;
  expect(app.User.getCurrent().id).toBe(0);
});

test("two changes to the same language at the same time both succeed", async () => {
  const { ChooseLanguageManager } = await import("./ChooseLanguageManager");
  const toDefault = () => ChooseLanguageManager.resetLanguage();
  // These calls bypass `LanguageManager`, so its refusal of parallel changes doesn't apply and
  // both really run at the same time.
  await Promise.all([toDefault(), toDefault()]);
  expect(await inForce()).toMatchObject({ database: "en-en", text: "Settings" });
});

test("an unknown language pair is ignored if the server sends it", async () => {
  // With `skipSynchronization`, an unknown code is refused and logged. Without it, the same code
  // passes the check below and leads to the default pair, and that pair is sent to the server
  // instead of `xx-en`.
  await change("xx-en", { skipSynchronization: true });
  expect(await inForce()).toMatchObject(SPANISH);
  await change("xx-en");
  expect(await inForce()).toMatchObject({ database: "en-en", address: "english", code: "en-en" });
  expect(standin.state.accounts.get(11)?.primaryPair).toBe("en-en");
});

test("the learner's words are kept when a damaged database is replaced", async () => {
  const { files } = await import("@/platform/files/index.node");
  const { replaceDamagedDatabase } = await import("./replaceDamagedDatabase");
  const { uncheckedDatabases } = await import("@/database/file/uncheckedDatabases");
  const { StudyingStore } = await import("@/core/stores/StudyingStore");
  const { VocabSaver } = await import("@/sync/vocabulary/VocabSaver");
  const words = () => app.CurrentDatabase.getColumn("SELECT definition FROM QVVocab");
  const onServer = standin.state.ledger(11, "es-en", "vocab");
  onServer.put(3, { definition_id: 3, is_visible: 1 });
  await app.SynchronizeManager.getInstance().sync(SyncSpot.All);
  // This word isn't sent to the server before the database is replaced.
  standin.control.injectFault("vocab", { kind: "refuse", status: 500 }, 100);
  await new VocabSaver().addDefinitionToVocab(5, 11);
  const path = (await app.CurrentDatabase.get()).getFullPathToFile() ?? "";
  // The database is closed before its bytes are read and rewritten, so that no open connection
  // works on the file meanwhile.
  await app.DatabaseFactory.forceCloseDatabase();
  const bytes = await files.readBytes(path);
  // Overwrites up to 40,000 bytes from the middle: in a file of 1,000,000 bytes, those from
  // 500,000 to 540,000. The start of the file, with SQLite's header, stays intact.
  await files.writeBytes(path, bytes.fill(7, bytes.length / 2, bytes.length / 2 + 40_000));
  // While a lesson is open, the damaged file isn't replaced.
  StudyingStore.getState().open();
  await replaceDamagedDatabase();
  // The code stays in the set, so the next call checks the database again.
  expect(uncheckedDatabases.has("es-en")).toBe(true);
  StudyingStore.getState().close();
  await replaceDamagedDatabase();
  await exchangeEnded();
  // The server refused word 5, so it can only come from the damaged file. This shows that the
  // learner's data was moved and not just downloaded again.
  expect(await words()).toEqual([3, 5]);
  expect(await app.CurrentDatabase.getColumn("PRAGMA quick_check")).toEqual(["ok"]);
  expect(await files.exists(`${path}.damaged`)).toBe(false);
  standin.control.faults.clear();
  // The moved word must still count as unsent, or this sync wouldn't send it.
  await app.SynchronizeManager.getInstance().sync(SyncSpot.All);
  expect(onServer.get(5)).toBeDefined();
});

test("words added offline in one language are sent after a change to another language", async () => {
  const wordsOnServer = () =>
    ["es-en", "en-ja"].map((pair) =>
      standin.state
        .ledger<{ definition_id: number }>(11, pair, "vocab")
        .all()
        .map(({ definition_id }) => definition_id),
    );
  // Writes straight to the table of the current database, without the app's own saving code.
  // `adddate` is in seconds, so the milliseconds are divided by 1000.
  const addWord = (definition: number) =>
    app.CurrentDatabase.execute(
      "INSERT INTO QVVocab (definition, user, adddate, isvisible) VALUES (?, 11, ?, 1)",
      [definition, Date.now() / 1000],
    );
  // Visits both languages while online, so that their databases are installed for the offline
  // part.
  await change("en-ja");
  await changeNext("es-en");
  await exchangeEnded();

  app.fakeNetwork(false);
  await addWord(1);
  await change("en-ja");
  await addWord(2);
  expect(wordsOnServer()).toEqual([[], []]);
  await exchangeEnded();

  app.fakeNetwork();
  // The current language is `en-ja`, but this sync also has to send word 1, which is stored only
  // in the `es-en` database.
  await app.SynchronizeManager.getInstance().sync(SyncSpot.All);
  await vi.waitFor(() => expect(wordsOnServer()).toEqual([[1], [2]]));
  // Each word must stay in its own pair: word 1 may not appear here, nor word 2 in `es-en`.
  expect(await app.CurrentDatabase.getColumn("SELECT definition FROM QVVocab")).toEqual([2]);
  await changeNext("es-en");
  expect(await app.CurrentDatabase.getColumn("SELECT definition FROM QVVocab")).toEqual([1]);
});

test("after an app update from the oldest version, the next sync sends the unsent answers in other languages", async () => {
  const { Migration } = await import("@/navigation/start/migrations/Migration");
  await change("en-ja");
  await changeNext("es-en");
  await exchangeEnded();
  const answers = standin.state.ledger<Fluency>(11, "en-ja", "fluency");
  // Another device has answered word 3.
  const known = { entity_type: "word", entity_id: 3, l2_correct_quiz: 7, last_answer: 150 };
  answers.put("word 3", known as Fluency);
  // Gives the `en-ja` database the old tables with the suffix `_a`. The last sync was at 100, so
  // the answer at 99 counts as sent and the one at 100 doesn't. Word 3 was also answered at 100,
  // but the server has a later answer from 150, so its count of 7 must win over 4.
  await app.DatabaseFactory.inOtherLanguages(async (database) => {
    for (const sql of [
      "UPDATE QVUser SET lastfluencysync = 100",
      "CREATE TABLE QVUser_a AS SELECT * FROM QVUser",
      "CREATE TABLE QVFluency_a AS SELECT * FROM QVFluency",
      `INSERT INTO QVFluency_a (pk, definition, last_answer, l2_corr_quiz, alreadyknown)
        VALUES (1, 1, 99, 4, 0), (2, 2, 100, 4, 0), (3, 3, 100, 4, 0)`,
    ])
      await database.execute(sql);
  });
  await new Migration().proceedMigration();
  await app.SynchronizeManager.getInstance().sync(SyncSpot.All);
  const counts = () => answers.all().map((row) => `${row.entity_id}: ${row.l2_correct_quiz}`);
  await vi.waitFor(() => expect(counts()).toEqual(["3: 7", "2: 4"]));
});

test("the daily goal stays the same in a new language, even if the user data can't be loaded", async () => {
  const goals = () => app.dailyGoalSettings();
  await goals().saveCurrentGoalPoints(1000);
  // The goal still has to reach the new database, because `change` reads it before the switch and
  // saves it afterwards.
  standin.control.injectFault("get-user-data", { kind: "refuse" }, 10);
  await change("en-ja");
  expect(await goals().getCurrentGoalPoints()).toBe(1000);
});

test("a daily goal reached offline stays reached in another language, even after the next sync", async () => {
  const { DailyGoalStore } = await import("@/core/stores/DailyGoalStore");
  const { DailyGoalManager } = await import("@/learning/dailyGoal/DailyGoalManager");
  const { EarnPointsManager } = await import("@/learning/dailyGoal/EarnPointsManager");
  const { PointsFetcher } = await import("@/sync/dailyGoal/PointsFetcher");
  const progress = async () => {
    await new DailyGoalManager().showToday();
    return DailyGoalStore.getState().dailyGoalData.progress;
  };
  await change("en-ja");
  await changeNext("es-en");
  await app.dailyGoalSettings().setCurrentGoalPoints(40);
  await exchangeEnded();

  app.fakeNetwork(false);
  // The two starts together earn 40 points, which is exactly the goal set above.
  for (let video = 0; video < 2; video++) await EarnPointsManager.getInstance().contentStartPlay();
  // The daily-goal page does the same when it opens.
  EarnPointsManager.getInstance().complete();
  await change("en-ja");
  // The points were earned while `es-en` was open and no server can be asked, so the progress has
  // to be carried over on the device.
  expect(await progress()).toBe(100);
  await exchangeEnded();

  app.fakeNetwork();
  await app.SynchronizeManager.getInstance().sync(SyncSpot.All);
  expect(await progress()).toBe(100);
  const known = () => new PointsFetcher().fetchEarnedTodayPointsSum();
  await vi.waitFor(async () => expect(await known()).toBe(40));
});

test("the streak and the points stay visible if the new language's data can't be loaded", async () => {
  const { DailyGoalStore } = await import("@/core/stores/DailyGoalStore");
  await exchangeEnded();
  await app.SynchronizeManager.getInstance().sync(SyncSpot.DAILY_GOAL);
  DailyGoalStore.getState().setDailyGoalData({ streak: 4 });
  // These values are put only into the store. `change` reads the store before resetting it and
  // hands the old values to `showStoredData`, which is how the streak and the points survive.
  DailyGoalStore.getState().setStatistic({ points: 700, wordsLearned: 30 });
  for (const call of ["get-user-data", "user-daily-goal", "user-achievements"])
    standin.control.injectFault(call, { kind: "refuse" }, 10);
  // The database of `en-ja` is new and has no points yet. In that of `es-en`, 0 points are stored.
  for (const code of ["en-ja", "es-en"]) {
    await changeNext(code);
    // The stored 0 points may not replace the 700 on the way back either. The number of learned
    // words isn't carried over: 30 becomes 0.
    expect(DailyGoalStore.getState()).toMatchObject({
      dailyGoalData: { streak: 4 },
      statistic: { points: 700, wordsLearned: 0 },
    });
  }
});
