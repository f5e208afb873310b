import { spawnSync } from "node:child_process";
import { openBrowser } from "../../../tools/browser";
import type { Picture } from "./shapes";

/** Renders a drawing as a PNG file. */
export type Draw = (picture: Picture) => Promise<Buffer>;

/** Compresses the file to about a third if pngquant is on the PATH. */
function pressed(png: Buffer): Buffer {
  const result = spawnSync("pngquant", ["--quality=85-100", "--speed=1", "--strip", "-"], {
    input: png,
    maxBuffer: 1 << 26,
  });
  return result.status === 0 ? result.stdout : png;
}

/** Opens a browser, lets `work` draw pictures in it, and closes it afterwards. */
export async function inStudio(work: (draw: Draw) => Promise<void>): Promise<void> {
  const browser = await openBrowser();
  try {
    const page = await browser.newPage();
    await work(async ({ width, box, drawing }) => {
      const height = Math.round((width * box[3]) / box[2]);
      await page.setViewportSize({ width, height });
      await page.setContent(
        `<style>body{margin:0}svg{display:block}</style>
        <svg width="${width}" height="${height}" viewBox="${box.join(" ")}" preserveAspectRatio="none">${drawing}</svg>`,
      );
      return pressed(await page.screenshot({ omitBackground: true }));
    });
  } finally {
    await browser.close();
  }
}
