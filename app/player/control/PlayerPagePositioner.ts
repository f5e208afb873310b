import type { CaptionType } from "@/database/captions/CaptionType";

interface Page {
  /** When it begins to show. */
  turn: number;
  start: number;
  stop: number;
}

/**
 * Says which caption's page shows when. A page turns between two captions, and a little early: the
 * eye needs longer than the ear. Times count from where the played part begins.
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

  /** -1 before the first caption. */
  getPageIndex(position: number): number {
    return this.pages.findLastIndex(({ turn }) => position >= turn);
  }

  /** When that page begins to show, if there is one. */
  getTurn(page: number): number | undefined {
    return this.pages[page]?.turn;
  }

  /** Where to jump to for a caption: its own page must show there, also when captions overlap. */
  getStart(page: number): number {
    const { start = 0, turn = 0 } = this.pages[page] ?? {};
    return Math.max(start, turn);
  }

  getStop(page: number): number {
    return this.pages[page]?.stop ?? 0;
  }
}
