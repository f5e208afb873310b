/*
 * Runs whole sign-ups against a simulated server and compares what the server has stored with what
 * the device holds. `choose` stands for the sign-up pages and leaves the answers in `AuthManager`;
 * `makeAccount` reads them from there, so it has to come second. Many tests inject a fault into
 * one named request, which stops the sign-up at a known step, and then retry, log in or
 * synchronize. Server and application are started again before each test, so the helpers look them
 * up when they are called.
 */
import { SyncSpot } from "@/sync/SyncSpot";
import { SAMPLE_PASSWORD } from "../../../standin/control/sampleAccounts";
import { createStandin, type Standin } from "../../../standin/createStandin";
import { sendTwice } from "../testing/sendTwice";
import { type App, startApp } from "../testing/startApp";

let standin: Standin;
let app: App;

beforeEach(async () => {
  standin = await createStandin();
  // A new map for each test, so that nothing put into it by one test is found by the next.
  app = await startApp(standin, { keys: new Map() });
});
afterEach(async () => {
  await app.DatabaseFactory.forceCloseDatabase();
  await standin.close();
});

const EMAIL = "eva@example.com";

/** Does what the sign-up pages do before the account is created. */
async function choose(code: string, level?: number) {
  const { AuthManager, ChooseLanguageManager, LanguageFactory } = app;
  // An unknown code falls back to the default language without an error, so a mistyped code in a
  // test would go on with another pair.
  const language = LanguageFactory.getByCode(code) ?? LanguageFactory.getDefault();
  await new ChooseLanguageManager(language).prepareForAuth().setSystemLanguage();
  const signup = AuthManager.getInstance();
  // Without a level nothing is set, and the tests then expect level 1.
  if (level) signup.setLevel(level);
  signup.setEmail(EMAIL);
  return signup;
}

const makeAccount = async () => {
  const signup = app.AuthManager.getInstance();
  // Set again on each call, because a successful sign-in removes the password from the sign-up
  // data. A retry would otherwise go out with an empty one.
  signup.setPassword("learn123");
  await app.AuthFactory.getSignupManager().signup(signup.getSignupData());
};

/**
 * A function, since the account doesn't exist until `makeAccount` has run. Before that it returns
 * undefined.
 */
const settings = () => standin.state.accounts.withEmail(EMAIL)?.settings;

// The two Chinese cases lie on either side of the limit for pinyin questions, which are on for
// levels below 5: 1 < 5 gives true, 5 < 5 gives false. The Spanish case shows the values that are
// sent when neither a level nor a daily goal was chosen.
test.each([
  [
    "Spanish without a level",
    "es-en",
    undefined,
    { daily_goal: 100, language_level: 1, use_traditional: true, marketing: {} },
  ],
  [
    "Chinese at level 1",
    "zh-en",
    1,
    { use_traditional: false, chinese_questions: true, pinyin_questions: true },
  ],
  [
    "Chinese at level 5",
    "zh-en",
    5,
    { use_traditional: false, chinese_questions: true, pinyin_questions: false },
  ],
])(
  "a sign-up for %s sends all answers and settings to the server",
  async (_what, code, level, expected) => {
    const signup = await choose(code, level);
    signup.setDailyPracticeReminder("07:30PM");
    await makeAccount();
    expect(signup.getSignupData().password).toBeUndefined();
    // The completion manager copies the answers when it is constructed, so it is requested after
    // the last answer was given.
    await app.AuthFactory.getSignupCompletionManager().finishSignup();
    const reminders = { daily_practice: "07:30PM" };
    expect(settings()).toMatchObject({ ...expected, preset_step: -1, reminders });
    expect(standin.state.accounts.withEmail(EMAIL)?.primaryPair).toBe(code);
    expect(app.User.getCurrent()).toMatchObject({ email: EMAIL, name: "eva" });
    expect(app.SettingsFactory.reminderSettings().isEnabled()).toBe(true);
    expect(app.SettingsFactory.reminderSettings().getReminderTime()).toEqual([19, 30]);
  },
);

