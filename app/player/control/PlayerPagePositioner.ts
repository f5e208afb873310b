import type { CaptionType } from "@/database/captions/CaptionType";

interface Page {
  /** From this time on, the page is shown. */
  turn: number;
  start: number;
  stop: number;
}

/**
 * Determines which caption's page is shown at which time. Pages turn between two captions, and
 * slightly early, because reading takes longer than listening. Times are in seconds since the start
 * of the section that is played.
 */
export class PlayerPagePositioner {
  private readonly pages: readonly Page[];

  constructor(captions: readonly CaptionType[], overlapDelta = 0, partStart = 0) {
    let before: number | undefined;
    this.pages = captions.map(({ startTime, stopTime }) => {
      const start = (startTime ?? 0) - partStart;
      const stop = stopTime === null ? start : stopTime - partStart;
      const turn = before === undefined ? start : (before + start) / 2 - overlapDelta;
      before = stop;
      return { turn, start, stop };
    });
  }

  getPagesCount(): number {
    return this.pages.length;
  }

  /** Returns -1 before the first caption. */
  getPageIndex(position: number): number {
    return this.pages.findLastIndex(({ turn }) => position >= turn);
  }

  /** Returns the time from which the page is shown, or undefined if there is no such page. */
  getTurn(page: number): number | undefined {
    return this.pages[page]?.turn;
  }

  /**
   * Returns the position to jump to for a caption. There, its own page is shown, even if captions
   * overlap.
   */
  getStart(page: number): number {
    const { start = 0, turn = 0 } = this.pages[page] ?? {};
    return Math.max(start, turn);
  }

  getStop(page: number): number {
    return this.pages[page]?.stop ?? 0;
  }
}
