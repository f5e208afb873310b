import { type Linguistics, readLinguistics } from "./linguistics";
import { type Report, readLines } from "./source";

/** A line of a language's words.txt. */
export interface Entry extends Linguistics {
  /** The word as in the stories. "_" is a space, and a mark as in "vino~came" selects a meaning. */
  key: string;
  file: string;
  line: number;
  simplified: string;
  traditional: string;
  reading: string;
  meaning: string;
  note: string;
  alternatives: string[];
  silent: boolean;
}

export type Dictionary = Map<string, Entry>;

const HEAD = /^([^\s/[]+)(?:\/([^\s[]+))?(?:\[([^\]]+)\])?\s*(.*)$/u;
const KANA = /^[\p{Script=Hiragana}\p{Script=Katakana}ー]+$/u;

export const withoutMarks = (text: string) =>
  text.replace(/~[\p{L}\p{N}]+/gu, "").replace(/_/g, " ");

/** Splits "left = right" at the first equals sign with spaces around it. */
function splitEquation(text: string): [string, string] {
  const at = text.search(/\s=(\s|$)/);
  return at < 0 ? [text, ""] : [text.slice(0, at).trim(), text.slice(at + 2).trim()];
}

/** Reads words.txt. `meanings` replaces the English meanings, unless it is null. */
export function readDictionary(
  learnt: string,
  meanings: Map<string, string> | null,
  report: Report,
): Dictionary {
  const dictionary: Dictionary = new Map();
  const file = `${learnt}/words.txt`;
  for (const { line, text } of readLines(file)) {
    if (!text) continue;
    const entry = readEntry(file, line, text, report);
    if (meanings) entry.meaning = meanings.get(entry.key) ?? "";
    const first = dictionary.get(entry.key);
    if (first) report(entry, `"${entry.key}" is already defined in line ${first.line}`);
    else dictionary.set(entry.key, entry);
  }
  return dictionary;
}

function readEntry(file: string, line: number, text: string, report: Report): Entry {
  const [left, right] = splitEquation(text);
  const [meaning = "", ...options] = right.split("|").map((part) => part.trim());
  const [, key = left, traditional, reading, tags = ""] = HEAD.exec(left) ?? [];
  const simplified = withoutMarks(key);
  const entry: Entry = {
    key,
    file,
    line,
    simplified,
    traditional: traditional ? withoutMarks(traditional) : simplified,
    reading: reading ?? (KANA.test(simplified) ? simplified : ""),
    meaning,
    note: "",
    alternatives: [],
    silent: false,
    ...readLinguistics(tags.split(/\s+/).filter(Boolean), (tag) =>
      report({ file, line }, `unknown tag "${tag}"`),
    ),
  };
  for (const option of options) {
    const [, name, value = ""] = /^(\w+)(?::\s*(.*))?$/.exec(option) ?? [];
    if (name === "also") entry.alternatives = value.split(/,\s*/);
    else if (name === "note") entry.note = value;
    else if (name === "silent") entry.silent = true;
    else report(entry, `unknown option "${option}"`);
  }
  if (!entry.partOfSpeech) report(entry, `"${key}" needs a part of speech`);
  return entry;
}

/** Reads the meanings in the learner's language, from lines such as "coffee = コーヒー". */
export function readMeanings(learnt: string, locale: string): Map<string, string> {
  const lines = readLines(`${learnt}/meanings.${locale}.txt`);
  return new Map(lines.filter(({ text }) => text).map(({ text }) => splitEquation(text)));
}
