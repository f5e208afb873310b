import { applyRules, type Rule } from "./rules";
import { SAYINGS } from "./SAYINGS";

/**
 * Matches the beginning of what is counted in Korean, such as hours, people or cups. Numbers such
 * as "한" are only replaced before it, because many other words contain the same syllable.
 */
const COUNTED = "(?= ?[시개명분살번잔마병권장대달])";

/**
 * Maps the numbers that Koreans use for counting to those that `numberToWords` returns. Recognizers
 * write "세 시" as "3시".
 */
const KOREAN_COUNTS = {
  하나: "일",
  둘: "이",
  셋: "삼",
  넷: "사",
  다섯: "오",
  여섯: "육",
  일곱: "칠",
  여덟: "팔",
  아홉: "구",
  열: "십",
  "스물|스무": "이십",
  서른: "삼십",
  마흔: "사십",
  쉰: "오십",
  예순: "육십",
  일흔: "칠십",
  여든: "팔십",
  아흔: "구십",
  [`한${COUNTED}`]: "일",
  [`두${COUNTED}`]: "이",
  [`세${COUNTED}`]: "삼",
  [`네${COUNTED}`]: "사",
};

/**
 * Rules that turn the correct spelling of numbers into that of `numberToWords`, which ignores
 * grammar.
 */
const SPELLINGS: Record<string, readonly Rule[]> = {
  es: [[/veinti/gi, "veinte y "]],
  pt: [
    [/\bquatorze\b/gi, "catorze"],
    [/\bdeza(sseis|ssete|nove)\b/gi, "deze$1"],
    [/(cento|ent[oa]s|mil) e\b/gi, "$1"],
  ],
  fr: [
    [/\b(vingt|cent)s\b/gi, "$1"],
    [/\b(cent|soixante) et\b/gi, "$1"],
  ],
  de: [
    [/einund/gi, "einsund"],
    [/dreissig/gi, "dreißig"],
    [/\bein(hundert|tausend)/gi, "$1"],
  ],
  en: [
    [/\ba (hundred|thousand)\b/gi, "one $1"],
    [/\b(hundred|thousand) and\b/gi, "$1"],
  ],
  it: [
    [/vent(?=un|ott|['’])/gi, "venti"],
    [/(trent|quarant|cinquant|sessant|settant|ottant|novant)(?=un|ott|['’])/gi, "$1a"],
    [/\bmille/gi, "uno mila "],
  ],
  zh: [
    [/[两兩](?=[百千万萬亿億])/g, "二"],
    [/一(?=[十百千])/g, ""],
    [/([百千万萬亿億])零/g, "$1"],
  ],
  ko: [[/일(?=만)/g, ""]],
};

/**
 * Rules for when one of the texts contains digits: "1" can stand for "uno" or "una", and "2h30" for
 * "deux heures et demie". Without digits, these are different words, and only one is right.
 */
const BEHIND_DIGITS: Record<string, readonly Rule[]> = {
  es: [
    [/(^|[^a-zà-ÿ])[uú]na?(?![a-zà-ÿ])/gi, "$1uno"],
    [/ientas\b/gi, "ientos"],
  ],
  pt: [
    [/\bduas\b/gi, "dois"],
    [/\buma\b/gi, "um"],
    [/entas\b/gi, "entos"],
    [/\bmeia\b/gi, "trinta"],
  ],
  fr: [
    [/\bune\b/gi, "un"],
    [/\bet demie\b/gi, "trente"],
    [/\bet quart\b/gi, "quinze"],
  ],
  de: [[/\beine?[mnrs]?\b/gi, "eins"]],
  it: [[/\buna?\b/gi, "uno"]],
  ru: [
    [/две(?= )/gi, "два"],
    [/одн[ао](?![а-яё])/gi, "один"],
  ],
  zh: [[/[两兩]/g, "二"]],
  ko: Object.entries(KOREAN_COUNTS).map(([own, here]) => [new RegExp(own, "g"), here]),
};

function wordFor(sign: string, language: string): string | undefined {
  const { percent, currencies } = SAYINGS[language] ?? {};
  return (sign === "%" ? percent : currencies?.[sign])?.split("|")[0];
}

/**
 * Gives each number the same spelling everywhere. Other words may change, too, which does no harm
 * because spoken and expected texts are both converted. `isWithDigits` is true if one of the texts
 * contains digits.
 */
export function unifyNumbers(text: string, language: string, isWithDigits: boolean): string {
  const words = text.replace(/[€$%]/g, (sign) => ` ${wordFor(sign, language) ?? sign} `);
  const numbers = applyRules(SPELLINGS[language] ?? [], words);
  return isWithDigits ? applyRules(BEHIND_DIGITS[language] ?? [], numbers) : numbers;
}
