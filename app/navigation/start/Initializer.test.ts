/*
 * Checks that the learner stays signed in and unsent changes survive if the database can't be
 * opened or migrated. Each test begins with Ben signed in and his data loaded, then closes the
 * database and starts the app again with the same `disk`, like a relaunch on the same device. Once
 * the obstacle is gone, `enter` must succeed with the data intact. `app` is replaced at each
 * start, so the helpers and the cleanup work with the latest one.
 */
import { type App, type Disk, startApp } from "@/auth/testing/startApp";
import { SAMPLE_PASSWORD } from "../../../standin/control/sampleAccounts";
import { createStandin, type Standin } from "../../../standin/createStandin";

let standin: Standin;
let app: App;
let disk: Disk;
/**
 * Resolves to undefined if the learner's data is ready, or to a message if it can't be loaded. It
 * reads `app` when called, so it suits a restarted app, too.
 */
const enter = () => new app.LoginProgressController(() => {}).run();

beforeEach(async () => {
  standin = await createStandin();
  disk = { keys: new Map() };
  app = await startApp(standin, disk);
  await app.AuthFactory.getLoginManager().login("ben@example.com", SAMPLE_PASSWORD);
  await enter();
});
afterEach(async () => {
  await app.DatabaseFactory.forceCloseDatabase();
  await standin.close();
});

/** The signed-in part of the app can't open, but must not sign the learner out. */
async function expectUnfinishedSignIn(): Promise<void> {
  const { Initializer } = await import("./Initializer");
  const ways = { onAskedLogout: vi.fn(), onSignInUnfinished: vi.fn() };
  await new Initializer().loadInitial(ways);
  expect(ways.onAskedLogout).not.toHaveBeenCalled();
  expect(ways.onSignInUnfinished).toHaveBeenCalled();
}

test("the learner stays signed in if a full disk prevents opening the database", async () => {
  await app.DatabaseFactory.forceCloseDatabase();

  app = await startApp(standin, disk);
  const { sqlite } = await import("@/platform/sqlite");
  // Stays in force until `mockRestore`, so both the initial load and the first `enter` meet the
  // error.
  const opening = vi.spyOn(sqlite, "open").mockRejectedValue(new Error("disk I/O error"));
  await expectUnfinishedSignIn();

  // The network stays off for the rest of the test, so the last `enter` has to manage with the
  // data on the device.
  app.fakeNetwork(false);
  expect(await enter()).toMatch("enough space");
  opening.mockRestore();
  expect(await enter()).toBeUndefined();
  expect(app.User.getCurrent().name).toBe("Ben");
  expect(app.AlertStore.getState().alerts).toEqual([]);
});

/** Lets the migration of this database succeed. */
async function dropTrigger(path: string): Promise<void> {
  const { sqlite } = await import("@/platform/sqlite");
  const connection = await sqlite.open(path);
  await connection.run("DROP TRIGGER fail");
  await connection.close();
}

test.each([
  ["because the disk is full", "disk is full", "enough space"],
  ["because of an unknown error", "unknown error", undefined],
])("unsent words are kept if an old database can't be migrated %s", async (_, error, message) => {
  // Table and condition in one, to follow FROM both in the DELETE and in the final count.
  const word = "QVVocab WHERE definition = 1";
  // Makes the database look unmigrated: the learner's row exists only in QVUser_a, so the next
  // start doesn't find it in QVUser. The trigger runs for each deleted row, so QVDownloaded needs
  // at least one row for the migration to fail.
  for (const sql of [
    "CREATE TABLE QVUser_a AS SELECT * FROM QVUser",
    "DELETE FROM QVUser",
    `DELETE FROM ${word}`,
    `INSERT INTO QVVocab (definition, user, isvisible, adddate)
      SELECT 1, pk, 1, ${Math.floor(Date.now() / 1000)} FROM QVUser_a`,
    "INSERT INTO QVDownloaded (obj_id) VALUES (1)",
    `CREATE TRIGGER fail BEFORE DELETE ON QVDownloaded BEGIN SELECT RAISE(ABORT, '${error}'); END`,
  ]) {
    await app.CurrentDatabase.execute(sql);
  }
  // Taken before the restart, because `dropTrigger` opens the file by its path, apart from the
  // app's own connection.
  const path = (await app.DatabaseFactory.getPathToCurrentDatabase()) ?? "";
  await app.DatabaseFactory.forceCloseDatabase();

  app = await startApp(standin, disk);
  await expectUnfinishedSignIn();
  // Only a full disk stops `enter`, and dropping the trigger is like freeing space. After an
  // unknown error, `enter` must succeed with the trigger still in place, and the word must survive
  // that as well.
  if (message) {
    expect(await enter()).toMatch(message);
    await dropTrigger(path);
  }
  expect(await enter()).toBeUndefined();
  expect(app.User.getCurrent().name).toBe("Ben");
  expect(await app.CurrentDatabase.getValue(`SELECT count(*) FROM ${word}`)).toBe(1);
});

test("unsent answers are kept if the session ends before an old database is migrated", async () => {
  // `WHERE false` copies the columns but no rows, so QVFluency_a holds just the answer inserted
  // next. The trigger then blocks every insert into QVFluency, where the migration has to put that
  // answer.
  for (const sql of [
    "CREATE TABLE QVUser_a AS SELECT * FROM QVUser",
    "CREATE TABLE QVFluency_a AS SELECT * FROM QVFluency WHERE false",
    "INSERT INTO QVFluency_a (definition, last_answer, l2_corr_quiz) VALUES (1, 100, 4)",
    "CREATE TRIGGER fail BEFORE INSERT ON QVFluency BEGIN SELECT RAISE(ABORT, 'disk is full'); END",
  ])
    await app.CurrentDatabase.execute(sql);
  const path = (await app.DatabaseFactory.getPathToCurrentDatabase()) ?? "";
  await app.DatabaseFactory.forceCloseDatabase();

  app = await startApp(standin, disk);
  expect(await enter()).toMatch("enough space");
  // At this point the answer is only in the old table. The next sign-in must find the same
  // database and finish its migration, which brings the value 4 over.
  await app.AuthFactory.getLogoutManager().keepUnsentChanges().logout(false);
  await dropTrigger(path);
  await app.AuthFactory.getLoginManager().login("ben@example.com", SAMPLE_PASSWORD);
  expect(await enter()).toBeUndefined();
  const answers = "SELECT l2_corr_quiz FROM QVFluency WHERE definition = 1";
  expect(await app.CurrentDatabase.getValue(answers)).toBe(4);
});
