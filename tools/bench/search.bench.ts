/*
 * Measures the app's search on a made-up library, first while its texts are collected and then
 * while somebody types. installLibrary fills the database in Node once, and the bytes of its file
 * are kept in memory before the tests start. The first test compares the app's collecting with the
 * plain statements in BARE, then closes the database. The browser test serves the kept bytes as
 * the app's own database, so both parts work on the same words.
 */
import { mkdtempSync, readFileSync } from "node:fs";
import { rm } from "node:fs/promises";
import { tmpdir } from "node:os";
import path from "node:path";
import { type BrowserContext, chromium, type Page } from "playwright-core";
import { SearchManager } from "@/catalogue/search/SearchManager";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { DatabaseToolsFactory } from "@/database/DatabaseToolsFactory";
import { installDatabase } from "@/database/testing/installDatabase";
import type { SqlValue } from "@/platform/sqlite/types";
import { SearchCacheFlusher } from "@/sync/searchCache/SearchCacheFlusher";
import { press, seeTabs, signIn } from "../../e2e/steps";
import { createStandin, type Standin } from "../../standin/createStandin";
import { browserPath } from "../browser";
import { WEB_FOLDER } from "../exportApp";
import { prepareWebApp } from "../prepareWebApp";
import { compare } from "./compare";
import { prepareMeasuring, printTime, SLOWER, timePress } from "./pageTimes";

/**
 * Has to stay within 65,536, the number of different words that wordOf can make, or entries would
 * repeat.
 */
const WORDS = 60_000;
const CONTENTS = 10_000;
const SENTENCES = 10;
const MOST = 100;
/** The milliseconds between two letters of somebody who types fast. */
const PAUSE = 100;

/**
 * There are sixteen syllables, so four bits of a number pick one, the lowest bits first. 77 is 4 *
 * 16 + 13, which gives zo, gu, ba and ba: "zogubaba".
 */
const SYLLABLES = "ba ce di fo gu la me ni po ru sa te vi zo cha llo".split(" ");

/** A made-up word. The first 65,536 words are different, and consecutive ones begin differently. */
const wordOf = (number: number) =>
  [0, 4, 8, 12].map((bits) => SYLLABLES[(number >> bits) % SYLLABLES.length]).join("");

/** A made-up text. As in any language, a few words are in most texts, and most words in few. */
const textOf = (seed: number, length: number) =>
  Array.from({ length }, (_, place) => {
    // The share is below 1, and cubing it favours small numbers: 0.5 becomes 0.125, which gives
    // word 7,500 of 60,000. About half of the words in the texts thus come from the first eighth.
    // No chance is involved, so the texts are the same in each run.
    const share = ((seed * 7919 + place * 104_729) % 10_007) / 10_007;
    return wordOf(Math.floor(share ** 3 * WORDS));
  }).join(" ");

/**
 * Replaces all rows of a table with made-up ones, whose ids start at 1. The row function has to
 * return its values in the order of the columns. The first row decides the number of question
 * marks, which the template joins with commas, so count must be at least 1.
 */
async function fill(
  table: string,
  columns: string,
  count: number,
  row: (id: number) => SqlValue[],
) {
  const database = await CurrentDatabase.get();
  await database.execute(`DELETE FROM ${table}`);
  const rows = Array.from({ length: count }, (_, index) => row(index + 1));
  const places = rows[0]?.map(() => "?");
  await database.executeMany(`INSERT INTO ${table} (${columns}) VALUES (${places})`, rows);
}

async function installLibrary(): Promise<void> {
  await installDatabase();
  // One transaction spans the three calls of fill, which write 170,000 rows together.
  await CurrentDatabase.execute("BEGIN");
  await fill(
    "QVDefinition",
    "pk, entity_simpl, entity_trad, engdefinition, frequency, locked, use_examples, has_examples",
    WORDS,
    (id) => [id, wordOf(id), wordOf(id), textOf(id, 2), WORDS - id, 1, 1, 1],
  );
  await fill("QVContent", "pk, title_eng, summary, content_type, difficulty", CONTENTS, (id) => [
    id,
    textOf(id, 4),
    textOf(id + CONTENTS, 8),
    id % 6 ? "video" : "audio",
    1 + (id % 6),
  ]);
  // Caption 1 goes to item 2 and caption 10,000 to item 1. Each item gets ten captions, whose ids
  // lie 10,000 apart.
  await fill("QVCaption", "pk, content, engtext", CONTENTS * SENTENCES, (id) => [
    id,
    1 + (id % CONTENTS),
    textOf(id, 7),
  ]);
  await CurrentDatabase.execute("COMMIT");
}

/**
 * The statements have to run in this order. The tables are created without IF NOT EXISTS, so they
 * must be gone before each run. If several definitions share an entity_simpl, SQLite takes pk and
 * engdefinition from the row with the highest frequency.
 */
