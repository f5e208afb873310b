import type { Pair, Sentence, Speech, Word } from "../../content/types";
import { run } from "./run";
import { JAPANESE_FILES } from "./voices";

/** How a text is written and how its words are read. */
interface Script {
  written: string;
  reading: string;
}

const PAUSES: Record<string, string> = {
  "，": ",",
  "、": ",",
  "。": ".",
  "？": "?",
  "！": "!",
  "…": ",",
};

const readingOf = ({ pinyin, simplified }: Word) => pinyin || PAUSES[simplified] || simplified;

/** The spelling and reading of each text, by its recording. Only Chinese and Japanese need this. */
export function scriptsOf({ learnt, definitions, contents }: Pair): Map<number, Script> {
  const scripts = new Map<number, Script>();
  if (learnt !== "zh" && learnt !== "ja") return scripts;
  const add = ({ audio, text, words }: Sentence) =>
    scripts.set(audio, { written: text, reading: words.map(readingOf).join(" ") });
  for (const { audio, pinyin, simplified, examples } of definitions) {
    scripts.set(audio, { written: simplified, reading: pinyin || simplified });
    for (const { sentence } of examples) add(sentence);
  }
  for (const { captions } of contents) captions.forEach(add);
  return scripts;
}

const toKatakana = (text: string) =>
  text
    .replace(/[ぁ-ゖ]/g, (kana) => String.fromCharCode(kana.charCodeAt(0) + 0x60))
    .replace(/[^ァ-ヺー]/g, "");

/** How the speech engine would read the text, in katakana. It lists the reading of each word. */
async function readJapanese(text: string): Promise<string> {
  const order = ["open_jtalk", "-x", ...JAPANESE_FILES, "-ot", "/dev/fd/1"];
  const found = `${await run(["sh", "-c", '"$@" | cat', "sh", ...order], text)}`;
  const [words = ""] = found.split("[Output label]");
  return toKatakana(
    words
      .split("\n")
      .map((word) => word.split(",")[8] ?? "")
      .join(""),
  );
}

/**
 * The text for the speech engine. The Chinese voice only reads pinyin. The Japanese one gets the
 * characters, which tell it the intonation, unless it would read them differently from what
 * learners see: then it gets the kana.
 */
export async function textToSay(learnt: string, speech: Speech, script?: Script): Promise<string> {
  if (!script) return speech.text;
  if (learnt === "zh") {
    const unread = script.reading.match(/\p{Script=Han}+/u);
    if (unread) throw new Error(`"${unread}" needs its pinyin in zh/words.txt`);
    return script.reading;
  }
  const reading = await readJapanese(script.written);
  return reading === toKatakana(script.reading) ? script.written : speech.text;
}
