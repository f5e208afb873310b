import type { Rule } from "./rules";

/**
 * The ways to read out numbers such as 2:15. The keys match the end of the digits: "15" is used for
 * 2:15 and 9:15, and "" for all times. In the values, single capital letters stand for numbers.
 */
export type Readings = Readonly<Record<string, string>>;

/**
 * How a language says prices, times, dates and other numbers. The strings are parts of regular
 * expressions. Spaces and accents in them are ignored.
 */
export interface Sayings {
  /** The words for each currency sign. The most usual word comes first. */
  currencies: Readonly<Record<string, string>>;
  /** The words for "%". The most usual word comes first. */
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
  /** N is the number before the decimal point, D the digits after it. */
  decimals: Readings;
  /**
   * H is the hour and M the minutes, as in "ten past two". N is the next hour and L the minutes left
   * until then, as in "ten to three". O is the next hour as an ordinal number.
   */
  times: Readings;
  /**
   * "First", "second" and so on, without their endings. Only needed for words that the rules in
   * `endings` can't form.
   */
  ordinals?: readonly string[];
  /**
   * Rules that turn "three" into "third". The keys match what follows the digits, as in "3rd". Letters
   * in a capturing group are also the last letters of the word.
   */
  endings?: Readonly<Record<string, readonly Rule[]>>;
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
  months: string;
  /** Rules that turn the number of a day into what is said, as in "May third" for "May 3". */
  ordinals: readonly Rule[];
}

const list = (words: string) => words.split(" ");

/** Matches the years from 1100 to 1999. */
const HUNDREDS = /^(1[1-9])(?:00|(\d\d))$/;

const ENGLISH_ORDINALS: readonly Rule[] = [
  [/([dnrx])$/, "$1th"],
  [/one$/, "first"],
  [/two$/, "second"],
  [/three$/, "third"],
  [/ve$/, "fth"],
  [/eight$/, "eighth"],
  [/nine$/, "ninth"],
  [/y$/, "ieth"],
];

const GERMAN_ORDINALS: readonly Rule[] = [
  [/eins$/, "ers"],
  [/drei$/, "drit"],
  [/sieben$/, "sieb(?:en)?"],
  [/acht$/, "ach"],
  [/g$/, "gs"],
  [/$/, "te[nrsm]?"],
];

/** Italian ordinal numbers from 11 on, without their endings. */
const ITALIAN_ORDINALS: readonly Rule[] = [
  [/(?<=tre|sei)$/, "esim"],
  [/[aeiou]$/, "esim"],
];

/** Russian ordinal numbers without their endings. */
const RUSSIAN_ORDINALS: readonly Rule[] = [
  [/один$/, "перв"],
  [/два$/, "втор"],
  [/три$/, "трет"],
  [/четыре$/, "четверт"],
  [/восемь$/, "восьм"],
  [/семь$/, "седьм"],
  [/сорок$/, "сороков"],
  [/восемьдесят$/, "восьмидесят"],
  [/ьдесят$/, "идесят"],
  [/девяносто$/, "девяност"],
  [/ь$/, ""],
];

