import { StringHelper } from "@/core/helpers/StringHelper";

/** What is right so far and one letter more. The last letter is left to the learner. */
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
