/*
 * Checks how the app adds and switches languages and changes levels, also with a slow, failing or
 * silent server and offline. `start` attaches listeners to the page, signs in and returns `calm`
 * and `expectInForce`, which share what the listeners record: the last language address, the time
 * of the last request and the number of running syncs. Tests usually wait for `calm` before they
 * inject a fault, so that the fault hits the change of language and not the first sync. The
 * results are read from the page, the browser's private file system and the state of the server.
 */
import type { Page } from "playwright-core";
import { addPoints } from "../standin/state/points";
import { type E2EContext, e2eTest } from "./e2eTest";
import {
  expectAboveEdge,
  isPlaying,
  LANDSCAPE,
  press,
  seeTabs,
  signIn,
  startPlaying,
} from "./steps";

/** Finds the language pairs whose databases are open: the browser won't write to these files. */
async function openDatabases(): Promise<string[]> {
  // This function is passed to `page.evaluate` and runs in the browser, so it can't use constants
  // or imports of this module. Everything it needs must stay inside its body.
  const found: string[] = [];
  const search = async (folder: FileSystemDirectoryHandle) => {
    for await (const entry of folder.values()) {
      if (entry.kind === "directory") await search(entry);
      // The part between the prefix and the ending is the language pair: `Qolvera_es-en.db` gives
      // "es-en". Files with other names are skipped.
      const code = /^Qolvera_(.*)\.db$/.exec(entry.name)?.[1];
      if (entry.kind === "directory" || !code) continue;
      // Asking for a writable stream is a test of the lock: it is rejected while the app holds the
      // file open, and the pair is then noted. If it succeeds, `abort` drops the stream, so the
      // database keeps its content.
      await entry.createWritable({ keepExistingData: true }).then(
        (writable) => writable.abort(),
        () => found.push(code),
      );
    }
  };
  await search(await navigator.storage.getDirectory());
  return found;
}

/** Signs in, and watches the app's requests and syncs. */
async function start({ page }: E2EContext, name: string, tab = "Explore") {
  let address: string | undefined;
  let lastCall = Date.now();
  // The listeners are attached before the sign-in, so that the first requests and syncs are
  // counted, too. The address is the path before `/api/`: `/ja/english/api/...` gives
  // "ja/english". Requests without that part, such as those for pictures or scripts, leave the
  // last address as it is.
  page.on("request", (request) => {
    lastCall = Date.now();
    address = /^\/(.*)\/api\//.exec(new URL(request.url()).pathname)?.[1] ?? address;
  });
  // Syncs can overlap, so they are counted up and down instead of being kept as a yes or no. The
  // texts must match what the app logs: if the wording changes there, `calm` no longer notices
  // syncs.
  let runs = 0;
  page.on("console", (message) => {
    if (message.text().includes("Start sync spot")) runs += 1;
    if (message.text().includes("Spot sync has been completed")) runs -= 1;
  });
  await signIn(page, name);
  await seeTabs(page, tab);

  /** Waits until the app has finished syncing: during a sync, the language can't be changed. */
  const calm = async () => {
    // Both conditions are needed: a sync may pause between two requests, and requests are also
    // made outside a sync. The 800 milliseconds count from the start of the latest request, not
    // from its response.
    while (runs > 0 || Date.now() - lastCall < 800) await page.waitForTimeout(100);
  };
  return {
    calm,
    /**
     * Checks that the language button, the tabs, the request URLs and the open database all belong
     * to this language pair.
     */
    async expectInForce(pair: string, expected: { title: string; tab?: string; address: string }) {
      const { title, tab: shownTab = "Explore" } = expected;
      await page.getByRole("button", { name: new RegExp(title) }).waitFor();
      await seeTabs(page, shownTab);
      // The address is compared once, without retries, so the requests of a switch must have been
      // made before. The database check below polls instead.
      await calm();
      expect(address).toBe(expected.address);
      // Background work may still have another database open for a moment.
      await expect.poll(() => page.evaluate(openDatabases)).toEqual([pair]);
    },
  };
}

const SPANISH = { title: "Language: Spanish", address: "spanish" };
const JAPANESE = { title: "Language: Japanese", address: "japanese" };
/**
 * For this pair the interface itself is Japanese, so the button and the tab have Japanese names,
 * and the address has two parts.
 */
