import type { Dictionary } from "@/i18n/dictionaries";

const MARKED_PHRASE = /%(\d)%.+?%\1%/gs;

export const withoutMarkers = (text: string): string => text.replace(/%\d%/g, "");
const placeholders = (text: string) => [...new Set(text.match(/\{\d+\}/g))].sort().join(" ");

/** English texts need no translation, except those with markers, such as "Read %1%this%1%". */
export const isNeeded = (locale: string, text: string): boolean =>
  locale !== "en" || withoutMarkers(text) !== text;

/** Describes what is wrong with a translation, such as a missing placeholder. */
function faultOf(text: string, translation: string, dictionary: Dictionary): string | undefined {
  if (translation === "") return "is empty";
  if (placeholders(text) !== placeholders(translation))
    return `needs ${placeholders(text) || "no {}"}`;
  if (withoutMarkers(translation) !== translation) return "shows its markers";
  const lost = [...text.matchAll(MARKED_PHRASE)].find(
    ([phrase]) => !translation.includes(dictionary[phrase] ?? phrase),
  );
  return lost && `lacks the words of ${lost[0]}`;
}

export interface TextFaults {
  /** The texts without a translation, with the languages that lack it. */
  missing: Record<string, string[]>;
  spoilt: string[];
  unused: string[];
}

export function textFaults(
  texts: ReadonlySet<string>,
  dictionaries: Record<string, Dictionary>,
): TextFaults {
  const faults: TextFaults = { missing: {}, spoilt: [], unused: [] };
  const known = new Set<string>();
  for (const [locale, dictionary] of Object.entries(dictionaries)) {
    for (const text of texts) {
      if (Object.hasOwn(dictionary, text) || !isNeeded(locale, text)) continue;
      faults.missing[text] = [...(faults.missing[text] ?? []), locale];
    }
    for (const [text, translation] of Object.entries(dictionary)) {
      known.add(text);
      const fault = faultOf(text, translation, dictionary);
      if (fault) faults.spoilt.push(`${locale}: "${text}" ${fault}`);
    }
  }
  faults.unused = [...known].filter((text) => !texts.has(text));
  return faults;
}
