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
const RULES: Record<string, readonly Rule[]> = {
  es: [
    [/veinti/gi, "veinte y "],
    [/(^|[^a-zà-ÿ])[uú]na?(?![a-zà-ÿ])/gi, "$1uno"],
    [/ientas\b/gi, "ientos"],
  ],
  pt: [
    [/\bquatorze\b/gi, "catorze"],
    [/\bdeza(sseis|ssete|nove)\b/gi, "deze$1"],
    [/\bduas\b/gi, "dois"],
    [/\buma\b/gi, "um"],
    [/entas\b/gi, "entos"],
    [/(cento|entos|mil) e\b/gi, "$1"],
  ],
  fr: [
    [/\b(vingt|cent)s\b/gi, "$1"],
    [/\bune\b/gi, "un"],
    [/\b(cent|soixante) et\b/gi, "$1"],
  ],
  de: [
    [/einund/gi, "einsund"],
    [/\bein(hundert|tausend)/gi, "$1"],
    [/\beine?[mnrs]?\b/gi, "eins"],
  ],
  en: [
    [/\ba (hundred|thousand)\b/gi, "one $1"],
    [/\b(hundred|thousand) and\b/gi, "$1"],
  ],
  it: [
    [/vent(?=un|otto|['’])/gi, "venti"],
    [/(trent|quarant|cinquant|sessant|settant|ottant|novant)(?=un|otto|['’])/gi, "$1a"],
    [/\bmille/gi, "uno mila "],
    [/\buna?\b/gi, "uno"],
  ],
  ru: [
    [/две(?= )/gi, "два"],
    [/одн[ао](?![а-яё])/gi, "один"],
  ],
  zh: [
    [/[两兩]/g, "二"],
    [/一(?=[十百千])/g, ""],
    [/([百千万萬亿億])零/g, "$1"],
  ],
  ko: [
    ...Object.entries(KOREAN_COUNTS).map(([own, here]) => [new RegExp(own, "g"), here] as const),
    [/일(?=만)/g, ""],
  ],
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

/**
 * One spelling for each number, whoever has written it. What was said and what was expected both go
 * through here, so it does no harm that other words change, too.
 */
export function unifyNumbers(text: string, language: string): string {
  const words = text.replace(
    /[€$%]/g,
    (sign) => ` ${SIGNS[language]?.["€$%".indexOf(sign)] ?? sign} `,
  );
  return (RULES[language] ?? []).reduce(
    (result, [written, here]) => result.replace(written, here),
    words,
  );
}
