/*
 * Helpers for lists; the random ones share `randomBelow`, so a fake random source controls them
 * all.
 */
import { random } from "@/platform/random";

const randomBelow = (count: number) => Math.floor(random.next() * count);

/** None of these methods changes the given list. */
export class ArrayHelper {
  /** Adds elements that aren't in the list yet, until it has `maximum` elements. */
  static addUnique<Element>(
    list: readonly Element[],
    extra: readonly Element[],
    maximum: number,
  ): Element[] {
    // The set also drops duplicates within `list`, but a list that is already too long isn't
    // shortened. [1, 1, 2] with [2, 3, 4] and a maximum of 3 gives [1, 2, 3].
    const result = new Set(list);
    for (const element of extra) {
      if (result.size >= maximum) break;
      result.add(element);
    }
    return [...result];
  }

  static splitArrayToChunks<Element>(list: readonly Element[], size: number): Element[][] {
    // Five elements in chunks of 2 give 2, 2 and 1.
    return Array.from({ length: Math.ceil(list.length / size) }, (_chunk, index) =>
      list.slice(index * size, (index + 1) * size),
    );
  }

  static getRandomElement<Element>(list: readonly Element[]): Element | undefined {
    // An empty list gives undefined.
    return list[randomBelow(list.length)];
  }

  static shuffleArray<Element>(list: readonly Element[]): Element[] {
    const result = [...list];
    for (let last = result.length - 1; last > 0; last--) {
      // The `+ 1` lets an element stay in its place, which a fair shuffle needs.
      const other = randomBelow(last + 1);
      [result[last], result[other]] = [result[other] as Element, result[last] as Element];
    }
    return result;
  }

  static randomElements<Element>(list: readonly Element[], count: number): Element[] {
    // A negative count would make `slice` count from the end.
    return ArrayHelper.shuffleArray(list).slice(0, Math.max(count, 0));
  }
}
