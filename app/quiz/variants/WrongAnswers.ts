import { QUIZ_CONSTANTS } from "@/core/shared/QUIZ_CONSTANTS";

const MOST = QUIZ_CONSTANTS.VARIANTS_COUNT - 1;

/** Collects what doesn't read like the right answer, nor like another wrong one, in any case. */
export class WrongAnswers<Item> {
  readonly items: Item[] = [];
  private readonly taken: Set<string>;

  constructor(
    private readonly titleOf: (item: Item) => string,
    rightTitle: string,
  ) {
    this.taken = new Set([rightTitle.toLowerCase()]);
  }

  isComplete(): boolean {
    return this.items.length === MOST;
  }

  add(
    candidates: readonly Item[],
    isFitting: (item: Item, title: string) => boolean = () => true,
  ): this {
    for (const item of candidates) {
      if (this.isComplete()) break;
      const title = this.titleOf(item);
      if (this.taken.has(title.toLowerCase()) || !isFitting(item, title)) continue;
      this.taken.add(title.toLowerCase());
      this.items.push(item);
    }
    return this;
  }
}