const BARE = [
  "BEGIN",
  `CREATE VIRTUAL TABLE TMP_VIRTUAL_DEFINITIONS
    USING fts4(pk, engdefinition, entity_simpl, frq, tokenize=unicode61)`,
  `INSERT INTO TMP_VIRTUAL_DEFINITIONS SELECT pk, engdefinition, entity_simpl, MAX(frequency)
    FROM QVDefinition WHERE use_examples = 1 AND has_examples = 1 AND locked = 1
    GROUP BY entity_simpl ORDER BY MAX(frequency) DESC`,
  `CREATE VIRTUAL TABLE TMP_VIRTUAL_ENTITIES
    USING fts4(pk, type, title, summary, difficulty, additional, tokenize=unicode61)`,
  `INSERT INTO TMP_VIRTUAL_ENTITIES SELECT pk, 'content', title_eng, summary, '', (
    SELECT GROUP_CONCAT(engtext, ' || ') FROM QVCaption WHERE content = QVContent.pk) FROM QVContent`,
  "INSERT INTO TMP_VIRTUAL_ENTITIES SELECT pk, 'flashcard', name, summary, '', '' FROM QVFlashcard",
  "COMMIT",
];

let library: Buffer;

beforeAll(async () => {
  await installLibrary();
  library = readFileSync((await DatabaseFactory.getPathToCurrentDatabase()) ?? "");
}, 60_000);

test("time to collect the texts for the search", async () => {
  await compare("60,000 words and 10,000 items collected for the search", 1.5, {
    before: async () =>
      new SearchCacheFlusher(await DatabaseToolsFactory.getTableManager()).flush(),
    ours: () => new SearchManager().prepare(),
    bare: async () => {
      for (const statement of BARE) await CurrentDatabase.execute(statement);
    },
  });
  await DatabaseFactory.forceCloseDatabase();
});

/** Slows down the database's worker, because the browser's own throttling only affects the page. */
const SLOW_WORKER = `{
  self.slower = 1;
  let start = 0;
  addEventListener("message", () => { start = performance.now(); });
  const answer = self.postMessage.bind(self);
  self.postMessage = (message) => {
    const end = performance.now() + (performance.now() - start) * (self.slower - 1);
    while (performance.now() < end);
    answer(message);
  };
}`;

describe("in a browser", () => {
  /** Without a profile, the browser opens a private window, which is far slower with files. */
  const profile = mkdtempSync(path.join(tmpdir(), "search-bench-"));
  let standin: Standin;
  let browser: BrowserContext;
  let page: Page;

  beforeAll(async () => {
    await prepareWebApp();
    standin = await createStandin({ staticFolder: WEB_FOLDER });
    browser = await chromium.launchPersistentContext(profile, {
      executablePath: await browserPath(),
      viewport: { width: 390, height: 844 },
    });
    page = await browser.newPage();
    await page.addInitScript(prepareMeasuring);
    await page.route("**/databases/es-en.db", (route) => route.fulfill({ body: library }));
    // The slowing code goes first, so that its message listener notes the start before listeners
    // of the app's code run. With slower at 4, an answer after 10 ms of work is held back for
    // another 30 ms; at the initial 1, nothing is added.
    await page.route("**/worker-*.js", async (route) => {
      const code = await (await route.fetch()).text();
      await route.fulfill({ contentType: "text/javascript", body: SLOW_WORKER + code });
    });
    await page.goto(standin.url);
    await signIn(page, "ana");
    await seeTabs(page);
    await page.getByRole("tab", { name: "Search" }).click();
    await page.getByText("Find content by title.").waitFor();
    await page.keyboard.type(wordOf(1));
    // Waits until the app has collected the texts to search in.
    await page.getByRole("heading", { name: "Words / Phrases" }).waitFor({ timeout: 60_000 });
    await press(page, "Clear");
  }, 180_000);

  afterAll(async () => {
    await browser?.close();
    await standin?.close();
    // Tries several times, because the browser's helper processes may still write to the profile.
    await rm(profile, { recursive: true, maxRetries: 10 });
  });

  test("time until results are shown while typing", async () => {
    const processor = await browser.newCDPSession(page);
    await processor.send("Emulation.setCPUThrottlingRate", { rate: SLOWER });
    // The workers are slowed down only now, so that the setup runs at full speed. The value is
    // read at each answer, so it applies from the next one.
    for (const worker of page.workers())
      await worker.evaluate((slower) => Object.assign(self, { slower }), SLOWER);
    const times: number[] = [];
    for (const number of [3, 77, 1234, 5000, 20_000, 33_333, 59_999]) {
      const word = wordOf(number);
      await page.locator("input:focus").waitFor();
      // Only the last letter is timed, until the whole word is shown. For number 3, "fobabab" is
      // typed at a steady pace, and then "a" is measured.
      await page.keyboard.type(word.slice(0, -1), { delay: PAUSE });
      times.push(await timePress(page, () => page.keyboard.press(word.slice(-1)), word));
      // If a letter had been lost, the time would belong to a different search.
      expect(await page.getByRole("textbox").inputValue()).toBe(word);
      await press(page, "Clear");
    }
    printTime("results after the last letter, on a slow phone", MOST, times);
  }, 90_000);
});