const ENGLISH_FOR_JAPANESE = { title: "英語", address: "ja/english", tab: "見つける" };

/** Adds a new language on the page "My Languages". */
async function add(page: Page, language: string, level: string) {
  // The button "Add Language" is pressed twice: here it opens the choice of languages, and at the
  // end it confirms the language and its level.
  await press(page, "Add Language");
  if (!(await page.getByRole("button", { name: language, exact: true }).isVisible()))
    await press(page, "More");
  await press(page, language);
  await page.getByRole("radio", { name: level }).click();
  await press(page, "Add Language");
}

e2eTest("languages can be added, and switched with a slow server or offline", async (e2e) => {
  const { page, context, screenshot, standin } = e2e;
  const { calm, expectInForce } = await start(e2e, "ben");
  await expectInForce("es-en", SPANISH);

  await press(page, "Language: Spanish");
  await page.getByRole("heading", { name: "My Languages" }).waitFor();
  await add(page, "Japanese", "Advanced");
  await expectInForce("ja-en", JAPANESE);
  await press(page, "Language: Japanese");
  await press(page, "Level: Advanced");
  await page.getByRole("radio", { name: "Advanced", checked: true }).waitFor();
  await press(page, "Change");
  await page.waitForTimeout(400);
  await screenshot("languages");

  // Every action of the server is slowed down by 300 milliseconds, so the switch has to cope with
  // late responses. The fault is cleared afterwards, and `calm` lets the remaining requests finish
  // before the next language is added.
  standin.control.injectFault("*", { kind: "slow", ms: 300 }, 1000);
  await press(page, "Spanish");
  await expectInForce("es-en", SPANISH);
  standin.control.faults.clear();
  await calm();

  await press(page, "Language: Spanish");
  await add(page, "英語 (日本語話者用)", "Beginner");
  await expectInForce("en-ja", ENGLISH_FOR_JAPANESE);

  await context.setOffline(true);
  // Spanish was in use before, so its database is already on the device and the switch needs no
  // download. The address can be checked even offline, because the browser also reports requests
  // that then fail.
  await page.getByRole("button", { name: /英語/ }).click();
  await press(page, "Spanish");
  await expectInForce("es-en", SPANISH);
});

e2eTest(
  "in landscape, the button that saves a level is visible without scrolling",
  async ({ page }) => {
    await signIn(page);
    await press(page, "Language: Spanish");
    await press(page, "Level: Beginner");
    // The viewport passed in the options below replaces the phone's upright one, because `e2eTest`
    // spreads the options after its default.
    await expectAboveEdge(page.getByRole("button", { name: "Save Changes" }));
  },
  { viewport: LANDSCAPE },
);

e2eTest("if a new language can't be downloaded, the old one stays in use", async (e2e) => {
  const { page, standin } = e2e;
  const { calm, expectInForce } = await start(e2e, "ana");
  await calm();
  standin.control.injectFault("database", { kind: "cut" }, 100);
  await press(page, "Language: Spanish");
  await add(page, "Japanese", "Beginner");
  await page.getByText("Error changing language. Please try again.").waitFor();
  await press(page, "OK");
  await page.getByText("We are currently experiencing some server issues").waitFor();
  await press(page, "OK");
  await expectInForce("es-en", SPANISH);
  // The failed change must not have reached the account on the server either. The reload then
  // shows that the app hasn't stored the new language as its choice.
  expect(standin.state.accounts.get(11)?.primaryPair).toBe("es-en");
  await page.reload();
  await expectInForce("es-en", SPANISH);
});

