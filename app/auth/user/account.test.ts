/*
 * Tests changes to a learner's account against a local server: name, email address, settings,
 * password and deletion. Each test gets its own server and a device on which Ben has signed in and
 * finished the login steps. Faults injected into the server show what the device keeps, sends
 * again or reports. Results are compared between the server's account, the current user in memory
 * and the local database.
 */
import { SyncSpot } from "@/sync/SyncSpot";
import { SAMPLE_PASSWORD } from "../../../standin/control/sampleAccounts";
import { createStandin, type Standin } from "../../../standin/createStandin";
import { sendTwice } from "../testing/sendTwice";
import { type App, type Disk, startApp } from "../testing/startApp";

const BEN = 12;

let standin: Standin;
let app: App;
/**
 * Kept outside the app, so that a test can look at the stored keys after the deletion.
 */
let keys: Disk["keys"];

// The server comes first because startApp needs its settings. The login steps run last because
// they need a signed-in learner.
beforeEach(async () => {
  standin = await createStandin();
  keys = new Map();
  app = await startApp(standin, { keys });
  await app.AuthFactory.getLoginManager().login("ben@example.com", SAMPLE_PASSWORD);
  await new app.LoginProgressController(() => {}).run();
});
afterEach(async () => {
  await app.DatabaseFactory.forceCloseDatabase();
  await standin.close();
});

/**
 * Looks the account up on each call, so it returns undefined once the server has deleted it.
 */
const account = () => standin.state.accounts.get(BEN);
const texts = () => app.AlertStore.getState().alerts.map(({ text }) => text);

test("a new name is saved, but an invalid or used email address isn't", async () => {
  // Imported here, not at the top: the class must share its User module with the app started in
  // beforeEach. It also reads the learner's id on construction, which therefore has to follow the
  // login.
  const { UserAccountUpdater } = await import("./UserAccountUpdater");
  const updater = new UserAccountUpdater();
  await updater.updateInfo(" Benno ", "name");
  // The first two addresses fail the local checks for empty and malformed input. The third is well
  // formed but belongs to another account, so the refusal has to come from the server.
  for (const email of ["", "ben at home", "ana@example.com"])
    await expect(updater.updateInfo(email, "email")).rejects.toBeDefined();
  expect(account()).toMatchObject({ username: "Benno", email: "ben@example.com" });
  expect(app.User.getCurrent()).toMatchObject({ name: "Benno", email: "ben@example.com" });
  const row = await app.CurrentDatabase.getValue("SELECT name FROM QVUser WHERE pk = ?", [BEN]);
  expect(row).toBe("Benno");
});

test.each([
  ["the response is lost", { kind: "lost" }],
  ["the server rejects the token", { kind: "refuse", status: 401 }],
  ["the server rejects the request", { kind: "refuse", status: 400 }],
] as const)("changed settings are sent again by the next sync if %s", async (_how, fault) => {
  const goal = app.dailyGoalSettings();
  const exchange = () => app.SynchronizeManager.getInstance().sync(SyncSpot.DAILY_GOAL);
  standin.control.injectFault("set-user-settings", fault, 100);
  await goal.setCurrentGoalPoints(3000);
  const { chooseCharacters } = await import("@/preferences/questionTypes");
  chooseCharacters(false);
  await exchange();
  // Both values must outlast the failed sync instead of being replaced by the server's older ones.
  expect(await goal.getCurrentGoalPoints()).toBe(3000);
  expect(app.SettingsFactory.displaySettings().isUseTraditional()).toBe(false);
  standin.control.faults.clear();
  await exchange();
  expect(account()?.settings).toMatchObject({ daily_goal: 3000, use_traditional: false });

  // Once the changes have been delivered, the server's value counts again: 500 replaces the local
  // 3000. A change still marked as unsent would block this.
  Object.assign(account()?.settings ?? {}, { daily_goal: 500 });
  await exchange();
  expect(await goal.getCurrentGoalPoints()).toBe(500);
});

test("a setting that the server rejected is sent again at the sign-out", async () => {
  const calls = vi.spyOn(standin.control.faults, "take");
  standin.control.injectFault("set-user-settings", { kind: "refuse", status: 500 });
  await app.dailyGoalSettings().setCurrentGoalPoints(3000);
  // Waits until the first attempt has reached the server, so that the 3000 expected below is
  // delivered by a later request and not by this one.
  await vi.waitFor(() => expect(calls).toHaveBeenCalledWith("set-user-settings"));
  await app.AuthFactory.getLogoutManager().logout();
  await vi.waitFor(() => expect(account()?.settings.daily_goal).toBe(3000));
});

