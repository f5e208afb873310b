import { type ChildProcess, spawn } from "node:child_process";
import { cpSync, mkdtempSync, readdirSync, readFileSync, writeFileSync } from "node:fs";
import { rm } from "node:fs/promises";
import { tmpdir } from "node:os";
import path from "node:path";
import { gzipSync } from "node:zlib";
import { chromium, type Page } from "playwright-core";
import { timers } from "../../app/platform/timers";
import { createStandin, type Standin } from "../../standin/createStandin";
import { browserPath } from "../browser";
import { exportApp, WEB_FOLDER } from "../exportApp";
import { median, printRatio } from "./compare";
import { EMPTY_TEXT, exportEmptyPage } from "./emptyPage";

const RUNS = 15;
/** The number of runs that aren't counted, because the browser's caches are still being filled. */
const RUNS_BEFORE = 3;
/** Milliseconds before a tab is closed: closing a busy tab would lock the database for longer. */
const PAUSE = 2000;
/** Milliseconds that a tab shows another page before it opens the app. */
const STAY = 500;
/** Milliseconds until the syncs after a sign-in have ended. */
const FIRST_EXCHANGES = 8000;

const folders = mkdtempSync(path.join(tmpdir(), "qolvera-bench-"));
const newFolder = () => mkdtempSync(path.join(folders, "one-"));

/** A script that records when the page first shows an element that matches the selector. */
const clockFor = (selector: string) => `<script>
  const look = () => {
    if (!document.querySelector(${JSON.stringify(selector)})) return requestAnimationFrame(look);
    window.shownAfter = performance.now();
    localStorage.times = [localStorage.times, window.shownAfter].join(" ");
  };
  look();
</script>`;

interface Site {
  browser: ChildProcess;
  server: Standin;
  folder: string;
  /** The URL through which the browser can be controlled. */
  orders: string;
}

/**
 * Opens a site in a separate browser with a new profile. No tool is connected to a page while it is
 * measured, because that would slow down everything it loads.
 */
async function openSite(exported: string, selector: string): Promise<Site> {
  const folder = newFolder();
  cpSync(exported, folder, { recursive: true });
  const page = path.join(folder, "index.html");
  const withClock = () => `${clockFor(selector)}</head>`;
  writeFileSync(page, readFileSync(page, "utf8").replace("</head>", withClock));
  const profile = newFolder();
  const options = ["--headless", "--no-sandbox", "--window-size=390,844"];
  const orders = ["--remote-debugging-port=0", `--user-data-dir=${profile}`, "about:blank"];
  const browser = spawn(await browserPath(), [...options, ...orders], { stdio: "ignore" });
  const port = await vi.waitFor(
    () => readFileSync(path.join(profile, "DevToolsActivePort"), "utf8").split("\n")[0],
    10_000,
  );
  return {
    browser,
    server: await createStandin({ staticFolder: folder }),
    folder,
    orders: `http://127.0.0.1:${port}`,
  };
}

const asItIs = (url: string) => url;
const fromAnotherPage = (url: string) =>
  `data:text/html,<script>setTimeout(() => (location = "${url}"), ${STAY})</script>`;

async function openTab({ orders, server }: Site, way = asItIs): Promise<() => Promise<unknown>> {
  const address = encodeURIComponent(way(server.url));
  const response = await fetch(`${orders}/json/new?${address}`, { method: "PUT" });
  const { id } = (await response.json()) as { id: string };
  await timers.wait(PAUSE);
  return () => fetch(`${orders}/json/close/${id}`);
}

/** Connects to the open page for one action, then disconnects again. */
async function withPage<Result>(site: Site, action: (page: Page) => Promise<Result>) {
  const connection = await chromium.connectOverCDP(site.orders);
  const pages = connection.contexts().flatMap((context) => context.pages());
  const page = pages.find((one) => one.url().startsWith(site.server.url));
  if (!page) throw new Error("No page is open.");
  const result = await action(page);
  await connection.close();
  return result;
}

