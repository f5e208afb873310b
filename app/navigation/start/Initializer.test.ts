import { type App, type Disk, startApp } from "@/auth/testing/startApp";
import { SAMPLE_PASSWORD } from "../../../standin/control/sampleAccounts";
import { createStandin, type Standin } from "../../../standin/createStandin";

let standin: Standin;
let app: App;
let disk: Disk;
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

test("if the database can't be opened on a full disk, the learner stays signed in and can retry, even offline", async () => {
  await app.DatabaseFactory.forceCloseDatabase();

  app = await startApp(standin, disk);
  const { sqlite } = await import("@/platform/sqlite");
  const opening = vi.spyOn(sqlite, "open").mockRejectedValue(new Error("disk I/O error"));
  await expectUnfinishedSignIn();

  app.fakeNetwork(false);
  expect(await enter()).toMatch("enough space");
  opening.mockRestore();
  expect(await enter()).toBeUndefined();
  expect(app.User.getCurrent().name).toBe("Ben");
  expect(app.AlertStore.getState().alerts).toEqual([]);
});

test("a learner whose database couldn't be migrated stays signed in and keeps unsent words", async () => {
  const word = "QVVocab WHERE definition = 1";
  for (const sql of [
    "CREATE TABLE QVUser_a AS SELECT * FROM QVUser",
    "DELETE FROM QVUser",
    `DELETE FROM ${word}`,
    `INSERT INTO QVVocab (definition, user, isvisible, adddate)
      SELECT 1, pk, 1, ${Math.floor(Date.now() / 1000)} FROM QVUser_a`,
    "INSERT INTO QVDownloaded (obj_id) VALUES (1)",
    "CREATE TRIGGER fill BEFORE DELETE ON QVDownloaded BEGIN SELECT RAISE(ABORT, 'disk is full'); END",
  ]) {
    await app.CurrentDatabase.execute(sql);
  }
  await app.DatabaseFactory.forceCloseDatabase();

  app = await startApp(standin, disk);
  await expectUnfinishedSignIn();
  expect(await enter()).toBeUndefined();
  expect(app.User.getCurrent().name).toBe("Ben");
  expect(await app.CurrentDatabase.getValue(`SELECT count(*) FROM ${word}`)).toBe(1);
});