test("a setting that the server always rejects doesn't block the others", async () => {
  const { fakeHttp } = await import("@/platform/http/index.node");
  const { send } = await import("@/platform/http/fetchTransport");
  const { unsentSettings } = await import("@/preferences/unsentSettings");
  const { sendSettings } = await import("@/sync/userData/sendSettings");
  // Refuses just the requests whose body mentions the setting "refused" and passes the others on
  // to the server.
  fakeHttp(async (url, call) =>
    String(call.body).includes("refused")
      ? { status: 400, headers: {}, bytes: new TextEncoder().encode('{"error": "unknown"}') }
      : send(url, call),
  );
  const changes = { before: 1, refused: 2, after: 3 };
  // The call still fails, but only after trying the other settings: "before" and "after" arrive,
  // and "refused" alone stays unsent.
  await expect(sendSettings(changes)).rejects.toMatchObject({ code: 400 });
  expect(account()?.settings).toMatchObject({ before: 1, after: 3 });
  expect(unsentSettings()).toEqual({ refused: 2 });
  fakeHttp();
});

test("daily goals chosen in quick succession are sent one after the other", async () => {
  const { fakeHttp } = await import("@/platform/http/index.node");
  const { send } = await import("@/platform/http/fetchTransport");
  const { unsentSettings } = await import("@/preferences/unsentSettings");
  let [running, mostAtOnce] = [0, 0];
  fakeHttp((...call) => {
    running += 1;
    mostAtOnce = Math.max(mostAtOnce, running);
    // Counts down in finally, so that a failed request also stops counting as running.
    return send(...call).finally(() => {
      running -= 1;
    });
  });
  for (const points of [1000, 2000, 3000])
    await app.dailyGoalSettings().setCurrentGoalPoints(points);
  await vi.waitFor(() => expect(unsentSettings()).toEqual({}));
  // Overlapping requests would raise the maximum to 2 or more, and an older goal could then arrive
  // last and overwrite 3000.
  expect([account()?.settings.daily_goal, mostAtOnce]).toEqual([3000, 1]);
  fakeHttp();
});

test("settings that the learner changes during a sync aren't undone", async () => {
  const { UserAccountUpdater } = await import("./UserAccountUpdater");
  const calls = vi.spyOn(standin.control.faults, "take");
  // Delays the answer by a second, which leaves time to change settings while the sync is waiting
  // for it.
  standin.control.injectFault("get-user-data", { kind: "slow", ms: 1000 });
  // Deliberately not awaited yet: the changes below have to happen while this sync is running.
  const exchange = app.SynchronizeManager.getInstance().sync(SyncSpot.FOREGROUND_CRITICAL);
  await vi.waitFor(() => expect(calls).toHaveBeenCalledWith("get-user-data"));
  const goal = app.dailyGoalSettings();
  await goal.setCurrentGoalPoints(3000);
  await new UserAccountUpdater().updateLevel(6);
  await exchange;
  expect(await goal.getCurrentGoalPoints()).toBe(3000);
  expect(app.User.getCurrent().level).toBe(6);
});

test("a new password is only saved if it is valid", async () => {
  const { ChangePasswordController } = await import("./ChangePasswordController");
  const change = (...entries: [string, string, string]) =>
    new ChangePasswordController().validateAndChange(...entries);
  // "short" has 5 characters, one too few. "longer" has exactly 6 and passes.
  expect(await change(SAMPLE_PASSWORD, "short", "short")).toContain("at least 6");
  expect(await change(SAMPLE_PASSWORD, "longer", "longest")).toBe("Passwords do not match.");
  expect(await change("guessed", "longer", "longer")).toBe("The current password is incorrect.");
  // The token refresh runs in the background after the change, so its failure must not be reported
  // as a failed password change.
  standin.control.injectFault("refresh", { kind: "refuse", status: 500 });
  expect(await change(SAMPLE_PASSWORD, "longer", "longer")).toBeUndefined();
  // A second device with empty storage can only sign in if the server has really saved the new
  // password.
  const other = await startApp(standin, { keys: new Map() });
  await other.AuthFactory.getLoginManager().login("ben@example.com", "longer");
});