const signIn =
  ({ email, password }: { email: string; password: string }) =>
  async (page: Page) => {
    await page.getByText("Login", { exact: true }).click();
    await page.getByPlaceholder("Your Email").fill(email);
    await page.getByPlaceholder("Password").fill(password);
    await page.keyboard.press("Enter");
    await page.getByRole("tab").first().waitFor();
    await page.waitForTimeout(FIRST_EXCHANGES);
  };

let sites: { ours: Site; empty: Site };

beforeAll(async () => {
  const exported = await exportApp("web");
  if (!exported.ok) throw new Error(exported.output);
  const empty = await exportEmptyPage();
  sites = {
    ours: await openSite(WEB_FOLDER, "[role=tab]"),
    empty: await openSite(empty.output, "#root div"),
  };
  empty.remove();
  const [learner] = sites.ours.server.accounts;
  const close = await openTab(sites.ours);
  if (learner) await withPage(sites.ours, signIn(learner));
  await close();
}, 180_000);

afterAll(async () => {
  for (const { browser, server } of Object.values(sites)) {
    const ended = new Promise((resolve) => browser.once("exit", resolve));
    browser.kill();
    await ended;
    await server.close();
  }
  // Tries several times, because the browser's helper processes may still write to the profile.
  await rm(folders, { recursive: true, maxRetries: 10 });
});

async function timesOf(site: Site): Promise<number[]> {
  const times = await withPage(site, (page) => page.evaluate<string>("localStorage.times"));
  // Leaves out the last time, which the page that is open now has just added.
  return times
    .trim()
    .split(" ")
    .map(Number)
    .slice(-RUNS - 1, -1);
}

test.each([
  ["a new tab", 3, asItIs],
  ["an open tab", undefined, fromAnotherPage],
] as const)("time to a signed-in learner's first page in %s", async (place, atMost, way) => {
  const all = Object.values(sites);
  for (let run = 0; run < RUNS_BEFORE + RUNS; run++) {
    for (const site of all) await (await openTab(site, way))();
  }
  const closeBoth = [await openTab(sites.ours), await openTab(sites.empty)];
  expect(await withPage(sites.empty, (page) => page.innerText("#root"))).toBe(EMPTY_TEXT);
  const [ours, empty] = [await timesOf(sites.ours), await timesOf(sites.empty)];
  for (const close of closeBoth) await close();
  expect([ours.length, empty.length]).toEqual([RUNS, RUNS]);
  printRatio(`the start in ${place}, against an empty page`, atMost, median(ours), median(empty));
});

const packedSize = (file: string) => gzipSync(readFileSync(file)).length / 1024;
const sum = (sizes: number[]) => sizes.reduce((total, size) => total + size, 0);

/** The files of the database engine, which runs in a worker. They are added to both sizes. */
const ENGINE = /(^|\/)worker-[^/]+\.js$|\.wasm$/;

const LOADED = `performance.getEntriesByType("resource")
  .filter((entry) => entry.startTime < window.shownAfter)
  .map((entry) => new URL(entry.name).pathname)`;

async function loadedKilobytes(site: Site): Promise<number> {
  const close = await openTab(site);
  const loaded = await withPage(site, async (page) => {
    await page.waitForFunction("window.shownAfter");
    return page.evaluate<string[]>(LOADED);
  });
  await close();
  const scripts = loaded.filter((name) => name.endsWith(".js") && !ENGINE.test(name));
  const engine = readdirSync(WEB_FOLDER, { recursive: true, encoding: "utf8" }).filter((name) =>
    ENGINE.test(name),
  );
  return sum([
    ...scripts.map((name) => packedSize(path.join(site.folder, name))),
    ...engine.map((name) => packedSize(path.join(WEB_FOLDER, name))),
  ]);
}

test("size of the code that the first page loads", async () => {
  const [ours, empty] = [await loadedKilobytes(sites.ours), await loadedKilobytes(sites.empty)];
  printRatio("code of the first page, compressed", 1.6, ours, empty, "KB");
});
