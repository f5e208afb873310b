import { NUMBER_WORDS, type NumberWords } from "./NUMBER_WORDS";

const MILLION = 1_000_000;

interface Rules extends NumberWords {
  /**
   * The words for a million and more. A string stands for all these numbers. A function gets the
   * number of millions.
   */
  million: string | ((count: string) => string);
  thousand: (count: number, words: string) => string;
  /**
   * Returns the words for the hundreds, or undefined to use the list `hundreds`. `rest` is the part
   * of the number below 100.
   */
  hundred?: (digit: number, rest: number) => string | undefined;
  /**
   * Returns the words for a number from 20 to 99. Not set if they are just the ten and the unit.
   */
  belowHundred?: (number: number) => string;
}

const { es, pt, fr, de, en, ru, it } = NUMBER_WORDS;

const joined = (...parts: readonly (string | undefined)[]) => parts.filter(Boolean).join(" ");
const ten = ({ tens }: NumberWords, number: number) => tens[Math.floor(number / 10) - 2];
const unit = ({ units }: NumberWords, number: number) =>
  number % 10 ? units[number % 10] : undefined;

/** Puts a word between the ten and the unit, as in "treinta y uno". */
const withUnion = (words: NumberWords, union: string) => (number: number) =>
  joined(ten(words, number), number % 10 ? union : "", unit(words, number));

/** In French, 71 is "sixty eleven", and 91 is "eighty eleven". */
function frenchBelowHundred(number: number): string {
  if (number >= 90) return joined("quatre-vingt", fr.units[number - 80]);
  if (number >= 70 && number < 80) return joined("soixante", fr.units[number - 60]);
  return joined(ten(fr, number), number % 10 === 1 && number < 70 ? "et" : "", unit(fr, number));
}

const RULES: Record<string, Rules> = {
  es: {
    ...es,
    million: "un millón",
    thousand: (count, words) => (count === 1 ? "mil" : `${words} mil`),
    hundred: (digit, rest) => (digit === 1 && rest > 0 ? "ciento" : undefined),
    belowHundred: withUnion(es, "y"),
  },
  pt: {
    ...pt,
    million: "um milhão",
    thousand: (count, words) => (count === 1 ? "mil" : `${words} mil`),
    hundred: (digit, rest) => (digit === 1 && rest > 0 ? "cento" : undefined),
    belowHundred: withUnion(pt, "e"),
  },
  fr: {
    ...fr,
    million: "un million",
    thousand: (count, words) => (count === 1 ? "mille" : `${words} mille`),
    hundred: (digit, rest) =>
      joined(digit > 1 ? fr.units[digit] : "", "cent", rest > 0 ? "et" : ""),
    belowHundred: frenchBelowHundred,
  },
  de: {
    ...de,
    million: "eine Million",
    thousand: (count, words) => (count === 1 ? "tausend" : `${words}tausend`),
    belowHundred: (number) => {
      const one = unit(de, number);
      return `${one ? `${one}und` : ""}${ten(de, number)}`;
    },
  },
  en: {
    ...en,
    million: "one million",
    thousand: (_count, words) => `${words} thousand`,
    hundred: (digit) => `${en.units[digit]} hundred`,
  },
  ru: {
    ...ru,
    million: "один миллион",
    thousand: (count, words) => {
      if (count === 1) return "тысяча";
      return `${words} ${count >= 2 && count <= 4 ? "тысячи" : "тысяч"}`;
    },
  },
  it: {
    ...it,
    million: (count) => `${count} milioni`,
    thousand: (_count, words) => `${words} mila`,
  },
};

function belowThousand(rules: Rules, number: number): string {
  const digit = Math.floor(number / 100);
  const rest = number % 100;
  const hundreds = digit > 0 ? (rules.hundred?.(digit, rest) ?? rules.hundreds[digit - 1]) : "";
  if (rest === 0) return hundreds ?? "";
  if (rest < 20) return joined(hundreds, rules.units[rest]);
  const below = rules.belowHundred?.(rest) ?? joined(ten(rules, rest), unit(rules, rest));
  return joined(hundreds, below);
}

function words(rules: Rules, number: number): string {
  if (number === 0) return rules.units[0] ?? "";
  const { million } = rules;
  if (number >= MILLION) {
    if (typeof million === "string") return million;
    const rest = number % MILLION;
    const millions = million(words(rules, Math.floor(number / MILLION)));
    return joined(millions, rest > 0 ? words(rules, rest) : "");
  }
  const count = Math.floor(number / 1000);
  const thousands = count > 0 ? rules.thousand(count, belowThousand(rules, count)) : "";
  return joined(thousands, belowThousand(rules, number % 1000));
}

/** Returns a function that writes numbers as words. Undefined for languages with characters. */
export function inLetters(language: string): ((number: number) => string) | undefined {
  const rules = RULES[language];
  return rules && ((number) => words(rules, number));
}
