import { QUIZ_CONSTANTS } from "@/core/shared/QUIZ_CONSTANTS";

const MOST = QUIZ_CONSTANTS.VARIANTS_COUNT - 1;

/**
 * Returns the texts that identify an answer, such as its spelling and its meaning. Unknown texts
 * are null.
 */
type Identity<Item> = (item: Item) => readonly (string | null)[];

/**
 * Collects wrong answers. Skips those with the same text or meaning as the right answer or another
 * wrong one.
 */
export class WrongAnswers<Item> {
  readonly items: Item[] = [];
  private readonly taken: Set<string | null>;

  constructor(
    private readonly identify: Identity<Item>,
    right: Item,
  ) {
    this.taken = new Set(identify(right));
  }

  /** Whether the items contain enough wrong answers for a question about the first one. */
  static isEnough<Item>(items: readonly Item[], identify: Identity<Item>): boolean {
    const [first] = items;
    return first !== undefined && new WrongAnswers<Item>(identify, first).add(items).isComplete();
  }

  isComplete(): boolean {
    return this.items.length === MOST;
  }

  add(candidates: readonly Item[], isFitting: (item: Item) => boolean = () => true): this {
    for (const item of candidates) {
      if (this.isComplete()) break;
      if (!isFitting(item)) continue;
      const identity = this.identify(item);
      if (identity.some((one) => one !== null && this.taken.has(one))) continue;
      for (const one of identity) this.taken.add(one);
      this.items.push(item);
    }
    return this;
  }
}
