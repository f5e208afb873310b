/*
 * Checks the real sample content, not fixtures, through checkContent and loadPair. Several tests
 * gather whatever breaks a rule and compare that list with an empty one, so a failure names the
 * culprits. loadPair keeps each pair in memory, so the tests share its objects and must not change
 * them.
 */
import { LINGUISTIC_NAMES, type LinguisticKind } from "./linguistics";
import { translateName } from "./linguisticTranslations";
import { checkContent, loadPair } from "./load";
import { PAIR_CODES } from "./pairs";

// loadPair discards the errors it meets, so this is the test that shows them, as file, line and
// message.
test("the sample content has no errors", () => {
  const faults = checkContent().map(({ file, line, message }) => `${file}:${line} ${message}`);
  expect(faults).toEqual([]);
});

test("the sample data has at least six videos or audio recordings for every language pair", () => {
  const poor = PAIR_CODES.filter((code) => loadPair(code).contents.length < 6);
  expect(poor).toEqual([]);
});

test("parts of speech and other grammatical terms are translated into the learner's language", () => {
  const untranslated = PAIR_CODES.filter((code) => !code.endsWith("-en")).flatMap((code) => {
    const kinds = Object.keys(LINGUISTIC_NAMES) as LinguisticKind[];
    const names = loadPair(code).definitions.flatMap((word) => kinds.map((kind) => word[kind]));
    // The codes left here all start with "en-", so "en-ja" gives "ja".
    const locale = code.slice("en-".length);
    // Kinds without a value are null and are dropped. A term such as "gerund", which has no row in
    // the table, would be listed here.
    return [...new Set(names)].filter((name) => name && !translateName(name, locale));
  });
  expect(untranslated).toEqual([]);
});

test("sentences are translated in all language pairs except English for English speakers", () => {
  const isTranslated = (code: string) => {
    const { contents, definitions } = loadPair(code);
    const examples = definitions.flatMap((word) => word.examples.map(({ sentence }) => sentence));
    const sentences = [...contents.flatMap(({ captions }) => captions), ...examples];
    // One translated caption or example is enough for a pair to pass.
    return sentences.some(({ translation }) => translation);
  };
  expect(PAIR_CODES.filter((code) => !isTranslated(code))).toEqual(["en-en"]);
});

test("a note in the dictionary can contain colons", () => {
  const word = loadPair("fr-en").definitions.find(({ simplified }) => simplified === "besoin");
  expect(word?.note).toBe('"vous avez besoin de": you need');
});

test("the text of each Chinese caption consists of exactly its words", () => {
  const captions = loadPair("zh-en").contents.flatMap((content) => content.captions);
  const joined = captions.map(({ words }) => words.map((word) => word.simplified).join(""));
  expect(captions.map(({ text }) => text)).toEqual(joined);
});

test("a word from an easy text only has easy example sentences", () => {
  const { contents, definitions } = loadPair("es-en");
  const word = definitions.find(({ simplified }) => simplified === "café");
  const sentences = contents.flatMap(({ captions, level }) =>
    captions.map(({ id, text }) => ({ id, text, level })),
  );
  // A caption that serves as the word's example is left out of easyCaptionIds, so examples are
  // matched by text as well.
  const shown = sentences.filter(
    ({ id, text }) =>
      word?.easyCaptionIds.includes(id) ||
      word?.examples.some(({ sentence }) => sentence.text === text),
  );
  // Without this, a missing word would leave the list empty and the next check would pass.
  expect(shown.length).toBeGreaterThan(1);
  expect(shown.filter(({ level }) => level > 2)).toEqual([]);
});

test("no Chinese words are marked as ignored, not even names", () => {
  const captions = loadPair("zh-en").contents.flatMap((content) => content.captions);
  // Punctuation and digits are marked as ignored too, hence the filter for letters below.
  const unread = captions.flatMap(({ words }) => words.filter((word) => word.ignored));
  expect(unread.filter(({ simplified }) => /\p{L}/u.test(simplified))).toEqual([]);
});
