import { inCharacters } from "./inCharacters";
import { inLetters } from "./inLetters";

/**
 * Returns the words for a whole number. They may be grammatically wrong: spoken and expected texts
 * are both converted, so it's enough that the same number always gets the same words.
 */
export function numberToWords(number: number, language: string): string {
  const words = inLetters(language) ?? inCharacters(language);
  return words && Number.isFinite(number) ? words(number) : String(number);
}
