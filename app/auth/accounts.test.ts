/*
 * Tests signing in, signing up, signing out and resetting a password by running the app against a
 * `Standin`, which plays the server, and a `Disk`, which holds the stored keys. Both are new for
 * each test, and `restart` starts another app with the same two, so accounts and keys carry over.
 * A sign-in has two stages: `logIn` gets the tokens, then the `run` of a progress controller loads
 * the learner's data. Tests provoke trouble through injected faults and a fake network or clock,
 * then look at the database, the stores and the server's state.
 */
import { SyncSpot } from "@/sync/SyncSpot";
import { SAMPLE_PASSWORD } from "../../standin/control/sampleAccounts";
import { createStandin, type Standin } from "../../standin/createStandin";
import { type App, type Disk, startApp } from "./testing/startApp";

let standin: Standin;
let disk: Disk;
let app: App;

beforeEach(async () => {
  standin = await createStandin();
  disk = { keys: new Map() };
  app = await startApp(standin, disk);
});
afterEach(async () => {
  await app.DatabaseFactory.forceCloseDatabase();
  await standin.close();
});

/**
 * Replaces `app` but keeps `disk` and `standin`. Objects taken from the old `app` must not be used
 * afterwards; helpers such as `countWords` read the variable at each call, so they follow the
 * change.
 */
async function restart() {
  await app.DatabaseFactory.forceCloseDatabase();
  app = await startApp(standin, disk);
}

/** Creates the login progress, and records the percentages that it reports. */
function createProgress() {
  const shown: number[] = [];
  const controller = new app.LoginProgressController((percentage) => shown.push(percentage));
  return { controller, shown };
}

/**
 * Does the first stage alone, so that a test can change something before it runs the progress
 * controller.
 */
const logIn = (name: string, password = SAMPLE_PASSWORD) =>
  app.AuthFactory.getLoginManager().login(`${name}@example.com`, password);

async function signIn(name: string) {
  await logIn(name);
  const progress = createProgress();
  // `run` resolves with undefined when it succeeds. The failures tested below make it resolve with
  // a message for the learner instead of rejecting.
  expect(await progress.controller.run()).toBeUndefined();
  expect(app.User.getCurrent().name.toLowerCase()).toBe(name);
  return progress;
}

/** Adds an unsent word. Returns its time, which identifies it among the words on the server. */
async function addWord(user: number): Promise<number> {
  // Whole seconds: 1,700,000,000,900 ms becomes 1,700,000,000. Two words added within the same
  // second would share this time and could not be told apart.
  const now = Math.floor(Date.now() / 1000);
  const sql = "INSERT OR REPLACE INTO QVVocab (definition, user, adddate) VALUES (1, ?, ?)";
  await app.CurrentDatabase.execute(sql, [user, now]);
  return now;
}
/**
 * Counts without filtering by user, so a result of 0 also shows that no words of an earlier
 * learner are visible in the current database.
 */
const countWords = () => app.CurrentDatabase.getValue<number>("SELECT count(*) FROM QVVocab");

test("a learner stays signed in after a restart, even offline with an expired token", async () => {
  const { shown } = await signIn("ben");
  // Fixes just three points: the first percentage is 0, 50 is shown at some time, and the highest
  // is 100.
  expect([shown[0], shown.includes(50), Math.max(...shown)]).toEqual([0, true, 100]);

  await restart();
  app.fakeNetwork(false);
  // Two hours ahead (2 × 3,600,000 ms), when the access token has expired. The network is off, so
  // it can't be renewed either.
  app.fakeClock(() => Date.now() + 2 * 3_600_000);
  expect(await app.AuthorizationChecker.isUserAuthorized()).toBe(true);
  expect((await app.loadCurrentUser())?.name).toBe("Ben");
});

test("a sign-in requests all of the learner's data at the same time", async () => {
  const { fakeHttp } = await import("@/platform/http/index.node");
  const { send } = await import("@/platform/http/fetchTransport");
  // Comes before `fakeHttp`, so the requests for the tokens are neither recorded nor held back.
  await logIn("ben");
  const asked: (string | null)[] = [];
  let answer = () => {};
  const slowness = new Promise<void>((resolve) => {
    answer = resolve;
  });
  // Records each request before holding back its answer. If the app waited for one answer before
  // asking for the next data, the later actions would never get into `asked`, and `waitFor` would
  // fail.
  fakeHttp(async (url, call) => {
    asked.push(new URL(url).searchParams.get("action"));
    if (url.includes("/access/")) await slowness;
    return send(url, call);
  });
  // Not awaited yet: the run can't finish until `answer` is called below.
  const run = createProgress().controller.run();
  const all = ["vocab", "user-daily-goal", "user-achievements", "content-lists", "progress-all"];
  await vi.waitFor(() => expect(asked).toEqual(expect.arrayContaining(all)));
  answer();
  expect(await run).toBeUndefined();
  fakeHttp();
});

