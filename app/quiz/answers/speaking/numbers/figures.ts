import { StringHelper } from "@/core/helpers/StringHelper";
import { applyRules } from "./rules";
import { type Readings, SAYINGS, type Sayings } from "./SAYINGS";

interface Context {
  /** Makes a text comparable: without capitals and spaces, and with numbers as words. */
  format: (text: string) => string;
  /** Whether "$2.50" may stand for "two fifty". */
  isCurrencyOptional: boolean;
}

interface Figure {
  /** Matches what a recognizer writes, such as "$2.50". */
  written: RegExp;
  /** Returns a pattern for all ways to say what was written. */
  say: (context: Context, ...groups: string[]) => string;
}

const THOUSANDS = /\b\d{1,3}([.,\s]\d{3})+\b/g;
const HOURS = /\b(\d{1,2})\s?h\s?(?=\d\d\b)/gi;
const DIVIDED = /\d+[.,:]\d+/g;
const AMOUNT = "(?<!\\d[.,])\\b(\\d+)";
const CENTS = "[.,'](\\d\\d)(?!\\d)";
const DAY = "\\b(\\d{1,2})\\b";
const TIME = "\\b(\\d{1,2}):(\\d\\d)(?![:\\d])(?: Uhr)?";
const DECIMAL = "(?<![\\d.,])(\\d+)[.,](\\d+)(?![.,]?\\d)";
const WORD_END = "(?![^\\s.,!?])";

/**
 * Whether a price can be said without its currency, as in "two fifty". "Twenty five" and "a hundred
 * fifty" are numbers, not prices. So is "three ten" in German, where it means thirteen.
 */
function isSaidShortly(amount: string, cents: string): boolean {
  const end = Number(amount) % 100;
  return end > 0 && Number(cents) >= (end < 20 ? 11 : 10);
}

const figuresFor = (sources: readonly string[], say: Figure["say"]): Figure[] =>
  sources.map((source) => ({ written: new RegExp(source, "i"), say }));

function pricesOf({ currencies, cents, and = "", short, one }: Sayings): Figure[] {
  return Object.entries(currencies).flatMap(([name, words]) => {
    const sign = name.replace("$", "\\$");
    const sources = [
      `${sign}\\s?${AMOUNT}(?:${CENTS})?`,
      `${AMOUNT}(?:${CENTS})?\\s?${sign}`,
      `${AMOUNT}${CENTS}\\s?(?:${words})`,
    ];
    return figuresFor(sources, ({ format, isCurrencyOptional }, amount = "", rest = "0") => {
      const whole = one && Number(amount) === 1 ? `(?:${one})` : format(amount);
      if (Number(rest) === 0) return `${whole}(?:${words})`;
      if (Number(amount) === 0) return `${format(rest)}(?:${cents})`;
      const isShort = isCurrencyOptional && short !== undefined && isSaidShortly(amount, rest);
      const joint = `(?:${words})(?:${and})?${isShort ? `|(?:${short})?` : ""}`;
      return `${whole}(?:${joint})${format(rest)}(?:${cents})?`;
    });
  });
}

/** Returns a pattern for all ways to read out `figure`. `numbers` replace the capital letters. */
function read(readings: Readings, figure: string, numbers: Record<string, string>): string {
  const ways = Object.entries(readings)
    .filter(([end]) => new RegExp(`(?:${end})$`).test(figure))
    .map(([, way]) => way.replace(/\b[A-Z]\b/g, (name) => numbers[name] ?? name));
  return ways.join("|");
}

const timesOf = ({ times, counts = [], days }: Sayings): Figure[] =>
  figuresFor([TIME], ({ format }, hour = "", minutes = "") => {
    const say = (number: number) => applyRules(counts, format(String(number)));
    const next = Number(hour) === 12 ? 1 : Number(hour) + 1;
    return read(times, `${hour}:${minutes}`, {
      H: say(Number(hour)),
      M: say(Number(minutes)),
      N: say(next),
      L: say(60 - Number(minutes)),
      O: applyRules(days?.ordinals ?? [], format(String(next))),
    });
  });

const decimalsOf = ({ decimals, counts = [] }: Sayings): Figure[] =>
  figuresFor([DECIMAL], ({ format }, whole = "", digits = "") => {
    const say = (number: string) => applyRules(counts, format(number));
    // "3.14" is said as "one four" or "fourteen", but "3.05" never as "five".
    const oneByOne = [...digits].map(say).join("");
    const D = /^[1-9]\d/.test(digits) ? `(?:${oneByOne}|${say(digits)})` : oneByOne;
    return read(decimals, `${whole}.${digits}`, { N: say(whole), D });
  });

