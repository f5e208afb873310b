/*
 * Builds the records of captions and example sentences, down to their words. Both kinds share
 * `wordRecord` and differ in how they give their words an id. The full caption record extends the
 * short one, so a field added to the short one appears in both.
 */
import { captionWordId } from "../content/ids";
import type { Caption, Content, Example, Sentence, Word } from "../content/types";

const flag = (value: boolean) => (value ? 1 : 0);

const wordRecord = (word: Word) => ({
  type: "word",
  simplified: word.simplified,
  traditional: word.traditional,
  pinyin: word.pinyin,
  featured: flag(word.featured),
  ignored: flag(word.ignored),
  definition_id: word.definitionId,
  remove_space: flag(word.removeSpace),
  order: word.order,
});

/**
 * Words without a definition don't count, because `flatMap` drops the empty list. The ids 5, 7, 5
 * and a missing one give 3 words, 2 of them unique.
 */
const countWords = ({ words }: Sentence) => {
  const ids = words.flatMap(({ definitionId }) => definitionId ?? []);
  return { words_count: ids.length, unique_words: new Set(ids).size };
};

/** A caption as it is sent together with its item: without times and words. */
export const shortCaptionRecord = (caption: Caption) => ({
  id: caption.id,
  caption_english: caption.translation,
  ...countWords(caption),
  glued: caption.hash,
  audio: caption.audio,
});

export const captionRecord = (content: Content, caption: Caption) => ({
  ...shortCaptionRecord(caption),
  startTime: caption.start,
  stopTime: caption.stop,
  content_id: content.id,
  words: caption.words.map((word) => ({ id: captionWordId(caption, word), ...wordRecord(word) })),
});

/**
 * A word's id is built from its order, so orders must not repeat within a sentence.
 */
export const exampleRecord = ({ uuid, sentence }: Example) => ({
  id: uuid,
  examples_eng: sentence.translation,
  audio: sentence.audio,
  words: sentence.words.map((word) => ({ uuid: `${uuid}-${word.order}`, ...wordRecord(word) })),
});
