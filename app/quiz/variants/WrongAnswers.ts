import { QUIZ_CONSTANTS } from "@/core/shared/QUIZ_CONSTANTS";

const MOST = QUIZ_CONSTANTS.VARIANTS_COUNT - 1;

/** What an answer reads like and what it means; null where it isn't known. */
type Identity<Item> = (item: Item) => readonly (string | null)[];

/** Collects what is neither like the right answer nor like another wrong one, in any respect. */
export class WrongAnswers<Item> {
  readonly items: Item[] = [];
  private readonly taken: Set<string | null>;

  constructor(
    private readonly identify: Identity<Item>,
    right: Item,
  ) {
    this.taken = new Set(identify(right));
  }

  /** Whether a question about one of them finds its wrong answers among the others. */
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
