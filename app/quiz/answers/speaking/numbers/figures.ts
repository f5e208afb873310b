import { StringHelper } from "@/core/helpers/StringHelper";
import { applyRules } from "./rules";
import { SAYINGS, type Sayings } from "./SAYINGS";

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
const AMOUNT = "\\b(\\d+)";
const CENTS = "[.,'](\\d\\d)(?!\\d)";
const DAY = "\\b(\\d{1,2})(?!\\d)";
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

function daysOf({ days }: Sayings): Figure[] {
  if (!days) return [];
  const { mark, months, ordinals } = days;
  const sources = [
    `${DAY}(?:${mark}|(?= (?:de )?(?:${months})${WORD_END}))`,
    `(?<=\\b(?:${months}) )${DAY}`,
  ];
  return figuresFor(sources, ({ format }, day = "") => applyRules(ordinals, format(day)));
}

const countsOf = ({ counts }: Sayings): Figure[] =>
  counts
    ? figuresFor(["(\\d+)"], ({ format }, count = "") => applyRules(counts, format(count)))
    : [];

const known = new Map<string, readonly Figure[]>();

function figuresOf(language: string): readonly Figure[] {
  const sayings = SAYINGS[language];
  const figures =
    known.get(language) ??
    (sayings ? [...pricesOf(sayings), ...daysOf(sayings), ...countsOf(sayings)] : []);
  known.set(language, figures);
  return figures;
}

function toPattern(text: string, figures: readonly Figure[], context: Context): string {
  for (const { written, say } of figures) {
    const match = written.exec(text);
    if (!match) continue;
    const [figure, ...groups] = match;
    const before = toPattern(text.slice(0, match.index), figures, context);
    const after = toPattern(text.slice(match.index + figure.length), figures, context);
    return before + say(context, ...groups) + after;
  }
  return context.format(text);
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

/** Whether `written` is the same as `said` when its prices, dates and numbers are read out. */
export function isReadAs(written: string, said: string, language: string, context: Context) {
  if (!/\d/.test(written)) return false;
  const text = written.replace(THOUSANDS, (number) => number.replace(/\D/g, ""));
  const pattern = StringHelper.removeAccents(toPattern(text, figuresOf(language), context));
  return new RegExp(`^${pattern.normalize("NFC")}$`, "i").test(
    formatSaid(said, text, language, context),
  );
}
