import { spawnSync } from "node:child_process";
import { mkdirSync, writeFileSync } from "node:fs";
import path from "node:path";
import { chromium } from "playwright-core";
import { browserPath } from "../../../tools/browser";
import { FLAGS } from "./pictures/flags";
import { GENRES } from "./pictures/genres";
import { ICONS } from "./pictures/icons";
import { LOGOS } from "./pictures/logos";
import { SIGNUP } from "./pictures/signup";
import { WELCOME } from "./pictures/welcome";
import type { Picture } from "./shapes";

/**
 * Draws the PNG files of the application again: `npx tsx app/assets/draw/drawPictures.ts [part of a name]`.
 * With pngquant on the PATH the files come out at a third of their size.
 */
const PICTURES: Record<string, Picture> = {
  ...LOGOS,
  ...ICONS,
  ...FLAGS,
  ...GENRES,
  ...SIGNUP,
  ...WELCOME,
};
const IMAGES = path.join(import.meta.dirname, "../images");

const svgOf = ({ width, box, drawing }: Picture) => {
  const height = Math.round((width * box[3]) / box[2]);
  return {
    height,
    svg: `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${box.join(" ")}" preserveAspectRatio="none">${drawing}</svg>`,
  };
};

const pressed = (png: Buffer): Buffer => {
  const result = spawnSync("pngquant", ["--quality=85-100", "--speed=1", "--strip", "-"], {
    input: png,
    maxBuffer: 1 << 26,
  });
  return result.status === 0 ? result.stdout : png;
};

async function draw(wanted = ""): Promise<void> {
  const browser = await chromium.launch({
    executablePath: await browserPath(),
    args: ["--no-sandbox"],
  });
  const page = await browser.newPage();

  for (const [file, picture] of Object.entries(PICTURES).filter(([file]) =>
    file.includes(wanted),
  )) {
    const { height, svg } = svgOf(picture);
    await page.setViewportSize({ width: picture.width, height });
    await page.setContent(`<style>body{margin:0}svg{display:block}</style>${svg}`);
    const png = await page.screenshot({ omitBackground: true });
    const target = path.join(IMAGES, file);
    mkdirSync(path.dirname(target), { recursive: true });
    writeFileSync(target, pressed(png));
  }
  await browser.close();
}

void draw(process.argv[2]);
