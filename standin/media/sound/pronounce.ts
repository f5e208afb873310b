import type { Pair, Sentence, Word } from "../../content/types";

const PAUSES: Record<string, string> = {
  "，": ",",
  "、": ",",
  "。": ".",
  "？": "?",
  "！": "!",
  "…": ",",
};

const sayWord = ({ pinyin, simplified }: Word) => pinyin || PAUSES[simplified] || simplified;

/**
 * What the voice is given in place of the written text, by the recording's id. The Chinese voice
 * reads no characters, only pinyin.
 */
export function pronunciations(pair: Pair): Map<number, string> {
  const said = new Map<number, string>();
  if (pair.learnt !== "zh") return said;
  const addSentence = ({ audio, words }: Sentence) => said.set(audio, words.map(sayWord).join(" "));
  for (const { audio, pinyin, simplified, examples } of pair.definitions) {
    said.set(audio, pinyin || simplified);
    for (const { sentence } of examples) addSentence(sentence);
  }
  for (const { captions } of pair.contents) captions.forEach(addSentence);
  return said;
}
