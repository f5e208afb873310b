import { SAMPLE_PASSWORD } from "../../standin/control/sampleAccounts";
import { createStandin, type Standin } from "../../standin/createStandin";
import { type Device, type Disk, startDevice } from "./testing/startDevice";

let standin: Standin;
let disk: Disk;
let device: Device;

beforeEach(async () => {
  standin = await createStandin();
  disk = { keys: new Map() };
  device = await startDevice(standin, disk);
});
afterEach(async () => {
  await device.DatabaseFactory.forceCloseDatabase();
  await standin.close();
});

async function restart() {
  await device.DatabaseFactory.forceCloseDatabase();
  device = await startDevice(standin, disk);
}

/** The login progress, and how it ends. */
function createProgress() {
  const shown: number[] = [];
  const ends: string[] = [];
  const controller = new device.LoginProgressController({
    onProgress: (percentage) => shown.push(percentage),
    onTitle: () => {},
    onComplete: () => ends.push("complete"),
    onFailed: (message) => ends.push(message),
  });
  return { controller, shown, ends };
}

const logIn = (name: string, password = SAMPLE_PASSWORD) =>
  device.AuthFactory.getLoginManager().login(`${name}@example.com`, password);

async function signIn(name: string) {
  await logIn(name);
  const progress = createProgress();
  await progress.controller.run();
  expect(progress.ends).toEqual(["complete"]);
  expect(device.User.getCurrent().name.toLowerCase()).toBe(name);
  return progress;
}

const addWord = (user: number) =>
  device.CurrentDatabase.execute("INSERT INTO QVVocab (definition, user) VALUES (1, ?)", [user]);
const countWords = () => device.CurrentDatabase.getValue<number>("SELECT count(*) FROM QVVocab");

test("a learner stays signed in after a restart, also offline with an expired token", async () => {
  const { shown } = await signIn("ben");
  expect([shown[0], shown.includes(50), Math.max(...shown)]).toEqual([0, true, 100]);

  await restart();
  device.holdNetwork(false);
  device.holdClock(() => Date.now() + 2 * 3_600_000);
  expect(await device.AuthorizationChecker.isUserAuthorized()).toBe(true);
  expect((await device.loadCurrentUser())?.name).toBe("Ben");
});

test("a wrong password is refused with a reason, and signs nobody in", async () => {
  const reason = { error_description: "The email or the password is incorrect." };
  await expect(logIn("ana", "wrong")).rejects.toMatchObject({ data: reason });
  expect(await device.AuthorizationChecker.isUserAuthorized()).toBe(false);
});

test("a broken download can be tried again, or left for the sign-in page", async () => {
  await logIn("ana");
  standin.control.disturb("database", { kind: "cut" }, 2);
  const { controller, ends } = createProgress();
  await controller.run();
  expect(ends).toEqual(["Your lessons couldn't be downloaded. Please try again."]);
  controller.leave();
  expect(await device.AuthorizationChecker.isUserAuthorized()).toBe(false);

  await logIn("ana");
  await controller.run();
  await controller.run();
  expect(ends.slice(2)).toEqual(["complete"]);
});

test("who is refused at the start leaves only rows, and finds them again", async () => {
  await signIn("ben");
  await addWord(12);
  const words = await countWords();
  disk.keys.set("userRateAppData", "of Ben");
  standin.control.expire("refresh");
  await restart();
  device.holdClock(() => Date.now() + 2 * 3_600_000);
  expect(await device.AuthorizationChecker.isUserAuthorized()).toBe(false);
  await device.AuthFactory.getLogoutManager().clearRemains();
  expect(disk.keys.has("userRateAppData")).toBe(false);
  expect(device.pushCalls.valuesOf("logOut")).toHaveLength(1);

  device.holdClock();
  await signIn("ben");
  expect(await countWords()).toBe(words);
});

describe("after a sign-out", () => {
  test("without a network and without the default language nothing of the learner is left", async () => {
    await signIn("ben");
    await addWord(12);
    disk.keys.set("userRateAppData", "of Ben");
    device.holdNetwork(false);
    await device.AuthFactory.getLogoutManager().logout();
    expect(disk.keys.has("userRateAppData")).toBe(false);
    expect(device.pushCalls.valuesOf("logOut")).toHaveLength(1);
    expect(await countWords()).toBe(0);

    device.holdNetwork();
    await device.AuthFactory.getLoginManager({
      useTemporaryAuthorizationMethodForAndroid: false,
    }).login("ana@example.com", SAMPLE_PASSWORD);
    expect(await countWords()).toBe(0);
    await restart();
    expect((await device.loadCurrentUser())?.name).toBe("Ana");
  });

  test("the next learner doesn't wait for the default language", async () => {
    await signIn("ben");
    standin.control.disturb("database", { kind: "silent" });
    const signOut = device.AuthFactory.getLogoutManager().logout(false);
    await vi.waitUntil(() => device.DatabaseDownloader.getInstance().isDownloading());
    await signIn("ana");
    await signOut;
  });

  test.each([
    ["ana", 0],
    ["ben", 1],
  ])(
    "a quick sign-in keeps its data; %s finds %i unsent words of Ben in another database",
    async (name, words) => {
      await signIn("ben");
      const languages = new device.LanguageManagerFactory().getManager();
      await languages.changeLanguage("en-en");
      await addWord(12);
      device.SynchronizeManager.getInstance().abort();
      await languages.changeLanguage("es-en", { skipSynchronization: true });
      for (const id of [11, 12])
        Object.assign(standin.world.accounts.get(id) ?? {}, { primaryPair: "en-en" });
      const signOut = device.AuthFactory.getLogoutManager().logout(false);
      await signIn(name);
      await signOut;
      expect(await device.AuthorizationChecker.isUserAuthorized()).toBe(true);
      expect(await countWords()).toBe(words);
    },
  );
});
