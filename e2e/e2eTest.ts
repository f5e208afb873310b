import { mkdirSync, rmSync, writeFileSync } from "node:fs";
import type { Browser, BrowserContext, BrowserContextOptions, Page } from "playwright-core";
import { createStandin, type Standin } from "../standin/createStandin";
import { openBrowser } from "../tools/browser";
import { WEB_FOLDER } from "../tools/exportApp";

const SCREENSHOTS = "e2e/screenshots";
const PHONE = { width: 390, height: 844 };
const TABLET = { width: 1024, height: 768 };
/** The timeout of each step in milliseconds. It is set in `vitest.config.mts`. */
const TIMEOUT = Number(process.env.TIMEOUT);

export interface E2EContext {
  page: Page;
  /** The browser profile of the page. It can be taken offline. */
  context: BrowserContext;
  standin: Standin;
  /** Takes screenshots in the size of a phone and a tablet, in the light and the dark theme. */
  screenshot(name: string): Promise<void>;
}

let browser: Browser;
let standin: Standin;

beforeAll(async () => {
  mkdirSync(SCREENSHOTS, { recursive: true });
  standin = await createStandin({ staticFolder: WEB_FOLDER });
  browser = await openBrowser(
    "--autoplay-policy=no-user-gesture-required",
    "--disable-background-networking",
  );
}, 60_000);

afterAll(async () => {
  await browser?.close();
  await standin?.close();
});

async function takeScreenshots(page: Page, name: string) {
  const size = page.viewportSize() ?? PHONE;
  for (const [device, viewport] of Object.entries({ phone: PHONE, tablet: TABLET })) {
    await page.setViewportSize(viewport);
    for (const colorScheme of ["light", "dark"] as const) {
      await page.emulateMedia({ colorScheme });
      await page.waitForTimeout(150);
      await page.screenshot({ path: `${SCREENSHOTS}/${name}-${device}-${colorScheme}.png` });
    }
  }
  await page.setViewportSize(size);
  await page.emulateMedia({ colorScheme: "light" });
}

/**
 * An end-to-end test, with a new browser profile and a server that has been reset. If it fails, a
 * screenshot and the log of the page are saved in `e2e/screenshots`.
 */
export function e2eTest(
  name: string,
  walk: (e2e: E2EContext) => Promise<void>,
  options: BrowserContextOptions = {},
) {
  test(name, { timeout: 300_000 }, async () => {
    const context = await browser.newContext({ viewport: PHONE, ...options });
    context.setDefaultTimeout(TIMEOUT);
    const page = await context.newPage();
    const log: string[] = [];
    page.on("console", (message) => log.push(`${message.type()}: ${message.text()}`));
    page.on("pageerror", (error) => log.push(`error: ${error.stack ?? error.message}`));
    const file = `${SCREENSHOTS}/failed-${name.replace(/\W+/g, "-")}`;
    for (const ending of ["png", "log"]) rmSync(`${file}.${ending}`, { force: true });
    try {
      await standin.reset();
      await page.goto(standin.url);
      await walk({ page, context, standin, screenshot: (title) => takeScreenshots(page, title) });
    } catch (error) {
      await page.screenshot({ path: `${file}.png` }).catch((reason) => log.push(String(reason)));
      writeFileSync(`${file}.log`, log.join("\n"));
      throw error;
    } finally {
      await context.close();
    }
  });
}