const endingsOf = ({ endings = {}, ordinals, years = [] }: Sayings): Figure[] =>
  Object.entries(endings).flatMap(([mark, rules]) =>
    figuresFor([`\\b(\\d+)${mark}`], ({ format }, number = "", ending = "") => {
      const asYears = years.filter(([written]) => written.test(number));
      const ways = [number, ...asYears.map((rule) => applyRules([rule], number))];
      const words = ways.map((way) => ordinals?.[Number(way) - 1] ?? format(way));
      return words.map((word) => applyRules(rules, word) + ending).join("|");
    }),
  );

function daysOf({ days }: Sayings): Figure[] {
  if (!days) return [];
  const { months, ordinals } = days;
  const sources = [
    `${DAY}[.º°]*(?= (?:de )?(?:${months})${WORD_END})`,
    `(?<=\\b(?:${months}) )${DAY}`,
  ];
  return figuresFor(
    sources,
    // Both texts may have digits: "May 3" and "May 3rd".
    ({ format }, day = "") => `${applyRules(ordinals, format(day))}|${day}(?:st|nd|rd|th|er)`,
  );
}

const percentOf = ({ percent }: Sayings): Figure[] => figuresFor(["%"], () => percent);

const countsOf = ({ counts }: Sayings): Figure[] =>
  counts
    ? figuresFor(["(\\d+)"], ({ format }, count = "") => applyRules(counts, format(count)))
    : [];

/** The first kind that matches is used: "2.50 €" is a price, not a decimal number. */
const KINDS = [timesOf, pricesOf, daysOf, endingsOf, decimalsOf, percentOf, countsOf];

const known = new Map<string, readonly Figure[]>();

function figuresOf(language: string): readonly Figure[] {
  const sayings = SAYINGS[language];
  const figures =
    known.get(language) ?? (sayings ? KINDS.flatMap((figuresIn) => figuresIn(sayings)) : []);
  known.set(language, figures);
  return figures;
}

/**
 * Formats `said` and turns years such as "nineteen oh five" into plain numbers. Only looks for
 * years that `written` contains, because "nineteen ninety-nine" can also be a price.
 */
function formatSaid(said: string, written: string, language: string, { format }: Context): string {
  let text = format(said);
  // Years are only converted if no digits are used. Otherwise, "19.99" would count as 1999, and the
  // French "19 cents" as 1900.
  if (/\d\d/.test(said)) return text;
  for (const number of written.match(/\b\d+\b(?![.,]\d)/g) ?? [])
    for (const rule of SAYINGS[language]?.years ?? [])
      text = text.replaceAll(format(applyRules([rule], number)), format(number));
  return text;
}

/** Writes "1.000" as "1000" and "8h50" as "8:50". */
const simplify = (text: string) =>
  text.replace(THOUSANDS, (number) => number.replace(/\D/g, "")).replace(HOURS, "$1:");

/** Whether the pattern matches all of the formatted text. */
function matches(pattern: string, text: string): boolean {
  const source = StringHelper.removeAccents(pattern.replaceAll(" ", "")).normalize("NFC");
  return new RegExp(`^(?:${source})$`, "i").test(text);
}

/** Whether `written` is the same as `said` when its prices, times, dates and numbers are read out. */
export function isReadAs(written: string, said: string, language: string, context: Context) {
  if (!/\d/.test(written)) return false;
  const [writtenText, saidText] = [simplify(written), simplify(said)];
  // Formatting removes the point and the colon, which would make "2.15" the same as "2:15".
  if (saidText.match(DIVIDED)?.some((number) => !writtenText.includes(number))) return false;

  const toPattern = (text: string): string => {
    for (const figure of figuresOf(language)) {
      const match = figure.written.exec(text);
      if (!match) continue;
      const [digits, ...groups] = match;
      const way = figure.say(context, ...groups);
      // Both texts may have the same digits here, and differ elsewhere. They are only added if `way`
      // doesn't match them, because each duplicate doubles the time that a failed search takes.
      const same = context.format(digits);
      const isAnotherWay = saidText.includes(digits) && !matches(way, same);
      const before = toPattern(text.slice(0, match.index));
      const after = toPattern(text.slice(match.index + digits.length));
      return `${before}(?:${isAnotherWay ? `${way}|${same}` : way})${after}`;
    }
    return context.format(text);
  };
  return matches(toPattern(writtenText), formatSaid(saidText, writtenText, language, context));
}
