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

/** The scripts of all recordings by their id, for languages whose writing doesn't tell the sound. */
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

/** The eighth field of each word that the voice finds in the text. */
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
 * What the voice is given. The Chinese one reads only pinyin. The Japanese one knows the melody of
 * words by their characters, but must not read them in another way than the learner is shown.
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