test("changing the password succeeds even if the response is lost", async () => {
  const { ChangePasswordController } = await import("./ChangePasswordController");
  // The second request still names the old password, which the first has already replaced, so it
  // is refused. The controller then finds that the new password works and reports success.
  await sendTwice("change-password");
  const controller = new ChangePasswordController();
  expect(await controller.validateAndChange(SAMPLE_PASSWORD, "longer", "longer")).toBeUndefined();
});

describe("deleting the account", () => {
  // Also checks that the learner is signed out (id 0), which must hold whether or not the deletion
  // succeeds.
  const deleteAccount = async () => {
    const { DeleteUserManager } = await import("./DeleteUserManager");
    const navigator = { showLoader() {}, hideLoader() {} };
    await new DeleteUserManager(navigator as never).deleteAccount();
    expect(app.User.getCurrent().id).toBe(0);
  };
  // Edits the server's account directly, so the device still remembers the old address.
  const changeAddressElsewhere = () =>
    Object.assign(account() ?? {}, { email: "benno@example.com" });
  const countUsers = () => app.CurrentDatabase.getValue("SELECT count(*) FROM QVUser");

  test("removes all of the learner's data from the device", async () => {
    // Finds tables whose names end in a learner's id, such as QVVocab_of_12.
    const waiting = "SELECT name FROM sqlite_master WHERE name GLOB '*_of_[0-9]*'";
    for (const id of [11, BEN])
      await app.CurrentDatabase.execute(`CREATE TABLE QVVocab_of_${id} AS SELECT * FROM QVVocab`);
    // Makes another database the current one, so that the deletion also has to clean the Spanish
    // one, which is no longer open as the current database.
    await new app.LanguageManagerFactory().getManager().changeLanguage("ja-en");
    await deleteAccount();
    expect([account(), await countUsers()]).toEqual([undefined, 0]);
    expect(texts()).toEqual(["All data associated with your account has been deleted."]);
    const other = await app.DatabaseFactory.getDatabase("es-en");
    // The union is empty only if neither table has a row left.
    expect(await other.getColumn("SELECT pk FROM QVUser UNION SELECT pk FROM QVVocab")).toEqual([]);
    // The data of another learner is kept, because they may sign in again.
    expect(await other.getColumn(waiting)).toEqual(["QVVocab_of_11"]);
    // Ben's keys start with "u" and his id, 12.
    expect([...keys.keys()].filter((key) => key.startsWith("u12"))).toEqual([]);
  });

  test("shows a confirmation even if the response is lost", async () => {
    // The repeated request fails because the account is already gone. The address fetched
    // beforehand is then found to be unused, which counts as proof of the deletion.
    await sendTwice("user-delete-account");
    await deleteAccount();
    expect(texts()).toEqual(["All data associated with your account has been deleted."]);
  });

  // In each case the account still exists, so the learner's unsent words must survive the
  // sign-out.
  test.each([
    [
      "the server rejects the request",
      () => standin.control.injectFault("user-delete-account", { kind: "refuse" }),
    ],
    [
      "the server fails after the email address was changed on another device",
      () => {
        // The old address is now unused. Checking that one would make the failed deletion look
        // successful, so the manager has to ask the server for the current address.
        changeAddressElsewhere();
        standin.control.injectFault("user-delete-account", { kind: "refuse", status: 500 });
      },
    ],
    [
      "the session ends after the email address was changed on another device",
      () => {
        // With both tokens expired, the current address can't be fetched either. Without an
        // address, the account is assumed to still exist.
        changeAddressElsewhere();
        for (const kind of ["access", "refresh"] as const) standin.state.tokens.expire(kind);
      },
    ],
    ["there is no network", () => app.fakeNetwork(false)],
  ])("fails without losing unsent changes if %s", async (_why, injectFault) => {
    // The time in seconds also serves as a marker: finding the same value after the sign-out
    // proves that this very row was kept.
    const now = Math.floor(Date.now() / 1000);
    const sql = "INSERT OR REPLACE INTO QVVocab (definition, user, adddate) VALUES (1, ?, ?)";
    await app.CurrentDatabase.execute(sql, [BEN, now]);
    injectFault();
    await deleteAccount();
    // The account is still there, and the learner has seen exactly one alert.
    expect([account()?.id, texts().length]).toEqual([BEN, 1]);
    const database = await app.DatabaseFactory.getDatabase("es-en");
    const kept = await database.getValue("SELECT adddate FROM QVVocab WHERE definition = 1");
    expect(kept).toBe(now);
  });
});
