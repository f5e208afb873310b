type Rule = readonly [written: RegExp, here: string];

/** What Koreans count with short words, which are also in many others: hours, people, cups. */
const COUNTED = "(?= ?[시개명분살번잔마병권장대달])";

/** With these words Koreans count things: "세 시" is "3시" for a recognizer. */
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

/** From the spelling of people to that of `numberToWords`, which knows no grammar. */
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
    [/\bein(hundert|tausend)/gi, "$1"],
  ],
  en: [
    [/\ba (hundred|thousand)\b/gi, "one $1"],
    [/\b(hundred|thousand) and\b/gi, "$1"],
  ],
  it: [
    [/vent(?=un|otto|['’])/gi, "venti"],
    [/(trent|quarant|cinquant|sessant|settant|ottant|novant)(?=un|otto|['’])/gi, "$1a"],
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
 * Digits stand for "una" as for "uno", and "2h30" for "deux heures et demie". Without digits these
 * are different words, and only one of them is right.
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

/** The words for what recognizers write as "20 €", "$20" and "20 %". */
const SIGNS: Record<string, readonly [euro: string, dollar: string, percent: string]> = {
  es: ["euros", "dólares", "por ciento"],
  pt: ["euros", "dólares", "por cento"],
  fr: ["euros", "dollars", "pour cent"],
  de: ["Euro", "Dollar", "Prozent"],
  en: ["euros", "dollars", "percent"],
  it: ["euro", "dollari", "per cento"],
  ru: ["евро", "долларов", "процентов"],
  zh: ["欧元", "美元", "百分之"],
  ja: ["ユーロ", "ドル", "パーセント"],
  ko: ["유로", "달러", "퍼센트"],
};

const apply = (rules: readonly Rule[] = [], text: string): string =>
  rules.reduce((result, [written, here]) => result.replace(written, here), text);

/**
 * One spelling for each number, whoever has written it. What was said and what was expected both go
 * through here, so it does no harm that other words change, too. `isWithDigits`: one of them has some.
 */
export function unifyNumbers(text: string, language: string, isWithDigits: boolean): string {
  const words = text.replace(
    /[€$%]/g,
    (sign) => ` ${SIGNS[language]?.["€$%".indexOf(sign)] ?? sign} `,
  );
  const numbers = apply(SPELLINGS[language], words);
  return isWithDigits ? apply(BEHIND_DIGITS[language], numbers) : numbers;
}