test("data that couldn't be loaded during the sign-in is requested again afterwards", async () => {
  const { timers } = await import("@/platform/timers");
  // Makes waiting times end at once, so the retry doesn't slow the test down.
  vi.spyOn(timers, "wait").mockResolvedValue();
  const leave = app.retryFailedSyncs();
  const count = () => app.CurrentDatabase.getValue<number>("SELECT count(*) FROM QVFluency");
  standin.control.injectFault("user-fluency", { kind: "refuse", status: 500 });
  await signIn("ben");
  // The sign-in succeeds in spite of the fault, and the retry goes on in the background, so the
  // rows can appear some time after `signIn` has returned.
  await vi.waitFor(async () => expect(await count()).toBeGreaterThan(0));
  leave();
});

test("a message appears after the sign-in if some of the learner's words couldn't be loaded", async () => {
  const { AlertStore } = await import("@/core/stores/AlertStore");
  standin.control.injectFault("vocab", { kind: "refuse", status: 500 });
  await signIn("ben");
  const text = expect.stringMatching(/^Some of your words and lists haven't loaded yet/);
  // The expected list has a single item, so a second alert would fail the test, too.
  expect(AlertStore.getState().alerts).toEqual([expect.objectContaining({ text })]);
});

test("only the first sign-in asks for permission to show notifications", async () => {
  const ask = vi.spyOn(app.notifications, "requestPermission").mockResolvedValue("denied");
  await signIn("ben");
  expect(ask).toHaveBeenCalledTimes(1);
  // Another learner signs in on the same device after the permission was denied. The spy keeps
  // counting, so the total must still be 1.
  await signIn("ana");
  expect(ask).toHaveBeenCalledTimes(1);
});

test("a sign-in with a wrong password fails with an explanation", async () => {
  const reason = { error_description: "The email or the password is incorrect." };
  await expect(logIn("ana", "wrong")).rejects.toMatchObject({ data: reason });
  expect(await app.AuthorizationChecker.isUserAuthorized()).toBe(false);
});

test("a sign-in fails if the disk is full, and succeeds once there is room", async () => {
  await signIn("ben");
  // Simulates a full disk: the trigger makes SQLite refuse each insert into QVUser with this
  // message and roll back the transaction.
  await app.CurrentDatabase.execute(
    "CREATE TRIGGER fill BEFORE INSERT ON QVUser BEGIN SELECT RAISE(ROLLBACK, 'disk is full'); END",
  );
  app.AuthFactory.getLogoutManager().clearBaseUserData();
  await logIn("ben");
  const { controller } = createProgress();
  expect(await controller.run()).toMatch("enough space");
  await app.CurrentDatabase.execute("DROP TRIGGER fill");
  // Runs the same controller again without another `logIn`: the tokens from the first stage are
  // still good for a retry.
  expect(await controller.run()).toBeUndefined();
});

test("the learner's level stays the same if a sync returns no level", async () => {
  const ben = standin.state.accounts.withEmail("ben@example.com");
  Object.assign(ben?.settings ?? {}, { language_level: null });
  await signIn("ben");
  // The server has sent no level and the learner had none before, so the level is 1.
  expect(app.User.getCurrent().level).toBe(1);
  const { UserAccountUpdater } = await import("./user/UserAccountUpdater");
  await new UserAccountUpdater().updateLevel(5);
  // Removes the level on the server again before the sync. The new daily goal shows at the end
  // that the response was really processed, so level 5 wasn't kept merely because the sync did
  // nothing.
  Object.assign(ben?.settings ?? {}, { language_level: null, daily_goal: 3000 });
  await app.SynchronizeManager.getInstance().sync(SyncSpot.FOREGROUND_CRITICAL);
  expect(app.User.getCurrent().level).toBe(5);
  expect(await app.loadCurrentUser()).toMatchObject({ level: 5 });
  expect(await app.dailyGoalSettings().getCurrentGoalPoints()).toBe(3000);
});

test("the learner can retry or cancel a sign-in if the lessons can't be downloaded", async () => {
  await logIn("ana");
  // Cuts two downloads: the first `run` uses up one and the `run` after the second `logIn` the
  // other, so the third `run` succeeds.
  standin.control.injectFault("database", { kind: "cut" }, 2);
  const { controller } = createProgress();
  const failure = "Your lessons couldn't be downloaded. Please try again.";
  expect(await controller.run()).toBe(failure);
  // Cancelling ends the session, which is why `logIn` is needed again before the next `run`.
  controller.leave();
  expect(await app.AuthorizationChecker.isUserAuthorized()).toBe(false);

  await logIn("ana");
  expect(await controller.run()).toBe(failure);
  expect(await controller.run()).toBeUndefined();
});

test("a sign-out removes the learner's data from analytics, crash reports and bug reports", async () => {
  const { analyticsCalls } = await import("@/platform/analytics");
  const { bugReports } = await import("@/platform/bugReporter");
  const { crashReports } = await import("@/platform/crashReporter");
  await signIn("ben");
  // Checks that the sign-in did hand over the email address; otherwise there would be nothing for
  // the sign-out to remove.
  expect(JSON.stringify(crashReports.valuesOf("setAttributes"))).toContain("ben@example.com");
  await app.AuthFactory.getLogoutManager().logout();
  for (const { calls } of [analyticsCalls, crashReports]) {
    // Takes the last call that either identifies the learner or forgets them. An identifying call
    // made after the forgetting would therefore fail the test.
    const last = calls.findLast(({ name }) => /^(identify|setUserId|forget)/.test(name));
    expect(last?.name).toMatch(/^forget/);
  }
  expect(bugReports.valuesOf("setUserData").at(-1)).toEqual([""]);
});

test("an unsent word is kept if the session ends while the app is closed", async () => {
  await signIn("ben");
  await addWord(12);
  const words = await countWords();
  disk.keys.set("userRateAppData", "of Ben");
  // Together with the later clock, this ends the session: an expired access token alone would
  // leave the learner signed in, as the test with the restart shows.
  standin.control.expire("refresh");
  await restart();
  app.fakeClock(() => Date.now() + 2 * 3_600_000);
  expect(await app.AuthorizationChecker.isUserAuthorized()).toBe(false);
  // Does the part of a sign-out that the closed app couldn't do: it removes the learner's keys and
  // logs out of push messages, but leaves the unsent word in the database.
  await app.AuthFactory.getLogoutManager().clearRemains();
  expect(disk.keys.has("userRateAppData")).toBe(false);
  expect(app.pushCalls.valuesOf("logOut")).toHaveLength(1);
  expect(app.AlertStore.getState().alerts).toEqual([]);

  app.fakeClock();
  await signIn("ben");
  expect(await countWords()).toBe(words);
});

test("the link in a password reset email lets the learner set a new password", async () => {
  // The server prints its emails to the console, so the spy both silences them and lets the test
  // read the link.
  const mails = vi.spyOn(console, "log").mockImplementation(() => {});
  const controller = new app.ForgotPasswordController();
  const change = (code: string | null) => controller.changePassword(code, "better1", "better1");
  await expect(controller.sendEmail("nobody@example.com")).rejects.toBe(
    "There is no account with this email address.",
  );
  standin.control.injectFault("forgot-password/send", { kind: "lost" });
  await expect(controller.sendEmail("ben@example.com")).rejects.toMatch("Server issue.");
  await controller.sendEmail("ben@example.com");
  // Takes the code from the end of the last printed email, or null if there is no link.
  const code = /forgot\/change\?code=(\S+)$/.exec(mails.mock.lastCall?.join() ?? "")?.[1] ?? null;
  mails.mockRestore();

  await expect(change(null)).rejects.toBe("Password reset code is required.");
  await expect(change("forged")).rejects.toMatch("This link has expired.");
  // The new password is stored but the response gets lost, and the refused token request keeps the
  // app from signing in with that password. So the learner sees an error although the change has
  // worked.
  standin.control.injectFault("forgot-password/change", { kind: "lost" });
  standin.control.injectFault("token", { kind: "refuse" });
  await expect(change(code)).rejects.toMatch("Server issue.");
  // The password has been changed already, so the link isn't needed any more.
  await change("forged");
  expect(app.User.getCurrent().name).toBe("Ben");
  // `changePassword` has already done the first stage of the sign-in, so just the loading of data
  // is left.
  await createProgress().controller.run();
  expect(await countWords()).toBeGreaterThan(0);
});

describe("after a sign-out,", () => {
  const signOut = () => app.AuthFactory.getLogoutManager().logout();
  // Account 12 is Ben. The times are those that `addWord` returns, so they show whether his word
  // has reached the server.
  const datesOnServer = () =>
    standin.state
      .ledger<{ date_added: number }>(12, "es-en", "vocab")
      .all()
      .map(({ date_added }) => date_added);

  const goals = () =>
    ["ben", "eva"].map(
      (name) => standin.state.accounts.withEmail(`${name}@example.com`)?.settings.daily_goal,
    );

  // The language and the credentials must be set first, because `getSignupData` collects them for
  // the request.
  async function signUp(email: string) {
    const language = app.LanguageFactory.getByCode("es-en") ?? app.LanguageFactory.getDefault();
    await new app.ChooseLanguageManager(language).prepareForAuth().setSystemLanguage();
    const signup = app.AuthManager.getInstance();
    signup.setEmail(email);
    signup.setPassword(SAMPLE_PASSWORD);
    await app.AuthFactory.getSignupManager().signup(signup.getSignupData());
    await app.AuthFactory.getSignupCompletionManager().finishSignup();
  }

  test("unsent data is only sent when its owner signs in again", async () => {
    await signIn("ben");
    const date = await addWord(12);
    disk.keys.set("userRateAppData", "of Ben");
    // Offline, neither the word nor the new goal can be sent before the sign-out.
    app.fakeNetwork(false);
    await app.dailyGoalSettings().setCurrentGoalPoints(3000);
    await signOut();
    expect(disk.keys.has("userRateAppData")).toBe(false);
    expect(app.pushCalls.valuesOf("logOut")).toHaveLength(1);

    app.fakeNetwork();
    Object.assign(standin.state.accounts.get(13) ?? {}, { primaryPair: "es-en" });
    for (const name of ["ana", "cleo"]) {
      await signIn(name);
      expect(await countWords()).toBe(0);
      await restart();
      expect((await app.loadCurrentUser())?.name.toLowerCase()).toBe(name);
      await signOut();
    }
    await signUp("eva@example.com");
    expect(await countWords()).toBe(0);
    await signOut();
    // Must be checked before Ben returns: it shows that none of the sessions in between has sent
    // his word.
    expect(datesOnServer()).not.toContain(date);
    await signIn("ben");
    expect(datesOnServer()).toContain(date);
    // Ben's goal of 3000 has arrived, and Eva's new account still has 100, so it didn't pick up
    // his unsent setting.
    expect(goals()).toEqual([3000, 100]);
  });

  test("the next learner starts the day without points", async () => {
    // Gets the manager anew for each use instead of holding on to one from before `restart`.
    const pointsManager = async () => {
      const { EarnPointsManager } = await import("@/learning/dailyGoal/EarnPointsManager");
      return EarnPointsManager.getInstance();
    };
    await signIn("ben");
    await (await pointsManager()).contentStartPlay();
    // Clearing the base data and then restarting resembles a sign-out that was interrupted.
    // Today's points may be left behind, and `loginWithCode` has to reset them.
    app.AuthFactory.getLogoutManager().clearBaseUserData();
    await restart();
    await signIn("ana");
    expect(await (await pointsManager()).getTodayEarnedPoints()).toBe(0);
  });

  test("the next sign-in loads the average ratings of all items again", async () => {
    const countStars = () =>
      app.CurrentDatabase.getValue("SELECT count(*) FROM QVRating WHERE avg > 0");
    await signIn("ben");
    const count = await countStars();
    // Without this, the comparison at the end would also pass with no ratings at all.
    expect(count).toBeGreaterThan(5);
    await signOut();
    await signIn("ben");
    expect(await countStars()).toBe(count);
  });

  test("the next learner can sign in while the default language is still being downloaded", async () => {
    await signIn("ben");
    // The download gets no answer, so it is still running when the next learner signs in.
    standin.control.injectFault("database", { kind: "silent" });
    const signOut = app.AuthFactory.getLogoutManager().logout(false);
    await vi.waitUntil(() => app.DatabaseDownloader.getInstance().isDownloading());
    await signIn("ana");
    // The sign-in must not leave the sign-out hanging: if it never ended, the test would time out
    // here.
    await signOut;
  });

  // Each row has the title, the learner who signs in next, and the number of words they should
  // see.
  test.each([
    ["another learner who signs in immediately doesn't get the unsent words", "ana", 0],
    ["a learner who signs in again immediately still has the unsent words", "ben", 1],
  ])("%s", async (_what, name, words) => {
    await signIn("ben");
    const languages = new app.LanguageManagerFactory().getManager();
    await languages.changeLanguage("en-en");
    await addWord(12);
    // Stops the sync that could send the word, and the next line skips another one, so the word is
    // still unsent at the sign-out.
    app.SynchronizeManager.getInstance().abort();
    await languages.changeLanguage("es-en", { skipSynchronization: true });
    // Ana (11) and Ben (12) both return to the language that has the unsent word. Otherwise a
    // count of 0 for Ana would prove nothing.
    for (const id of [11, 12])
      Object.assign(standin.state.accounts.get(id) ?? {}, { primaryPair: "en-en" });
    const signOut = app.AuthFactory.getLogoutManager().logout(false);
    await signIn(name);
    await signOut;
    // The sign-out that ends late must not remove the session that has begun meanwhile.
    expect(await app.AuthorizationChecker.isUserAuthorized()).toBe(true);
    expect(await countWords()).toBe(words);
  });
});
