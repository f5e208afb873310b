import { existsSync, mkdirSync } from "node:fs";
import path from "node:path";
import { type Browser, chromium } from "playwright-core";

const NAMES = ["chromium", "chromium-browser", "google-chrome"];
/** Windows includes Edge, which is based on Chromium. */
const EDGE = "C:/Program Files (x86)/Microsoft/Edge/Application/msedge.exe";

function onPath(): string | undefined {
  return (process.env.PATH ?? "")
    .split(path.delimiter)
    .flatMap((folder: string) => NAMES.map((name) => path.join(folder, name)))
    .find(existsSync);
}

/**
 * Unpacks the browser of `@sparticuz/chromium` into this project's cache. The package only adds its
 * own system libraries if it seems to run in a cloud function, so this sets the variables of one.
 */
async function packaged(): Promise<string> {
  const { TMPDIR } = process.env;
  const home = path.resolve("node_modules/.cache/browser");
  mkdirSync(home, { recursive: true });
  Object.assign(process.env, { TMPDIR: home, AWS_EXECUTION_ENV: "AWS_Lambda_nodejs20.x" });
  try {
    const { default: chromium } = await import("@sparticuz/chromium");
    return await chromium.executablePath();
  } finally {
    delete process.env.AWS_EXECUTION_ENV;
    if (TMPDIR === undefined) delete process.env.TMPDIR;
    else process.env.TMPDIR = TMPDIR;
    // The packaged fonts lack Chinese, Japanese and Korean, so the system's fonts are preferred.
    if (existsSync("/etc/fonts/fonts.conf")) delete process.env.FONTCONFIG_PATH;
  }
}

/** The browser for tests: from CHROME or the PATH, else Edge on Windows, or the packaged one. */
export const browserPath = async (): Promise<string> =>
  process.env.CHROME ?? onPath() ?? (process.platform === "win32" ? EDGE : await packaged());

/** Tries twice, because the packaged browser sometimes crashes on start if the machine is busy. */
export async function openBrowser(...args: string[]): Promise<Browser> {
  const options = { executablePath: await browserPath(), args };
  return chromium.launch(options).catch(() => chromium.launch(options));
}
