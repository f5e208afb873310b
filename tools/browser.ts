import { existsSync, mkdirSync } from "node:fs";
import path from "node:path";
import { type Browser, chromium } from "playwright-core";

const NAMES = ["chromium", "chromium-browser", "google-chrome"];

function onPath(): string | undefined {
  return (process.env.PATH ?? "")
    .split(path.delimiter)
    .flatMap((folder: string) => NAMES.map((name) => path.join(folder, name)))
    .find(existsSync);
}

/**
 * The packaged browser unpacks itself into the temporary folder under a fixed name, and brings its
 * own system libraries only where it believes to run in the cloud.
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
    // Its fonts know no Chinese, Japanese or Korean: the system's are better where there are any.
    if (existsSync("/etc/fonts/fonts.conf")) delete process.env.FONTCONFIG_PATH;
  }
}

/** A Chromium to test with: the one that CHROME names, one on the PATH, or the packaged one. */
export const browserPath = async (): Promise<string> =>
  process.env.CHROME ?? onPath() ?? (await packaged());

/** The packaged one sometimes crashes while it starts on a busy machine: then once more. */
export async function openBrowser(...args: string[]): Promise<Browser> {
  const options = { executablePath: await browserPath(), args };
  return chromium.launch(options).catch(() => chromium.launch(options));
}