test("the answers given in a sign-up reach the server even if the learner leaves before the last page", async () => {
  const signup = await choose("zh-en", 3);
  signup.setDailyPracticeReminder("07:30PM");
  await makeAccount();
  const { displaySettings, reminderSettings } = app.SettingsFactory;
  // `SyncUserDataManager.sync` resolves before the returned settings are applied, because they are
  // saved in the background. Checking at once could still find the old value.
  await vi.waitFor(() => expect(displaySettings().isUseTraditional()).toBe(false));
  expect(reminderSettings().isEnabled()).toBe(true);
  expect(reminderSettings().getReminderTime()).toEqual([19, 30]);
  expect(await app.loadCurrentUser()).toMatchObject({ level: 3 });
  // `finishSignup` isn't called here. The answers were queued during `signup`, and this sync has
  // to deliver them, including the -1 that marks the sign-up as complete.
  await app.SynchronizeManager.getInstance().sync(SyncSpot.FOREGROUND_CRITICAL);
  const reminders = { daily_practice: "07:30PM" };
  expect(settings()).toMatchObject({ preset_step: -1, language_level: 3, reminders });
});

describe("the level chosen in an interrupted sign-up", () => {
  const account = () => standin.state.accounts.withEmail(EMAIL);
  const chooseLevel = async (level: number) => {
    const { UserAccountUpdater } = await import("../user/UserAccountUpdater");
    await new UserAccountUpdater().updateLevel(level);
  };

  // The last two columns are the level expected on the server and on the device. Undefined means
  // that the level was held back; the daily goal has to arrive in every case.
  test.each([
    ["is sent to the server by the next sync", () => {}, 5, 5],
    ["is replaced by a level that the learner chooses later", () => chooseLevel(1), 1, 1],
    [
      "isn't sent if another device has changed the language",
      () => Object.assign(account() ?? {}, { primaryPair: "fr-en" }),
      undefined,
      5,
    ],
    [
      "isn't sent while the language is being changed",
      () => app.CurrentLanguageStore.getState().setIsLoading(true),
      undefined,
      5,
    ],
    [
      "isn't sent if the learner's account can't be loaded from the server",
      () => standin.control.injectFault("get-user-data", { kind: "refuse" }),
      undefined,
      5,
    ],
  ])("%s", async (_what, doMeanwhile, onServer, onDevice) => {
    (await choose("es-en", 5)).setDailyGoal(3000);
    // `signup` logs in and queues the answers before it sends them. Refusing this request
    // therefore leaves a learner who is signed in, with answers that still wait, although
    // `makeAccount` fails.
    standin.control.injectFault("set-user-settings", { kind: "refuse" });
    await expect(makeAccount()).rejects.toBeDefined();
    // Has to happen between the failed sign-up and the next sync, which decides whether the
    // waiting level may still be sent.
    await doMeanwhile();
    await app.SynchronizeManager.getInstance().sync(SyncSpot.FOREGROUND_CRITICAL);
    expect(settings()?.daily_goal).toBe(3000);
    expect(settings()?.language_level).toBe(onServer);
    expect(app.User.getCurrent().level).toBe(onDevice);
  });
});

test("the answers of an interrupted sign-up are sent when the learner logs in to the new account", async () => {
  (await choose("es-en", 5)).setDailyGoal(3000);
  standin.control.injectFault("set-user-settings", { kind: "refuse" });
  await expect(makeAccount()).rejects.toBeDefined();
  await app.AuthFactory.getLoginManager().login(EMAIL, "learn123");
  expect(await new app.LoginProgressController(() => {}).run()).toBeUndefined();
  await vi.waitFor(() => expect(settings()).toMatchObject({ daily_goal: 3000, language_level: 5 }));
  expect(app.User.getCurrent().level).toBe(5);
});