export const SAYINGS: Readonly<Record<string, Sayings>> = {
  es: {
    currencies: { "€": "euros|euro", $: "dólares|dólar" },
    percent: "por ciento",
    cents: "céntimos?|centavos?",
    and: "con|y",
    short: "con",
    decimals: { "": "N (?:coma|punto) D" },
    times: {
      "": "N menos L|L para las? N",
      // "Veinte y cinco" is 25, not 20:05.
      "(?<!20:0).": "H y M (?:minutos?)?",
      "[1-5].": "H M",
      15: "H y cuarto",
      30: "H y media",
      45: "N menos cuarto|(?:uno)? cuarto para las? N",
    },
    ordinals: list(
      "primer segund tercer cuart quint sext séptim octav noven décim undécim duodécim decimotercer decimocuart decimoquint decimosext decimoséptim decimoctav decimonoven vigésim",
    ),
    endings: { "[º°]": [[/$/, "o"]], ª: [[/$/, "a"]], "(?<=\\b[13])er\\b": [] },
    days: {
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
    decimals: { "": "N (?:vírgula|ponto) D" },
    times: {
      "": "H horas? e M (?:minutos?)?|N menos L|L para as? N",
      // "Vinte e cinco" is 25, not 20:05.
      "(?<!20:0).": "H e M (?:minutos?)?",
      "[1-5].": "H M",
      "00": "H horas?",
      15: "H e um quarto",
      45: "N menos um quarto",
    },
    ordinals: list(
      "primeir segund terceir quart quint sext sétim oitav non décim décim[oa]primeir décim[oa]segund décim[oa]terceir décim[oa]quart décim[oa]quint décim[oa]sext décim[oa]sétim décim[oa]oitav décim[oa]non vigésim",
    ),
    endings: { "[º°]": [[/$/, "o"]], ª: [[/$/, "a"]] },
    days: {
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
    decimals: { "": "N virgule D" },
    times: {
      "": "H heures? M (?:minutes?)?|N heures? moins L",
      "00": "H heures?",
      45: "N heures? moins le quart",
    },
    endings: {
      "(er|r?e)\\b": [
        [/^un$/, "prem"],
        [/cinq$/, "cinqu"],
        [/f$/, "v"],
        [/e$/, ""],
        [/$/, "i(?:em?)?"],
      ],
    },
    days: {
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
    decimals: { "": "N Komma D", "\\D5": "N einhalb", "\\b1\\D5": "eineinhalb|anderthalb" },
    times: {
      "": "H Uhr M|M (?:Minuten?)? nach H|L (?:Minuten?)? vor N",
      // "Dreizehn" is 13, not 3:10.
      "1[1-9]|[2-5].": "H M",
      "00": "H Uhr",
      15: "viertel (?:nach H|N)",
      20: "zehn vor halb N",
      25: "fünf vor halb N",
      30: "halb N",
      35: "fünf nach halb N",
      40: "zehn nach halb N",
      45: "(?:viertel vor|dreiviertel) N",
    },
    endings: { "\\.(?= )": GERMAN_ORDINALS, "er\\b": [[/$/, "er"]] },
    days: {
      months: "Januar|Februar|März|April|Mai|Juni|Juli|August|September|Oktober|November|Dezember",
      ordinals: GERMAN_ORDINALS,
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
    decimals: { "": "N point D", "\\D5": "N and a half" },
    times: {
      "": "M (?:minutes?)? (?:past|after) H|L (?:minutes?)? (?:to|till) N",
      "[1-5].": "H M",
      "00": "H oclock",
      "0[1-9]": "H oh? M",
      15: "a? quarter (?:past|after) H",
      30: "half (?:past)? H",
      45: "a? quarter (?:to|till) N",
    },
    endings: {
      "(?:st|nd|rd|th)\\b": ENGLISH_ORDINALS,
      "(?<=0)['’]?s\\b": [
        [/y$/, "ie"],
        [/$/, "s"],
      ],
    },
    days: {
      months:
        "January|February|March|April|May|June|July|August|September|October|November|December",
      ordinals: ENGLISH_ORDINALS,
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
    decimals: { "": "N (?:virgola|punto) D" },
    times: {
      "": "H e M (?:minuti?)?|N meno L",
      "[1-5].": "H M",
      15: "H e uno quarto",
      30: "H e mezz[ao]",
      45: "H e tre quarti|N meno uno quarto",
    },
    ordinals: list("prim second terz quart quint sest settim ottav non decim"),
    endings: {
      "[º°]": [...ITALIAN_ORDINALS, [/$/, "o"]],
      ª: [...ITALIAN_ORDINALS, [/$/, "a"]],
    },
    days: {
      months:
        "gennaio|febbraio|marzo|aprile|maggio|giugno|luglio|agosto|settembre|ottobre|novembre|dicembre",
      ordinals: [[/^uno$/, "primo"]],
    },
    counts: [[/uno$/, "uno?"]],
  },
  ru: {
    currencies: {
      "€": "евро",
      $: "долларов|доллара|доллар",
      "(?:₽|руб(?![а-я])\\.?)": "рублей|рубля|рубль",
    },
    percent: "процентов|процента|процент",
    cents: "копе(?:ек|йки|йка)|цент(?:ов|а)?",
    decimals: {
      "": "N (?:и|запятая) D",
      "\\D\\d": "N цел(?:ая|ых|ые) и? D десят(?:ая|ых)",
      "\\D\\d\\d": "N цел(?:ая|ых|ые) и? D сот(?:ая|ых)",
      "\\D5": "N с половиной",
      "\\b1\\D5": "полтор[аы]",
    },
    times: {
      "": "H (?:час(?:а|ов)?)? M минут[аы]?|M минут[аы]? O|без L (?:минут)? N",
      "[1-5].": "H (?:час(?:а|ов)?)? M",
      "00": "H час(?:а|ов)?",
      "\\b(?:12|0):..": "без L (?:минут)? час",
      15: "четверть O",
      30: "пол(?:овин[аеуы])? O",
      45: "без четверти N",
      "\\b(?:12|0):45": "без четверти час",
    },
    endings: {
      "-?(го|му|[йяеюмх])(?![а-яё])": [...RUSSIAN_ORDINALS, [/$/, "(?:ь?[аеиоуы]|ь(?=[яею]))"]],
    },
    days: {
      months: "января|февраля|марта|апреля|мая|июня|июля|августа|сентября|октября|ноября|декабря",
      ordinals: [...RUSSIAN_ORDINALS, [/$/, "(?:[оь]е|ого|ьего)"]],
    },
    counts: [
      [/один$/, "(?:один|одн(?:а|о|у|ой|ого|ому|им|ом))"],
      [/два$/, "дв(?:а|е|ух|ум|умя)"],
      [/три$/, "тр(?:и|ех|ем|емя)"],
      [/четыре$/, "четыр(?:е|ех|ем|ьмя)"],
      [/^двадцать(?=.)/, "двадцат[ьи]"],
      [/ь$/, "(?:ь|и|ью)"],
    ],
  },
  zh: {
    currencies: { "€": "欧元", $: "美元", "¥": "元|块钱?" },
    percent: "百分之",
    cents: "美?分",
    // "三点十四" is a time.
    decimals: { "": "N点(?!.?十)D" },
    times: {
      "": "H点零?M分|差L分N点|N点差L分",
      "[1-5].": "H点M",
      "0[1-9]": "H点零M",
      "00": "H点",
      15: "H点一刻",
      30: "H点半",
      45: "H点三刻|差一刻N点|N点差一刻",
    },
  },
  ja: {
    currencies: { "€": "ユーロ", $: "ドル", "¥": "円" },
    percent: "パーセント",
    cents: "セント",
    decimals: { "": "N点D" },
    times: { "": "H時M分|N時L分前", "00": "H時", 30: "H時半" },
  },
  ko: {
    currencies: { "€": "유로", $: "달러", "₩": "원" },
    percent: "퍼센트|프로",
    cents: "센트",
    decimals: { "": "N점D" },
    times: { "": "H시M분|N시L분전", "00": "H시", 30: "H시반" },
    endings: {
      "(?= ?번째)": [[/^일$/, "첫"]],
      "(?=월)": [
        [/^육$/, "유"],
        [/^십$/, "시"],
      ],
    },
  },
};
