type Rule = readonly [written: RegExp, here: string];

/** From the spelling of people to that of `numberToWords`, which knows no grammar. */
const RULES: Record<string, readonly Rule[]> = {
  es: [
    [/veinti/gi, "veinte y "],
    [/\by [uú]na?(?![a-zà-ÿ])/gi, "y uno"],
    [/ientas\b/gi, "ientos"],
  ],
  pt: [
    [/\bquatorze\b/gi, "catorze"],
    [/\bdeza(sseis|ssete|nove)\b/gi, "deze$1"],
    [/\bduas\b/gi, "dois"],
    [/\be uma\b/gi, "e um"],
    [/entas\b/gi, "entos"],
    [/(cento|entos|mil) e\b/gi, "$1"],
  ],
  fr: [
    [/\b(vingt|cent)s\b/gi, "$1"],
    [/\bet une\b/gi, "et un"],
    [/\b(cent|soixante) et\b/gi, "$1"],
  ],
  de: [
    [/einund/gi, "einsund"],
    [/\bein(hundert|tausend)/gi, "$1"],
    [/\bein(?= uhr)/gi, "eins"],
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
  ru: [[/две(?= )/gi, "два"]],
  zh: [
    [/[两兩]/g, "二"],
    [/一(?=[十百千])/g, ""],
    [/([百千万萬亿億])零/g, "$1"],
  ],
  ko: [[/일(?=만)/g, ""]],
};

/**
 * One spelling for each number, whoever has written it. What was said and what was expected both go
 * through here, so it does no harm that other words change, too.
 */
export const unifyNumbers = (text: string, language: string): string =>
  (RULES[language] ?? []).reduce((result, [written, here]) => result.replace(written, here), text);