test("the answers of an interrupted sign-up aren't sent for the next learner", async () => {
  (await choose("es-en", 3)).setDailyGoal(3000);
  standin.control.injectFault("set-user-settings", { kind: "refuse" });
  await expect(makeAccount()).rejects.toBeDefined();
  // Ana signs in while Eva's answers are still queued. With this option off, the test goes
  // straight on to a sync, without running the login progress.
  await app.AuthFactory.getLoginManager({
    useTemporaryAuthorizationMethodForAndroid: false,
  }).login("ana@example.com", SAMPLE_PASSWORD);
  await app.SynchronizeManager.getInstance().sync(SyncSpot.FOREGROUND_CRITICAL);
  const ana = standin.state.accounts.withEmail("ana@example.com");
  expect(ana?.settings.daily_goal).not.toBe(3000);
});

describe("the language chosen for a sign-up", () => {
  const account = () => standin.state.accounts.withEmail(EMAIL);
  // After a refused "token" the account exists, but nobody is signed in. After a refused
  // "set-user-settings" the learner is signed in and the answers are queued.
  const failOnce = async (step: string) => {
    standin.control.injectFault(step, { kind: "refuse" });
    await expect(makeAccount()).rejects.toBeDefined();
  };
  const logInInstead = async () => {
    await app.AuthFactory.getLoginManager().login(EMAIL, "learn123");
    expect(await new app.LoginProgressController(() => {}).run()).toBeUndefined();
  };

  /** Makes the server create accounts with this language pair and without a level. */
  function createAccountsWith(primaryPair: string | null) {
    const { accounts } = standin.state;
    // Keeps the real method, bound to its object, before the spy replaces it. Calling
    // `accounts.add` inside the mock would call the mock again without end.
    const add = accounts.add.bind(accounts);
    vi.spyOn(accounts, "add").mockImplementation((facts) =>
      add({ ...facts, primaryPair: primaryPair as string, settings: { language_level: null } }),
    );
  }

  test.each<[way: string, primaryPair: string | null, signIn: () => Promise<unknown>]>([
    ["is kept if the server creates the account without a language", null, makeAccount],
    ["is kept if the server creates the account with another language", "en-en", makeAccount],
    [
      "is kept if the sign-up has to be retried",
      "en-en",
      () => failOnce("set-user-settings").then(makeAccount),
    ],
    [
      "is kept if the learner logs in after a failed sign-up",
      null,
      () => failOnce("token").then(logInInstead),
    ],
    [
      "is kept if the learner signs up with an Apple ID",
      "en-en",
      () => {
        app.fakeAppleId(async () => ({ email: EMAIL, identityToken: "of Eva" }));
        const useTemporaryAuthorizationMethodForAndroid = false;
        return app.AuthFactory.getAppleAuthManager({
          useTemporaryAuthorizationMethodForAndroid,
        }).auth();
      },
    ],
  ])("%s", async (_way, primaryPair, signIn) => {
    createAccountsWith(primaryPair);
    await choose("es-en");
    await signIn();
    // Registered after the sign-in, so that it notices a change made by the sync, not one that
    // belongs to signing in.
    const changeLanguage = vi.fn();
    app.eventBus.on(app.BROADCAST_EVENTS.CHANGE_LANGUAGE, changeLanguage);
    await app.SynchronizeManager.getInstance().sync(SyncSpot.FOREGROUND_CRITICAL);
    expect(changeLanguage).not.toHaveBeenCalled();
    expect(app.LanguageFactory.getCurrent().code).toBe("es-en");
    // The server has no level for this account, so the device has to fall back to the default
    // level, 1.
    expect(await app.loadCurrentUser()).toMatchObject({ email: EMAIL, level: 1 });
    await new app.LanguageManagerFactory().getManager().sendUnsentLanguage();
    expect(account()?.primaryPair).toBe("es-en");
  });

  test("isn't sent for the next learner if the sign-up failed", async () => {
    createAccountsWith("en-en");
    await choose("zh-en");
    await failOnce("set-user-settings");
    await app.AuthFactory.getLoginManager().login("ana@example.com", SAMPLE_PASSWORD);
    await new app.LanguageManagerFactory().getManager().sendUnsentLanguage();
    // Ana's pair differs from both the chosen "zh-en" and the "en-en" of the new account, so a
    // language passed on from either would show.
    expect(standin.state.accounts.withEmail("ana@example.com")?.primaryPair).toBe("es-en");
  });
});

