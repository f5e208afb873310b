/** The languages that English speakers can learn, and their names in URLs. */
const TITLES: Record<string, string> = {
  es: "spanish",
  en: "english",
  fr: "french",
  zh: "chinese",
  de: "german",
  ja: "japanese",
  ru: "russian",
  it: "italian",
  ko: "korean",
  pt: "portuguese",
};
const OTHER_LOCALES = ["ja", "ko", "es", "pt", "zh", "it", "ru"];

/** All language pairs by their part of the URL: "spanish" is "es-en", "ja/english" is "en-ja". */
const PAIRS = new Map<string, string>([
  ...Object.entries(TITLES).map(([code, title]) => [title, `${code}-en`] as const),
  ...OTHER_LOCALES.map((locale) => [`${locale}/english`, `en-${locale}`] as const),
]);

export const PAIR_CODES = [...PAIRS.values()];

export const pairOfLink = (link: string) => PAIRS.get(link);

export const linkOfPair = (pair: string) => [...PAIRS].find(([, code]) => code === pair)?.[0] ?? "";
