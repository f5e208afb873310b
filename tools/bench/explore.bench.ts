import { readFileSync } from "node:fs";
import path from "node:path";
import type { Browser, Page } from "playwright-core";
import { GenresLoader } from "@/auth/genres/GenresLoader";
import { ExploreController } from "@/catalogue/explore/ExploreController";
import { ContentFilterProgress, ContentFilterSorting } from "@/core/shared/contentFilters";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { installDatabase } from "@/database/testing/installDatabase";
import { fillLogin, press } from "../../e2e/steps";
import { createStandin, type Standin } from "../../standin/createStandin";
import { openBrowser } from "../browser";
import { exportApp, WEB_FOLDER } from "../exportApp";
import { compare, median, printRatio } from "./compare";
import { exportEmptyPage } from "./emptyPage";
import { timeOfFrame } from "./pageTimes";

const TOPICS = 40;
const FORMATS = 12;
const RUNS = 7;
/** The number of cards that are visible in the first section. */
const CARDS = 3;

const numbersTo = (count: number) => Array.from({ length: count }, (_, index) => index + 1);
const named = (id: number) => [id, `Number ${id}`];

/** Installs items with two topics and one format each. A third of them have been begun. */
async function installCatalogue(count: number): Promise<void> {
  await installDatabase();
  const database = await CurrentDatabase.get();
  await database.execute("BEGIN");
  for (const table of ["QVContent", "QVContentTopic", "QVTopic", "QVFormat", "QVProgress"]) {
    await database.execute(`DELETE FROM ${table}`);
  }
  const insert = (into: string, rows: (string | number)[][]) =>
    database.executeMany(`INSERT INTO ${into} VALUES (${rows[0]?.map(() => "?")})`, rows);
  await insert("QVTopic (pk, name)", numbersTo(TOPICS).map(named));
  await insert("QVFormat (pk, name)", numbersTo(FORMATS).map(named));
  await insert(
    `QVContent (pk, title_eng, content_type, difficulty, durationsec, durationhms, featured_words,
      format, public)`,
    numbersTo(count).map((id) => [
      id,
      `A story about the number ${id}`,
      id % 6 ? "video" : "audio",
      1 + (id % 6),
      60 + (id % 60),
      `1:${10 + (id % 50)}`,
      20,
      1 + (id % FORMATS),
      1_700_000_000 + ((id * 7919) % count),
    ]),
  );
  await insert(
    "QVContentTopic (content_id, topic_id)",
    numbersTo(count).flatMap((id) => [
      [id, 1 + (id % TOPICS)],
      [id, 1 + ((id + 1 + (id % 7)) % TOPICS)],
    ]),
  );
  await insert(
    "QVProgress (content, learned, strength)",
    numbersTo(count / 3).map((id) => [id * 3, id % 101, id % 50]),
  );
  await database.execute("COMMIT");
}

const BARE = [
  `SELECT c.pk, title_eng, content_type, durationhms, c.difficulty, public, learned, strength
    FROM QVContent c LEFT JOIN QVProgress p ON p.content = c.pk ORDER BY difficulty`,
  "SELECT topic_id, GROUP_CONCAT(content_id) AS ids FROM QVContentTopic GROUP BY topic_id",
  "SELECT format, GROUP_CONCAT(pk) AS ids FROM QVContent GROUP BY format",
  "SELECT * FROM QVFlashcard LEFT JOIN QVProgress p ON p.flashcard = QVFlashcard.pk",
];

test("time to load all sections", async () => {
  await installCatalogue(10_000);
  await GenresLoader.getInstance().init();
  const choices = {
    difficulty: [],
    progress: ContentFilterProgress.ALL,
    sorting: ContentFilterSorting.RECOMMENDED,
    level: 1,
  };
  await compare("all sections of 10,000 items, 40 topics and 12 formats", 2, {
    ours: () => new ExploreController(choices).loadAllSections(),
    bare: () => Promise.all(BARE.map((text) => CurrentDatabase.getList(text))),
  });
  await DatabaseFactory.forceCloseDatabase();
});

describe("in a browser", () => {
  let browser: Browser;
  let servers: Standin[];
  let ours: Page;
  let plain: Page;

  const open = async (staticFolder: string) => {
    const server = await createStandin({ staticFolder });
    servers.push(server);
    const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
    return { page: await context.newPage(), url: server.url };
  };

  beforeAll(async () => {
    const exported = await exportApp("web");
    if (!exported.ok) throw new Error(exported.output);
    const code = readFileSync(path.join(import.meta.dirname, "plainLists.tsx"), "utf8");
    const plainApp = await exportEmptyPage(code);
    browser = await openBrowser();
    servers = [];

    await installCatalogue(6000);
    const file = readFileSync((await DatabaseFactory.getPathToCurrentDatabase()) ?? "");
    await DatabaseFactory.forceCloseDatabase();
    const app = await open(WEB_FOLDER);
    ours = app.page;
    await ours.route("**/databases/es-en.db", (route) => route.fulfill({ body: file }));
    await ours.goto(app.url);
    await ours.getByRole("link", { name: "Login" }).click();
    await fillLogin(ours, "ana");
    await ours.getByRole("heading", { name: "Most Recent" }).waitFor({ timeout: 60_000 });

    const lists = await open(plainApp.output);
    plain = lists.page;
    await plain.goto(lists.url);
    await plain.getByRole("button", { name: "Cards" }).waitFor();
  }, 600_000);

  afterAll(async () => {
    await browser?.close();
    for (const server of servers) await server.close();
  });

  /** The time from the click until the page has the pictures of the first cards. */
  const timeUntilCards = (page: Page, name: string, pictures: string) =>
    page.evaluate(
      async ([label, selector, count]) => {
        const buttons = [...document.querySelectorAll<HTMLElement>("[role=button], button")];
        const start = performance.now();
        buttons.find(({ textContent }) => textContent === label)?.click();
        while (document.querySelectorAll(selector).length < count)
          await new Promise(requestAnimationFrame);
        return performance.now() - start;
      },
      [name, pictures, CARDS] as const,
    );

  test("time until the first cards are shown", async () => {
    const times = { ours: [] as number[], plain: [] as number[] };
    for (let run = 0; run < RUNS; run += 1) {
      await press(ours, "Filter");
      await press(ours, "Advanced 2");
      await press(ours, "Completed");
      await press(ours, "Done");
      await ours.getByText("NO CONTENT").waitFor();
      times.ours.push(await timeUntilCards(ours, "Explore", "img[src*=get-poster]"));
      await press(plain, "None");
      times.plain.push(await timeUntilCards(plain, "Cards", "img"));
    }
    printRatio("the first cards, against plain ones", 2, median(times.ours), median(times.plain));
  });

  test("time of a frame while a list scrolls", async () => {
    const seeAll = ours.getByRole("button", { name: /See All: All Videos/ });
    await ours.mouse.move(200, 400);
    while (!(await seeAll.isVisible())) await ours.mouse.wheel(0, 3000);
    await seeAll.click();
    await ours
      .getByText(/Beginner 2 • /)
      .first()
      .waitFor();
    await press(plain, "Rows");
    const times = { ours: [] as number[], plain: [] as number[] };
    for (let run = 0; run < RUNS; run += 1) {
      times.ours.push(await timeOfFrame(ours));
      times.plain.push(await timeOfFrame(plain));
    }
    const [frame, plainFrame] = [median(times.ours), median(times.plain)];
    printRatio("a frame while 5,000 rows scroll, against plain ones", 1 / 0.9, frame, plainFrame);
  });
});
