import { readFileSync } from "node:fs";
import path from "node:path";
import type { Browser, Page } from "playwright-core";
import { type DownloadedData, DownloadedManager } from "@/content/downloads/DownloadedManager";
import { User } from "@/core/session/User";
import { UserRole } from "@/core/session/UserRole";
import { ANIMATION_TIMINGS } from "@/core/ui/animation/ANIMATION_TIMINGS";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { installDatabase } from "@/database/testing/installDatabase";
import type { ServerWordType } from "@/database/words/WordSaver";
import { sqlite } from "@/platform/sqlite/index.node";
import { seeTabs, signIn } from "../../e2e/steps";
import { createStandin, type Standin } from "../../standin/createStandin";
import { openBrowser } from "../browser";
import { WEB_FOLDER } from "../exportApp";
import { prepareWebApp } from "../prepareWebApp";
import { compare, median, printRatio } from "./compare";
import { exportEmptyPage } from "./emptyPage";
import { prepareMeasuring, timePress } from "./pageTimes";

const RUNS = 15;
const CONTENT = 3;
const CAPTIONS = 200;
const WORDS_OF_EACH = 8;

const wordsOf = (sentence: number, key: (id: number) => Partial<ServerWordType>) =>
  Array.from({ length: WORDS_OF_EACH }, (_, place) => {
    const id = sentence * WORDS_OF_EACH + place + 1;
    return {
      ...key(id),
      type: "word",
      simplified: `palabra${place}`,
      traditional: `palabra${place}`,
      pinyin: "",
      featured: place === 0,
      ignored: false,
      definition_id: id,
      remove_space: false,
      order: place + 1,
    };
  });

const data = {
  captions: Array.from({ length: CAPTIONS }, (_, i) => ({
    id: i + 1,
    startTime: i * 3,
    stopTime: i * 3 + 2,
    caption_english: `The sentence number ${i} of a story`,
    content_id: CONTENT,
    audio: i,
    unique_words: 6,
    words_count: WORDS_OF_EACH,
    words: wordsOf(i, (id) => ({ id })),
  })),
  examples: Object.fromEntries(
    Array.from({ length: CAPTIONS }, (_, i) => {
      const words = wordsOf(i, (id) => ({ uuid: `word ${id}` }));
      return [i + 1, [{ id: `example ${i}`, examples_eng: "An example", audio: i, words }]];
    }),
  ),
} satisfies DownloadedData;

const insert = (table: string, columns: string) =>
  `INSERT INTO ${table} (${columns}) VALUES (${columns.replace(/\w+/g, "?")})`;
const WORD = "simplifiedword, traditionalword, pinyin, featured, ignored, definition, ordering";
const valuesOf = (word: ReturnType<typeof wordsOf>[number]) => [
  word.simplified,
  word.traditional,
  word.pinyin,
  Number(word.featured),
  Number(word.ignored),
  word.definition_id,
  word.order,
];

test("time to save a download", async () => {
  User.setCurrent(new User(11, "Ana", "ana@example.com", 1, new UserRole("user")));
  await installDatabase();
  const file = (await DatabaseFactory.getPathToCurrentDatabase()) ?? "";
  const connection = await sqlite.open(file);
  const examples = Object.entries(data.examples).flatMap(([id, list]) =>
    list.map((example) => ({ ...example, definition: Number(id) })),
  );
  await compare("a download of 200 captions written", 1.5, {
    before: async () => {
      for (const table of ["QVCaption", "QVWord", "QVExample", "QVDownloaded"])
        await connection.run(`DELETE FROM ${table}`);
    },
    ours: () => new DownloadedManager().saveData(`video-${CONTENT}`, data),
    bare: async () => {
      await connection.run("BEGIN");
      await connection.runMany(
        insert("QVWord", `pk, wordid, caption, ${WORD}`),
        data.captions.flatMap(({ id, words }) =>
          words.map((word) => [word.id ?? null, `capt_${word.id}`, id, ...valuesOf(word)]),
        ),
      );
      await connection.runMany(
        insert(
          "QVCaption",
          "pk, starttime, stoptime, engtext, content, audio, unique_words, words_count",
        ),
        data.captions.map(({ words: _, ...caption }) => Object.values(caption)),
      );
      await connection.runMany(
        insert("QVExample", "uuid, engtext, audio, definition"),
        examples.map(({ words: _, ...example }) => Object.values(example)),
      );
      await connection.runMany(
        insert("QVWord", `wordid, example, ${WORD}`),
        examples.flatMap(({ id, words }) =>
          words.map((word) => [word.uuid ?? null, id, ...valuesOf(word)]),
        ),
      );
      await connection.run("COMMIT");
    },
  });
  await connection.close();
  await DatabaseFactory.forceCloseDatabase();
});

describe("time from a press on a card to", () => {
  let browser: Browser;
  let servers: Standin[];
  let ours: Page;
  let empty: Page;

  const open = async (staticFolder: string) => {
    const server = await createStandin({ staticFolder });
    servers.push(server);
    const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
    await page.addInitScript(prepareMeasuring);
    await page.goto(server.url);
    return page;
  };

  beforeAll(async () => {
    await prepareWebApp();
    const code = readFileSync(path.join(import.meta.dirname, "plainNavigation.tsx"), "utf8");
    const emptyApp = await exportEmptyPage(code);
    browser = await openBrowser();
    servers = [];
    empty = await open(emptyApp.output);
    ours = await open(WEB_FOLDER);
    await signIn(ours);
    await seeTabs(ours);
    // Waits until all of the app's code has been loaded.
    await ours.waitForTimeout(8000);
  }, 300_000);
  afterAll(async () => {
    await browser?.close();
    for (const server of servers) await server.close();
  });

  const timeOpening = async (page: Page, card: RegExp, sought: string) => {
    const time = await timePress(
      page,
      () => page.getByRole("button", { name: card }).first().click(),
      sought,
    );
    await page.waitForTimeout(300);
    await page.getByRole("button", { name: "Back" }).last().click();
    await page.waitForTimeout(300);
    return time;
  };

  test.each([
    ["the first frame of the page", "[role=dialog]", 0],
    ["buttons that can be pressed", "Vocab", ANIMATION_TIMINGS.details.poster_appear],
  ])("%s", async (name, sought, fixed) => {
    const times = { ours: [] as number[], empty: [] as number[] };
    for (let run = 0; run < RUNS; run += 1) {
      times.ours.push((await timeOpening(ours, /^There.s a Cow in My Bed/, sought)) - fixed);
      times.empty.push(await timeOpening(empty, /^Open$/, "Nothing else"));
    }
    const title = `${name}, against an empty page${fixed ? ` and ${fixed} ms` : ""}`;
    printRatio(title, 1.5, median(times.ours), median(times.empty));
  });
});
