/**
 * The digits of the encoded numbers in `characterRanges.generated.ts`. A digit from the first half
 * of this list ends a number, and one from the second half continues it.
 */
export const DIGITS = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+-";
const HALF = DIGITS.length / 2;

/** Decodes a table into a character class for a regular expression, without the brackets. */
export function characterClass(packed: string): string {
  const numbers: number[] = [];
  let value = 0;
  for (const character of packed) {
    const digit = DIGITS.indexOf(character);
    value = value * HALF + (digit % HALF);
    if (digit >= HALF) continue;
    numbers.push(value);
    value = 0;
  }
  let position = 0;
  return numbers
    .map((distance, index) => {
      position += distance;
      const character = `\\u{${position.toString(16)}}`;
      const isEnd = index % 2 === 1;
      if (isEnd) position++;
      return isEnd ? `-${character}` : character;
    })
    .join("");
}
