import { mkdtempSync, readdirSync, readFileSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import path from "node:path";
import { gzipSync } from "node:zlib";
import { type BrowserContext, chromium, type Page } from "playwright-core";
import { createStandin, type Standin } from "../../standin/createStandin";
import { browserPath } from "../browser";
import { exportApp, WEB_FOLDER } from "../exportApp";
import { median, printRatio } from "./compare";
import { EMPTY_TEXT, exportEmptyPage } from "./emptyPage";

const RUNS = 9;
/** After a sign-in the database is busy for a while. */
const FIRST_EXCHANGES = 8000;

/** Notes when the page shows what the selector names, to the frame. */
const clockFor = (selector: string) => `
  const look = () => {
    if (document.querySelector(${JSON.stringify(selector)})) window.shownAfter = performance.now();
    else requestAnimationFrame(look);
  };
  look();`;

const browsers: BrowserContext[] = [];
const profiles = mkdtempSync(path.join(tmpdir(), "qolvera-bench-"));
let servers: Standin[] = [];
let emptyFolder: string;
let removeEmptyPage = () => {};
let pages: { ours: Page; empty: Page };

/**
 * Each in a browser of its own: a page behind another one is slowed down. With a profile, as learners
 * have it: private windows ask another process for each piece of a file.
 */
async function openPage(url: string, selector: string): Promise<Page> {
  const browser = await chromium.launchPersistentContext(mkdtempSync(path.join(profiles, "one-")), {
    executablePath: await browserPath(),
    viewport: { width: 390, height: 844 },
  });
  browsers.push(browser);
  const page = await browser.newPage();
  await page.addInitScript(clockFor(selector));
  await page.goto(url);
  return page;
}

async function signIn(page: Page, { email, password }: { email: string; password: string }) {
  await page.getByText("Login", { exact: true }).click();
  await page.getByPlaceholder("Your Email").fill(email);
  await page.getByPlaceholder("Password").fill(password);
  await page.keyboard.press("Enter");
  await page.getByRole("tab").first().waitFor();
  await page.waitForTimeout(FIRST_EXCHANGES);
}

beforeAll(async () => {
  const empty = await exportEmptyPage();
  emptyFolder = empty.output;
  removeEmptyPage = empty.remove;
  const exported = await exportApp("web");
  if (!exported.ok) throw new Error(exported.output);

  const ours = await createStandin({ staticFolder: WEB_FOLDER });
  servers = [ours, await createStandin({ staticFolder: empty.output })];
  pages = {
    ours: await openPage(ours.url, "[role=tab]"),
    empty: await openPage(servers[1]?.url ?? "", "#root div"),
  };
  const [learner] = ours.accounts;
  if (learner) await signIn(pages.ours, learner);
}, 180_000);

afterAll(async () => {
  await Promise.all(browsers.map((browser) => browser.close()));
  rmSync(profiles, { recursive: true });
  await Promise.all(servers.map((server) => server.close()));
  removeEmptyPage();
});

/**
 * Until then nobody asks the page anything: the question brings code of its own along, for which the
 * start would wait. A page that is left in the middle of its work also keeps the database longer.
 */
const PAUSE = 1500;

async function timeToShow(page: Page): Promise<number> {
  await page.reload({ waitUntil: "commit" });
  await page.waitForTimeout(PAUSE);
  const time = await page.waitForFunction("window.shownAfter");
  return (await time.jsonValue()) as number;
}

test("the first page of a learner who is signed in", { timeout: 60_000 }, async () => {
  expect(await pages.empty.innerText("#root")).toBe(EMPTY_TEXT);
  const times = { ours: [] as number[], empty: [] as number[] };
  for (let run = 0; run < RUNS; run++) {
    times.ours.push(await timeToShow(pages.ours));
    times.empty.push(await timeToShow(pages.empty));
  }
  printRatio("the start, against an empty page", 3, median(times.ours), median(times.empty));
});

const packedSize = (file: string) => gzipSync(readFileSync(file)).length / 1024;
const sum = (sizes: number[]) => sizes.reduce((total, size) => total + size, 0);

/** The database's engine runs beside the page. It counts for both. */
const ENGINE = /(^|\/)worker-[^/]+\.js$|\.wasm$/;

async function loadedKilobytes(page: Page, folder: string): Promise<number> {
  const loaded = await page.evaluate<string[]>(
    `performance.getEntriesByType("resource")
      .filter((entry) => entry.startTime < window.shownAfter)
      .map((entry) => new URL(entry.name).pathname)`,
  );
  const scripts = loaded.filter((name) => name.endsWith(".js") && !ENGINE.test(name));
  const engine = readdirSync(WEB_FOLDER, { recursive: true, encoding: "utf8" }).filter((name) =>
    ENGINE.test(name),
  );
  return sum([
    ...scripts.map((name) => packedSize(path.join(folder, name))),
    ...engine.map((name) => packedSize(path.join(WEB_FOLDER, name))),
  ]);
}

test("what the first page loads", async () => {
  const ours = await loadedKilobytes(pages.ours, WEB_FOLDER);
  const empty = await loadedKilobytes(pages.empty, emptyFolder);
  printRatio("code of the first page, packed", 1.5, ours, empty, "KB");
});
