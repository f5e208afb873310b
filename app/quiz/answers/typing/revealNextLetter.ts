import { StringHelper } from "@/core/helpers/StringHelper";

/**
 * Returns the right beginning of the typed text with one more letter. After the last hint, the
 * learner has to find the last letter alone.
 */
export function revealNextLetter(
  typed: string,
  answer: string,
): { text: string; isLastHint: boolean } {
  const expected = StringHelper.replaceEllipsis(answer);
  let right = 0;
  while (right < typed.length && typed[right] === expected[right]) right += 1;
  return {
    text: expected.slice(0, right + 1),
    isLastHint: typed.length >= expected.length - 2,
  };
}
