/*
 * Plays animations in a browser page and pipes a screenshot of each frame into an ffmpeg process,
 * which encodes them as an MP4 file. `filmAll` owns the browser and one page, and lends that page
 * to `film` for one video at a time. `film` replaces the size and content of the page, so calls
 * must not overlap.
 */
import { spawn } from "node:child_process";
import { once } from "node:events";
import { mkdirSync, readFileSync } from "node:fs";
import { createRequire } from "node:module";
import path from "node:path";
import { chromium, type Page } from "playwright-core";
import { browserPath } from "../../../tools/browser";
import { climbing } from "./videos/climbing";
import { intro } from "./videos/intro";
import { thanks } from "./videos/thanks";
import { welcome } from "./videos/welcome";

/**
 * Generates the videos of the sign-up: `npx tsx app/assets/draw/drawVideos.ts [name]`. Needs ffmpeg
 * on the PATH.
 */

const VIDEOS = {
  intro,
  welcome,
  beginner: climbing(1),
  intermediate: climbing(2),
  advanced: climbing(3),
  thanks,
};
const FOLDER = path.join(import.meta.dirname, "../videos/signup");
const PLAYER = createRequire(import.meta.url).resolve("lottie-web/build/player/lottie_light.js");
/**
 * Screenshot pixels per CSS pixel: an animation 100 wide is filmed 240 wide. Both sides must come
 * out even, because libx264 rejects odd sizes with yuv420p.
 */
const SCALE = 2.4;

const encoder = (name: string, rate: number) =>
  spawn(
    "ffmpeg",
    [
      ...["-y", "-loglevel", "error", "-f", "image2pipe", "-framerate", `${rate}`, "-i", "-"],
      ...["-c:v", "libx264", "-preset", "veryslow", "-crf", "25", "-tune", "animation"],
      ...["-pix_fmt", "yuv420p", "-movflags", "+faststart", path.join(FOLDER, `${name}.mp4`)],
    ],
    { stdio: ["pipe", "inherit", "inherit"] },
  );

async function film(page: Page, name: string, document: typeof intro): Promise<void> {
  await page.setViewportSize({ width: document.w, height: document.h });
  await page.setContent("<style>body{margin:0}</style><div id=stage></div>");
  await page.addScriptTag({ content: readFileSync(PLAYER, "utf8") });
  // `player` is assigned without a declaration, which makes it a global of the page that the later
  // `evaluate` calls can reach.
  await page.evaluate(`player = lottie.loadAnimation({
    container: document.getElementById("stage"), renderer: "svg", autoplay: false,
    animationData: ${JSON.stringify(document)} })`);

  const encoding = encoder(name, document.fr);
  // Listens before the first frame is sent, because a `close` event that fires without a listener
  // is lost, and the wait at the end would then hang.
  const done = once(encoding, "close");
  for (let frame = 0; frame < document.op; frame++) {
    // `true` makes lottie read the number as a frame instead of milliseconds. `op` is exclusive:
    // 90 films the frames 0 to 89.
    await page.evaluate(`player.goToAndStop(${frame}, true)`);
    encoding.stdin.write(await page.screenshot());
  }
  // ffmpeg finishes the file when its input ends; without this, `done` would never settle.
  encoding.stdin.end();
  await done;
}

async function filmAll(wanted?: string): Promise<void> {
  mkdirSync(FOLDER, { recursive: true });
  const browser = await chromium.launch({
    executablePath: await browserPath(),
    args: ["--no-sandbox"],
  });
  try {
    const page = await browser.newPage({ deviceScaleFactor: SCALE });
    for (const [name, document] of Object.entries(VIDEOS)) {
      if (!wanted || name === wanted) await film(page, name, document);
    }
  } finally {
    await browser.close();
  }
}

void filmAll(process.argv[2]);
