import type { Browser, CDPSession, Page } from "playwright-core";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { DefinitionsFetcher } from "@/database/definitions/DefinitionsFetcher";
import { SQLDefinition, SQLDefinitionsListByWord } from "@/database/definitions/definitionQueries";
import { addMissingIndexes } from "@/database/file/addMissingIndexes";
import { installDatabase } from "@/database/testing/installDatabase";
import { sqlite } from "@/platform/sqlite/index.node";
import { openDetails, signIn } from "../../e2e/steps";
import { loadPair } from "../../standin/content/load";
import { createStandin, type Standin } from "../../standin/createStandin";
import { openBrowser } from "../browser";
import { WEB_FOLDER } from "../exportApp";
import { prepareWebApp } from "../prepareWebApp";
import { compare } from "./compare";
import { printTime, SLOWER } from "./pageTimes";

const WORDS = 60_000;
const MOST = 100;
const RUNS = 12;

/** Makes the sample dictionary as large as a real one. */
function fillDictionary(): void {
  const { definitions } = loadPair("es-en");
  const [model] = definitions;
  if (!model) throw new Error("There is no dictionary.");
  for (let id = 1; definitions.length < WORDS; id++) {
    const spelling = `palabra${id}`;
    const forms = { traditional: spelling, simplified: spelling };
    definitions.push({ ...model, ...forms, id, audio: -1, examples: [], captionIds: [] });
  }
}

beforeAll(fillDictionary, 60_000);

test("time to find a word in the database", async () => {
  await installDatabase();
  const path = (await DatabaseFactory.getPathToCurrentDatabase()) ?? "";
  await DatabaseFactory.forceCloseDatabase();
  await addMissingIndexes(path);
  const connection = await sqlite.open(path);
  const fetcher = new DefinitionsFetcher();
  const lookups = {
    "a word by its id": {
      query: new SQLDefinition({}, { ids: [77] }),
      ours: () => fetcher.fetchDefinitionsByIDs([77]),
    },
    "the meanings of a word": {
      query: new SQLDefinitionsListByWord("palabra77"),
      ours: () => fetcher.fetchDefinitionsByWord("Palabra77"),
    },
  };
  for (const [name, { query, ours }] of Object.entries(lookups)) {
    const { text, values } = query.toSqlString();
    const bare = () => connection.all(text, values);
    await compare(`${name}, out of 60,000`, 2, { repeat: 300, ours, bare });
  }
  await connection.close();
  await CurrentDatabase.get();
  await DatabaseFactory.forceCloseDatabase();
});

describe("in the browser", () => {
  let standin: Standin;
  let browser: Browser;
  let page: Page;
  let processor: CDPSession;

  beforeAll(async () => {
    await prepareWebApp();
    standin = await createStandin({ staticFolder: WEB_FOLDER });
    browser = await openBrowser("--autoplay-policy=no-user-gesture-required");
    page = await browser.newPage({ viewport: { width: 390, height: 844 } });
    processor = await page.context().newCDPSession(page);
    await page.goto(standin.url);
    await signIn(page, "ana");
    await openDetails(page);
    await page.getByRole("button", { name: "Vocab", exact: true }).click();
    await page.getByRole("tab", { name: "DIALOGUE" }).click();
    await page.getByRole("button", { name: "gato", exact: true }).first().waitFor();
    // Waits until all of the app's code has been loaded.
    await page.waitForTimeout(8000);
  }, 180_000);
  afterAll(async () => {
    await browser?.close();
    await standin?.close();
  });

  test("time from a tap on a word to its meaning", async () => {
    await page.context().setOffline(true);
    await processor.send("Emulation.setCPUThrottlingRate", { rate: SLOWER });
    const times: number[] = [];
    for (let run = 0; run < RUNS; run++) {
      const shown = page.evaluate(
        () =>
          new Promise<number>((resolve) => {
            const isThere = () =>
              [...document.querySelectorAll("[role=heading], h1")].some(
                (title) => title.textContent === "gato" && title.getClientRects().length > 0,
              );
            const begin = () => {
              const start = performance.now();
              const look = () =>
                isThere() ? resolve(performance.now() - start) : requestAnimationFrame(look);
              look();
            };
            addEventListener("click", begin, { once: true, capture: true });
          }),
      );
      await page.waitForTimeout(300);
      await page.getByRole("button", { name: "gato", exact: true }).first().click();
      times.push(await shown);
      await page.waitForTimeout(700);
      await page.getByRole("button", { name: "Back" }).last().click();
      await page.waitForTimeout(300);
    }
    await processor.send("Emulation.setCPUThrottlingRate", { rate: 1 });
    await page.context().setOffline(false);
    printTime("the meaning after a tap on a word, on a slow phone", MOST, times);
  });

  test("time from a press on a speaker icon to the sound", async () => {
    const times: number[] = [];
    for (let run = 0; run < RUNS; run++) {
      const sound = page.evaluate(
        () =>
          new Promise<number>((resolve) => {
            let start = 0;
            const begin = () => {
              start = performance.now();
            };
            addEventListener("click", begin, { once: true, capture: true });
            const { play } = HTMLMediaElement.prototype;
            HTMLMediaElement.prototype.play = function (this: HTMLMediaElement) {
              HTMLMediaElement.prototype.play = play;
              const answer = () => resolve(performance.now() - start);
              this.addEventListener("playing", answer, { once: true });
              return play.call(this);
            };
          }),
      );
      await page.waitForTimeout(100);
      await page.getByRole("button", { name: "Listen", exact: true }).last().click();
      times.push(await sound);
      await page.waitForTimeout(3000);
    }
    printTime("the sound after a press on a speaker icon", MOST, times);
  });
});
