import { inCharacters } from "./inCharacters";
import { inLetters } from "./inLetters";

/**
 * The words for a whole number in a language to learn, as its code names it. They are simpler than
 * the grammar: what was said and what was expected both go through here, so they only have to be the
 * same for the same number.
 */
export function numberToWords(number: number, language: string): string {
  const words = inLetters(language) ?? inCharacters(language);
  return words && Number.isFinite(number) ? words(number) : String(number);
}
