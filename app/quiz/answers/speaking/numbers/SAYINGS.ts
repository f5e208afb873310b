import type { Rule } from "./rules";

/** How a language says prices, dates and years. The strings are parts of regular expressions. */
export interface Sayings {
  /** The words for each currency sign. The most usual word comes first. */
  currencies: Readonly<Record<string, string>>;
  percent: string;
  cents: string;
  /** Joins dollars and cents, as in "two dollars and fifty cents". */
  and?: string;
  /**
   * Replaces the currency in short prices, such as "dos con cincuenta". Not set if the language has
   * no short prices.
   */
  short?: string;
  /** The words for an amount of 1, as in "a dollar". */
  one?: string;
  days?: Days;
  /** Ways to say a year other than as a plain number: "19 hundred 5" and "19 oh 5" for 1905. */
  years?: readonly Rule[];
  /**
   * Rules that turn a number word into a pattern for all its grammatical forms, because "1" can
   * stand for any of them.
   */
  counts?: readonly Rule[];
}

interface Days {
  /** Matches what follows the number, as in "3rd". */
  mark: string;
  months: string;
  /** Rules that turn "three" into "third". */
  ordinals: readonly Rule[];
}

/** Matches the years from 1100 to 1999. */
const HUNDREDS = /^(1[1-9])(?:00|(\d\d))$/;

export const SAYINGS: Readonly<Record<string, Sayings>> = {
  es: {
    currencies: { "€": "euros|euro", $: "dólares|dólar" },
    percent: "por ciento",
    cents: "céntimos?|centavos?",
    and: "con|y",
    short: "con",
    days: {
      mark: "(?<=\\b1)\\.?[º°]",
      months:
        "enero|febrero|marzo|abril|mayo|junio|julio|agosto|septiembre|octubre|noviembre|diciembre",
      ordinals: [[/^uno$/, "(?:uno|primero)"]],
    },
  },
  pt: {
    currencies: { R$: "reais|real", "€": "euros|euro", $: "dólares|dólar" },
    percent: "por cento",
    cents: "centavos?|cêntimos?",
    and: "e",
    short: "e",
    days: {
      mark: "(?<=\\b1)\\.?[º°]",
      months:
        "janeiro|fevereiro|março|abril|maio|junho|julho|agosto|setembro|outubro|novembro|dezembro",
      ordinals: [[/^um$/, "(?:um|primeiro)"]],
    },
  },
  fr: {
    currencies: { "€": "euros|euro", $: "dollars|dollar" },
    percent: "pour cent",
    cents: "centimes?|cents?",
    and: "et",
    days: {
      mark: "er\\b",
      months:
        "janvier|février|mars|avril|mai|juin|juillet|août|septembre|octobre|novembre|décembre",
      ordinals: [[/^un$/, "premier"]],
    },
    years: [[HUNDREDS, "$1 cent $2"]],
  },
  de: {
    currencies: { "€": "Euro", $: "Dollar" },
    percent: "Prozent",
    cents: "Cents?",
    and: "und",
    short: "",
    days: {
      mark: "\\.(?= )",
      months: "Januar|Februar|März|April|Mai|Juni|Juli|August|September|Oktober|November|Dezember",
      ordinals: [
        [/eins$/, "ers"],
        [/drei$/, "drit"],
        [/sieben$/, "sieb(?:en)?"],
        [/acht$/, "ach"],
        [/g$/, "gs"],
        [/$/, "te[nrsm]?"],
      ],
    },
    years: [[HUNDREDS, "$1 hundert $2"]],
  },
  en: {
    currencies: {
      "€": "euros|euro",
      $: "dollars|dollar",
      "£": "pounds|pound",
      "¢": "cents|cent",
    },
    percent: "percent",
    cents: "cents?|pence",
    and: "and",
    short: "",
    one: "one|a",
    days: {
      mark: "(?:st|nd|rd|th)\\b",
      months:
        "January|February|March|April|May|June|July|August|September|October|November|December",
      ordinals: [
        [/one$/, "first"],
        [/two$/, "second"],
        [/three$/, "third"],
        [/ve$/, "fth"],
        [/eight$/, "eighth"],
        [/nine$/, "ninth"],
        [/y$/, "ieth"],
        [/([nrx])$/, "$1th"],
      ],
    },
    years: [
      [HUNDREDS, "$1 hundred $2"],
      [/^(1\d|20)([1-9]\d)$/, "$1 $2"],
      [/^(1\d|20)0([1-9])$/, "$1 oh $2"],
      [/^(1\d|20)0([1-9])$/, "$1 o $2"],
    ],
  },
  it: {
    currencies: { "€": "euro", $: "dollari|dollaro" },
    percent: "per cento",
    cents: "centesim[io]",
    and: "e",
    short: "e",
    days: {
      mark: "(?<=\\b1)[º°]",
      months:
        "gennaio|febbraio|marzo|aprile|maggio|giugno|luglio|agosto|settembre|ottobre|novembre|dicembre",
      ordinals: [[/^uno$/, "primo"]],
    },
  },
  ru: {
    currencies: {
      "€": "евро",
      $: "долларов|доллара|доллар",
      "(?:₽|руб(?![а-я])\\.?)": "рублей|рубля|рубль",
    },
    percent: "процентов",
    cents: "копе(?:ек|йки|йка)|цент(?:ов|а)?",
    days: {
      mark: "-?(?:го|е)",
      months: "января|февраля|марта|апреля|мая|июня|июля|августа|сентября|октября|ноября|декабря",
      ordinals: [
        [/один$/, "перв"],
        [/два$/, "втор"],
        [/три$/, "трет"],
        [/четыре$/, "четверт"],
        [/восемь$/, "восьм"],
        [/семь$/, "седьм"],
        [/ь?$/, "(?:[оь]е|ого|ьего)"],
      ],
    },
    counts: [
      [/один$/, "(?:один|одн(?:а|о|у|ой|ого|ому|им|ом))"],
      [/два$/, "дв(?:а|е|ух|ум|умя)"],
      [/три$/, "тр(?:и|ех|ем|емя)"],
      [/четыре$/, "четыр(?:е|ех|ем|ьмя)"],
      [/ь$/, "(?:ь|и|ью)"],
    ],
  },
  zh: {
    currencies: { "€": "欧元", $: "美元", "¥": "元|块钱?" },
    percent: "百分之",
    cents: "美?分",
  },
  ja: {
    currencies: { "€": "ユーロ", $: "ドル", "¥": "円" },
    percent: "パーセント",
    cents: "セント",
  },
  ko: {
    currencies: { "€": "유로", $: "달러", "₩": "원" },
    percent: "퍼센트",
    cents: "센트",
    days: {
      mark: "(?=월)",
      months: "월",
      ordinals: [
        [/^육$/, "유"],
        [/^십$/, "시"],
      ],
    },
  },
};