e2eTest(
  "a new level for the current language is shown immediately and reaches the server",
  async (e2e) => {
    const { page, standin } = e2e;
    const { calm } = await start(e2e, "cleo");
    await calm();
    standin.control.injectFault("set-user-settings", { kind: "slow", ms: 1000 });
    await press(page, "Language: Japanese");
    await press(page, "Level: Beginner");
    await page.getByRole("radio", { name: "Intermediate" }).click();
    await press(page, "Save Changes");
    // The server takes a second to answer, and the dialog is opened again right away. The new
    // level must therefore come from the app's own data, not from the response.
    await press(page, "Language: Japanese");
    await page.getByRole("button", { name: "Level: Intermediate" }).waitFor();
    await page.keyboard.press("Escape");
    await calm();
    expect(standin.state.accounts.get(13)?.settings.language_level).toBe(3);
    await page.reload();
    await press(page, "Language: Japanese");
    await page.getByRole("button", { name: "Level: Intermediate" }).waitFor();

    // This time the server refuses the change. The learner sees an error, but the level that was
    // chosen stays visible in the app.
    standin.control.injectFault("set-user-settings", { kind: "refuse" });
    await press(page, "Level: Intermediate");
    await page.getByRole("radio", { name: "Advanced" }).click();
    await press(page, "Save Changes");
    await page.getByText("We are currently experiencing some server issues").waitFor();
    await press(page, "OK");
    await press(page, "Language: Japanese");
    await page.getByRole("button", { name: "Level: Advanced" }).waitFor();
  },
);

e2eTest("a downloaded language shows points and courses offline, and syncs later", async (e2e) => {
  const { page, context, standin } = e2e;
  const { calm, expectInForce } = await start(e2e, "ben");
  await calm();
  const known = () =>
    page
      .getByRole("img", { name: /^(Points|Streak):/ })
      .evaluateAll((all) => all.map((image) => image.getAttribute("aria-label")));
  const before = await known();
  // With 0 points, the comparison after the offline switch could pass although the points had been
  // lost.
  expect(before).not.toContain("Points: 0");
  await press(page, "Language: Spanish");
  await add(page, "French", "Advanced");
  await page.getByRole("button", { name: "Language: French" }).waitFor();
  await calm();

  await context.setOffline(true);
  await press(page, "Language: French");
  await press(page, "Spanish");
  await expectInForce("es-en", SPANISH);
  expect(await known()).toEqual(before);
  await page.getByRole("tab", { name: "Courses" }).waitFor();

  // The points are added on the server while the app is offline. The labels can change only after
  // the app has reconnected and synced, which is what the poll waits for.
  addPoints(standin.state, 12, "2025-01-01", 1000);
  await context.setOffline(false);
  await expect.poll(known).not.toEqual(before);
  await expectInForce("es-en", SPANISH);
  // The switch back to Spanish was made offline, so the server must have learned of it after the
  // reconnection.
  expect(standin.state.accounts.get(12)?.primaryPair).toBe("es-en");
});

e2eTest(
  "adding a language fails within seconds if the server doesn't respond, and the old one stays",
  async (e2e) => {
    const { page, standin } = e2e;
    const { calm, expectInForce } = await start(e2e, "ana");
    await calm();
    standin.control.injectFault("*", { kind: "silent" }, 9999);
    await press(page, "Language: Spanish");
    await add(page, "Japanese", "Beginner");
    await page.getByText("We are currently experiencing some server issues").waitFor();
    await press(page, "OK");
    await page.waitForTimeout(1000);
    // One failure must lead to one message: a second after the first was closed, no other dialog
    // may have opened.
    expect(await page.getByRole("button", { name: "OK" }).count()).toBe(0);
    standin.control.faults.clear();
    await expectInForce("es-en", SPANISH);
  },
);

e2eTest(
  "a language chosen on another device isn't used until the player is closed",
  async ({ page, standin }) => {
    await signIn(page);
    await seeTabs(page);
    // Changes the account directly on the server, as if the learner had chosen Japanese on another
    // device.
    Object.assign(standin.state.accounts.get(12) ?? {}, { primaryPair: "ja-en" });
    // The new language arrives about 5 seconds after the reload, when the player is already open.
    // The wait of 6 seconds below outlasts this delay, so `isPlaying` checks the player after the
    // news has come in. Going back closes the player, and then the language changes.
    standin.control.injectFault("get-user-data", { kind: "slow", ms: 5000 });
    await page.reload();
    await startPlaying(page, "There.s a Cow in My Bed");
    await page.waitForTimeout(6000);
    await isPlaying(page);
    await page.goBack();
    await page.getByRole("button", { name: "Language: Japanese" }).waitFor();
  },
);
