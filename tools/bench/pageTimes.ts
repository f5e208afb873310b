import type { JSHandle, Page } from "playwright-core";
import { median } from "./compare";

export const FRAME = 1000 / 60;
/** How many times slower than this machine a slow phone is. */
export const SLOWER = 4;

/** Adds `measured` to the page. Runs there before the app's code. */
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
    /** The milliseconds until a frame shows this text, or an element that matches this selector. */
    shownAfter: (sought: string) =>
      new Promise<number>((resolve) => {
        const start = performance.now();
        let element: Element | null = null;
        const look = () => {
          if (!element?.isConnected)
            element = /^[[:]/.test(sought) ? document.querySelector(sought) : find(sought);
          // The element may exist already, but not be displayed yet.
          if (!element?.getClientRects().length) return;
          observer.disconnect();
          requestAnimationFrame(() => resolve(performance.now() - start));
        };
        const observer = new MutationObserver(look);
        const changes = { subtree: true, childList: true, characterData: true, attributes: true };
        observer.observe(document.body, changes);
        look();
      }),
    /** Shows a text without the app, as quickly as any page can. */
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
  /** Only exists in the page, where `prepareMeasuring` adds it. */
  var measured: {
    sound: HTMLAudioElement;
    /** The milliseconds until the latest press had its visible effect. */
    answer: Promise<number>;
    shownAfter(text: string): Promise<number>;
    write(text: string): void;
  };
}

/** The time from a click or key press until the frame that shows its effect. */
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

/** The time of a key press that only shows a text: no page can be faster. */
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

/** The average time of a frame while the page's longest list scrolls on a slow phone. */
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
