/*
 * Compares the time of a frame while the app's long lists scroll with that of a plain page built
 * from plainLists.tsx. The setup puts the learner's words and a long video on one server and the
 * plain page on another, then keeps one tab of each open for all tests. Each test steers the app's
 * tab to a list and hands over to compareFrames. The tests share that tab, so the first has to end
 * where the second begins.
 */
import { readFileSync } from "node:fs";
import path from "node:path";
import type { Browser, Page } from "playwright-core";
import { press, seeTabs, signIn } from "../../e2e/steps";
import { createStandin, type Standin } from "../../standin/createStandin";
import { openBrowser } from "../browser";
import { WEB_FOLDER } from "../exportApp";
import { prepareWebApp } from "../prepareWebApp";
import { median, printRatio } from "./compare";
import { exportEmptyPage } from "./emptyPage";
import { addLongVideo, fillDictionary, learnWords } from "./longLists";
import { timeOfFrame } from "./pageTimes";

const LEARNER = 11;
const WORDS = 30_000;
const RUNS = 4;

let browser: Browser;
let standin: Standin;
let plainServer: Standin;
let ours: Page;
let plain: Page;

beforeAll(async () => {
  await prepareWebApp();
  const code = readFileSync(path.join(import.meta.dirname, "plainLists.tsx"), "utf8");
  const plainApp = await exportEmptyPage(code);
  fillDictionary(WORDS);
  addLongVideo("Twenty minutes");
  standin = await createStandin({ staticFolder: WEB_FOLDER });
  learnWords(standin, LEARNER, WORDS);
  plainServer = await createStandin({ staticFolder: plainApp.output });
  browser = await openBrowser();
  const size = { viewport: { width: 390, height: 844 } };
  [ours, plain] = [await browser.newPage(size), await browser.newPage(size)];
  await plain.goto(plainServer.url);
  await press(plain, "Words");
  await ours.goto(standin.url);
  await signIn(ours, "ana");
  await seeTabs(ours);
  // Waits until the vocabulary has been synced, and all of the app's code has been loaded.
  await ours.waitForTimeout(15_000);
}, 300_000);
afterAll(async () => {
  await browser?.close();
  await standin?.close();
  await plainServer?.close();
});

/**
 * The two tabs take turns, so a slow spell of the machine is likely to hit both. Each is brought
 * to the front first, because browsers hold back frames in hidden tabs, and the app's tab ends up
 * in front for the steps that follow. A ratio of 1 / 0.9 means 10 ms for the app where the plain
 * page takes 9.
 */
async function compareFrames(name: string): Promise<void> {
  const times = { ours: [] as number[], plain: [] as number[] };
  for (let run = 0; run < RUNS; run++) {
    await ours.bringToFront();
    times.ours.push(await timeOfFrame(ours));
    await plain.bringToFront();
    times.plain.push(await timeOfFrame(plain));
  }
  await ours.bringToFront();
  printRatio(name, 1 / 0.9, median(times.ours), median(times.plain));
}

test("time of a frame while the words and sentences of a long video scroll", async () => {
  await ours
    .getByRole("button", { name: /^Twenty minutes/ })
    .first()
    .click();
  await press(ours, "Vocab");
  // The \b keeps palabra10 and the like from matching, as waitFor fails if a locator matches
  // several elements.
  await ours.getByRole("button", { name: /^palabra1\b/ }).waitFor();
  await compareFrames("a frame while a long video's words scroll, against plain ones");
  await ours.getByRole("tab", { name: "DIALOGUE" }).click();
  await ours.getByText("The sentence number 1.").waitFor();
  await compareFrames("a frame while its sentences scroll, against plain words");
  // Two steps back lead to the page with the tabs, where the next test starts.
  await press(ours, "Back");
  await press(ours, "Back");
});

test("time of a frame while a vocabulary of 30,000 words scrolls", async () => {
  await ours.getByRole("tab", { name: "My Content" }).click();
  await ours
    .getByRole("button", { name: /^My Vocab/ })
    .first()
    .click();
  await press(ours, "Vocab");
  await ours.getByRole("button", { name: /^palabra1\b/ }).waitFor();
  await compareFrames("a frame while 30,000 words scroll, against plain ones");
  // Words far down in the list can be opened, too, and Back returns to them.
  const word = ours.getByRole("button", { name: /^palabra\d{3}/ }).nth(5);
  await word.click();
  await ours.getByRole("heading", { name: /^palabra\d{3}/ }).waitFor();
  await press(ours, "Back");
  // The locator is looked up anew here, so this passes once six buttons with numbers of three or
  // more digits are there again.
  await word.waitFor();
});
