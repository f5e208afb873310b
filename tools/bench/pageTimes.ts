import type { JSHandle, Page } from "playwright-core";
import { median } from "./compare";

export const FRAME = 1000 / 60;
/** A slow phone beside this machine. */
export const SLOWER = 4;

/** Runs in the page, before the application. */
export function prepareMeasuring() {
  const find = (text: string) => {
    const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    while (texts.nextNode()) {
      if (texts.currentNode.nodeValue === text) return texts.currentNode.parentElement;
    }
    return null;
  };
  const measured = {
    sound: undefined as HTMLMediaElement | undefined,
    /** Milliseconds until the frame that shows a text, or an element by its selector. */
    shownAfter: (sought: string) =>
      new Promise<number>((resolve) => {
        const start = performance.now();
        let element: Element | null = null;
        const look = () => {
          if (!element?.isConnected)
            element = /^[[:]/.test(sought) ? document.querySelector(sought) : find(sought);
          // What comes next waits on the page already, without a place on it.
          if (!element?.getClientRects().length) return;
          observer.disconnect();
          requestAnimationFrame(() => resolve(performance.now() - start));
        };
        const observer = new MutationObserver(look);
        const changes = { subtree: true, childList: true, characterData: true, attributes: true };
        observer.observe(document.body, changes);
        look();
      }),
    /** What a page without an application could do. */
    write: (text: string) => {
      const line = document.createElement("p");
      line.style.cssText = "position: fixed; opacity: 0.01; pointer-events: none";
      line.textContent = text;
      document.body.append(line);
    },
  };
  Object.assign(window, { measured });
  const play = HTMLMediaElement.prototype.play;
  HTMLMediaElement.prototype.play = function (this: HTMLMediaElement) {
    measured.sound = this;
    return play.call(this);
  };
}
declare global {
  /** In the page. */
  var measured: {
    sound: HTMLAudioElement;
    /** How long the latest press has taken to show. */
    answer: Promise<number>;
    shownAfter(text: string): Promise<number>;
    write(text: string): void;
  };
}

/** From the click or key until the frame that shows what it did. */
export async function timePress(
  page: Page,
  act: () => Promise<unknown>,
  sought: string,
): Promise<number> {
  await page.evaluate((expected) => {
    measured.answer = new Promise((resolve) => {
      const answerOnce = () => {
        for (const name of ["click", "keydown"]) removeEventListener(name, answerOnce, true);
        resolve(measured.shownAfter(expected));
      };
      for (const name of ["click", "keydown"]) addEventListener(name, answerOnce, true);
    });
  }, sought);
  await act();
  return page.evaluate(() => measured.answer);
}

/** Of a key press that only writes a text: no page can be faster. */
export const timeBarePress = (page: Page, text: string): Promise<number> =>
  timePress(
    page,
    async () => {
      await page.evaluate((written) => {
        addEventListener("keydown", () => measured.write(written), { once: true });
      }, text);
      await page.keyboard.press("Shift");
    },
    text,
  );

export function printTime(name: string, atMost: number, times: number[]): void {
  const time = median(times);
  console.log(`${time <= atMost ? "✔" : "✘"} ${name}: ${time.toFixed(0)} ms, at most ${atMost}`);
}

export function printDelay(name: string, atMost: number, ours: number, bare: number): void {
  const delay = ours - bare;
  const shown = `${ours.toFixed(1)} ms against ${bare.toFixed(1)} ms`;
  const mark = delay <= atMost ? "✔" : "✘";
  console.log(
    `${mark} ${name}: ${delay.toFixed(1)} ms later, at most ${atMost.toFixed(0)} (${shown})`,
  );
}

/** How long a frame takes while the longest list of the page moves, on a processor slowed down. */
export async function timeOfFrame(page: Page): Promise<number> {
  const found = await page.waitForFunction(() =>
    [...document.querySelectorAll("div")]
      .filter(({ scrollHeight, clientHeight }) => scrollHeight > clientHeight + 1000)
      .sort((one, other) => other.scrollHeight - one.scrollHeight)
      .find((element) => getComputedStyle(element).overflowY === "auto"),
  );
  const tools = await page.context().newCDPSession(page);
  await tools.send("Emulation.setCPUThrottlingRate", { rate: SLOWER });
  const time = await (found as JSHandle<Element>).evaluate(async (list) => {
    const [start, from] = [performance.now(), list.scrollTop];
    let frames = 0;
    while (performance.now() - start < 4000) {
      list.scrollTop = from + (performance.now() - start) * 2;
      await new Promise(requestAnimationFrame);
      frames += 1;
    }
    return (performance.now() - start) / frames;
  });
  await tools.send("Emulation.setCPUThrottlingRate", { rate: 1 });
  return time;
}