test("the language stored on the server is used when a new learner signs out and in again", async () => {
  await choose("es-en");
  await makeAccount();
  await app.AuthFactory.getLogoutManager().logout();
  // Changed while the learner is signed out. The "es-en" chosen at sign-up must not win over it at
  // the next login.
  Object.assign(standin.state.accounts.withEmail(EMAIL) ?? {}, { primaryPair: "fr-en" });
  await app.AuthFactory.getLoginManager().login(EMAIL, "learn123");
  expect(await new app.LoginProgressController(() => {}).run()).toBeUndefined();
  expect(app.LanguageFactory.getCurrent().code).toBe("fr-en");
});

test("a retried sign-up doesn't create the account again if only the sign-in had failed", async () => {
  await choose("es-en", 3);
  standin.control.injectFault("token", { kind: "refuse" });
  await expect(makeAccount()).rejects.toBeDefined();
  expect(await app.AuthorizationChecker.isUserAuthorized()).toBe(false);
  // The address was remembered as a created account before the login failed, so this call skips
  // the creation and goes straight to the login.
  await makeAccount();
  expect(app.User.getCurrent().level).toBe(3);
});

test("the learner is signed in to the new account even if the response to the sign-up is lost", async () => {
  await choose("es-en", 3);
  // The server rejects the repeated request. `isPasswordOf` then finds that the password works, so
  // `signup` ignores the error and carries on.
  await sendTwice("signup");
  await makeAccount();
  expect(app.User.getCurrent()).toMatchObject({ email: EMAIL, level: 3 });
});

test("a retried sign-up uses the existing account if the first response was lost", async () => {
  await choose("es-en", 3);
  standin.control.injectFault("signup", { kind: "cut" });
  // With this request refused too, `isPasswordOf` returns false, and the first attempt has to fail
  // although the account may exist.
  standin.control.injectFault("ordinary-auth", { kind: "refuse", status: 503 });
  await expect(makeAccount()).rejects.toBeDefined();
  // The address is in use by now, but it was noted as unanswered, so the check lets the learner
  // retry.
  expect(await new app.EmailChecker().check(EMAIL)).toBeUndefined();
  await makeAccount();
  expect(app.User.getCurrent()).toMatchObject({ email: EMAIL, level: 3 });
});

test.each([
  ["the sign-up doesn't ask for genres or a first video at level 1", 1, []],
  ["the sign-up asks for genres and a first video at level 3", 3, ["GENRES", "PICK_VIDEO"]],
  [
    "the sign-up asks for genres and a first video if no level is chosen",
    undefined,
    ["GENRES", "PICK_VIDEO"],
  ],
])("%s", async (_what, level, added) => {
  await choose("es-en");
  const first = app.firstSignupScreens({ isConsentOpen: true });
  // The result for level 5 goes in again with the level under test. Screens added earlier must
  // disappear at level 1 and must not appear twice at level 3.
  const once = await app.withScreensOfLevel(first, 5);
  expect(await app.withScreensOfLevel(once, level)).toEqual([
    ...first,
    ...added.map((name) => `SignupScreen${name}`),
  ]);
});

test("signing in with an Apple ID works for new and existing accounts", async () => {
  const nonces: string[] = [];
  app.fakeAppleId(async (nonce) => {
    nonces.push(nonce);
    return { email: EMAIL, identityToken: "of Eva" };
  });
  const signIn = () => app.AuthFactory.getAppleAuthManager().auth();
  expect(await signIn()).toMatchObject({ isNewUser: true, data: { user_data: { email: EMAIL } } });
  expect(await signIn()).toMatchObject({ isNewUser: false });
  // Each sign-in has to use a nonce of its own, so two sign-ins give two different values.
  expect(new Set(nonces).size).toBe(2);
  // If Apple's sign-in yields no result, `auth` has to reject instead of signing anybody in.
  app.fakeAppleId(async () => undefined);
  await expect(signIn()).rejects.toMatchObject({ data: { error: "auth_by_apple" } });
});
