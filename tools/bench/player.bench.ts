import type { Browser, CDPSession, Page } from "playwright-core";
import { PlayerPagePositioner } from "../../app/player/control/PlayerPagePositioner";
import { signIn } from "../../e2e/steps";
import { loadPair } from "../../standin/content/load";
import type { Content } from "../../standin/content/types";
import { createStandin, type Standin } from "../../standin/createStandin";
import { openBrowser } from "../browser";
import { WEB_FOLDER } from "../exportApp";
import { prepareWebApp } from "../prepareWebApp";
import { compare, median } from "./compare";
import { FRAME, prepareMeasuring, printDelay, SLOWER, timeBarePress, timePress } from "./pageTimes";

const ROUNDS = 4;
const PRESSES = 15;

/** Adds a copy of an audio item, with its own id, title and number of captions. */
function addContent(id: number, title: string, captions: number): void {
  const { contents } = loadPair("es-en");
  const [model] = contents.filter(({ kind }) => kind === "audio");
  const [sentence] = model?.captions ?? [];
  if (!model || !sentence) throw new Error("There is no audio.");
  const content: Content = {
    ...model,
    id,
    title,
    ageDays: 0,
    duration: captions * 3,
    captions: Array.from({ length: captions }, (_, place) => ({
      ...sentence,
      id: id * 10_000 + place,
      translation: `${title}, sentence ${place}.`,
      start: place * 3,
      stop: place * 3 + 2,
    })),
  };
  contents.push(content);
}

let standin: Standin;
let browser: Browser;
let page: Page;
let processor: CDPSession;

const press = (name: string | RegExp) => page.getByRole("button", { name }).last().click();
const leave = async () => {
  await press(/^Back$/);
  await press(/^Back$/);
};
const slowDown = (rate: number) => processor.send("Emulation.setCPUThrottlingRate", { rate });

async function open(title: string): Promise<void> {
  await page
    .getByRole("button", { name: new RegExp(`^${title},`) })
    .first()
    .click();
  await press(/^Play$/);
  await page.waitForFunction(() => measured.sound !== undefined);
}

beforeAll(async () => {
  await prepareWebApp();
  addContent(901, "Long", 3000);
  addContent(902, "Short", 30);
  standin = await createStandin({ staticFolder: WEB_FOLDER });
  browser = await openBrowser("--autoplay-policy=no-user-gesture-required");
  page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  processor = await page.context().newCDPSession(page);
  await page.addInitScript(prepareMeasuring);
  await page.goto(standin.url);
  await signIn(page);
  await page.getByRole("tab", { name: "Explore" }).waitFor({ timeout: 20_000 });
}, 180_000);

afterAll(async () => {
  await browser?.close();
  await standin?.close();
});

const at = (times: number[], share: number) =>
  times.sort((a, b) => a - b)[Math.floor(times.length * share)] ?? 0;

/** How late a caption appears, or if `isBare`, how late a text from a plain timer appears. */
const timeTurn = ({ turn, text, isBare }: { turn: number; text: string; isBare: boolean }) =>
  page.evaluate(
    async ([moment, expected, bare]) => {
      const { sound, shownAfter, write } = measured;
      sound.currentTime = moment - 1;
      // Waits until the previous caption is shown again.
      await new Promise((resolve) => setTimeout(resolve, 400));
      const wait = (moment - sound.currentTime) * 1000;
      const sought = bare ? `bare ${moment} ${performance.now()}` : expected;
      if (bare) setTimeout(() => write(sought), wait);
      return (await shownAfter(sought)) - wait;
    },
    [turn, text, isBare] as const,
  );

test("delay of captions", async () => {
  const content = loadPair("es-en").contents.find(({ kind }) => kind === "audio");
  if (!content) throw new Error("There is no audio.");
  await open(content.title);
  await press(/^Subtitles$/);
  await page.getByRole("switch", { name: "Auto pause" }).click();
  await press(/^Done$/);
  await page.waitForTimeout(2000);
  await slowDown(SLOWER);

  const captions = content.captions.map(({ start, stop }) => ({
    startTime: start,
    stopTime: stop,
  }));
  const positioner = new PlayerPagePositioner(captions as never, 0.3);
  const late = { ours: [] as number[], bare: [] as number[] };
  for (let round = 0; round < ROUNDS; round++) {
    for (const [place, { translation }] of content.captions.entries()) {
      const turn = positioner.getTurn(place) ?? 0;
      if (place === 0) continue;
      late.bare.push(await timeTurn({ turn, text: translation, isBare: true }));
      late.ours.push(await timeTurn({ turn, text: translation, isBare: false }));
    }
  }
  await slowDown(1);
  await leave();
  const results = [median(late.ours), median(late.bare)] as const;
  printDelay("a caption (median)", FRAME, ...results);
  printDelay("a caption (95th percentile)", 2 * FRAME, at(late.ours, 0.95), at(late.bare, 0.95));
});

test("delay of the controls", async () => {
  await open("Short");
  await page.getByText("Short, sentence 0.").waitFor();
  await page.waitForTimeout(1000);
  const times: Record<string, number[]> = {
    bare: [],
    "the next caption": [],
    pause: [],
    "a jump": [],
  };
  const slider = page.getByRole("slider").last();
  for (let run = 1; run <= PRESSES; run++) {
    await press(/^Pause$/);
    times.bare?.push(await timeBarePress(page, `bare ${run}.`));
    times["the next caption"]?.push(
      await timePress(page, () => press(/^Next caption$/), `Short, sentence ${run}.`),
    );
    times.pause?.push(
      await timePress(page, () => press(/^Pause$/), ':root:not(:has([aria-label="Pause"]))'),
    );
    const place = Number((await slider.getAttribute("aria-valuetext"))?.slice(-2));
    await slider.focus();
    times["a jump"]?.push(
      await timePress(
        page,
        () => page.keyboard.press("ArrowRight"),
        `[aria-valuetext$="${place + 5}"]`,
      ),
    );
    await page.keyboard.press("ArrowLeft");
    // Learners don't press faster than this.
    await page.waitForTimeout(300);
  }
  await leave();
  const { bare = [], ...ours } = times;
  for (const [name, list] of Object.entries(ours))
    printDelay(name, FRAME, median(list), median(bare));
});

test("time to open a long recording, against a short one", async () => {
  // Holds back the sound, because captions must appear without waiting for it.
  standin.control.injectFault("get-mp3", { kind: "silent" }, 99);
  const openAndLeave = (title: string) => async () => {
    await page
      .getByRole("button", { name: new RegExp(`^${title},`) })
      .first()
      .click();
    await timePress(page, () => press(/^Play$/), `${title}, sentence 0.`);
    await leave();
  };
  await compare("3,000 captions against 30", 1.2, {
    ours: openAndLeave("Long"),
    bare: openAndLeave("Short"),
  });
});
