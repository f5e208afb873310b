import { StringHelper } from "@/core/helpers/StringHelper";

/**
 * Returns the typed text up to its first mistake, plus the next letter of the answer. `isLastHint`
 * is true shortly before the end, so that the learner has to find the rest.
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
