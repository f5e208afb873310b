/*
 * Tests the two ways in which a learner puts a sentence together: moving blocks into order, and
 * choosing a word for each gap. Sentences are written as text with a space between all words and
 * marks, and turned into word records. The block tests compare titles and verdicts for each place.
 * The gap tests walk from one open slot to the next as the learner would, then check the result.
 * All tests share the current language.
 */
import type { WordType } from "@/database/words/WordType";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { QuizEventCreator } from "@/quiz/events/QuizEventCreator";
import { sentence } from "@/quiz/testing/records";
import { AnswerVariantsPreparator } from "@/quiz/variants/AnswerVariantsPreparator";
import {
  findNextSlot,
  isComplete,
  isSentenceRight,
  isSlotRight,
  placeVariant,
  prepareSlots,
} from "./CaptionPlaceholder";
import { judgePlacedWords, prepareMovableWords } from "./MovableWord";

/**
 * The position becomes the id, so a word that occurs twice in a sentence gets two different ids.
 */
const wordsOf = (text: string) =>
  text.split(" ").map((traditional, id) => ({ id, traditional, pinyin: null }) as WordType);

beforeAll(() =>
  LanguageFactory.setCurrent(LanguageFactory.getByCode("es-en") ?? LanguageFactory.getDefault()),
);

// An opening mark waits for the next word: "¿" is kept until "Qué" follows, giving "¿Qué". In the
// third case no word follows "(", so it is dropped. In the last case there is no word at all, so
// no block is made.
test.each([
  ["¿ Qué tal ?", ["¿Qué", "tal?"]],
  ["Hola , ¿ qué tal ?", ["Hola,", "¿qué", "tal?"]],
  ["¡ Ay ! (", ["¡Ay!"]],
  ["...", []],
])("the sentence '%s' is split into the movable words %j", (text, blocks) => {
  expect(prepareMovableWords(wordsOf(text), 5).map(({ title }) => title)).toEqual(blocks);
});

/** A "|" separates words that have no space between them. */
test.each([
  ["English", "en-es", "Why ? “|Look|,|” she says|.", ["Why?", "“Look,”", "she", "says."]],
  ["German", "de-en", "„|Schau|“ sagt sie|.", ["„Schau“", "sagt", "sie."]],
  ["Russian", "ru-en", "«|Да|»|, — сказал он|.", ["«Да», —", "сказал", "он."]],
  ["Japanese", "ja-en", "彼|は|「|はい|」|と|言った", ["彼", "は", "「はい」", "と", "言った"]],
])("quotation marks stay with the quoted words in %s", (_language, pair, text, blocks) => {
  // The language is put back before the comparison, so a failed case doesn't leave the later tests
  // in another language.
  const language = LanguageFactory.getCurrent();
  LanguageFactory.setCurrent(LanguageFactory.getByCode(pair) ?? language);
  // The lookbehind keeps the separator at the end of each piece: "Look|,|” she" becomes "Look|",
  // ",|", "” " and "she".
  const words = text.split(/(?<=[ |])/).map((piece) => {
    // The last piece has no separator. Without "$" in the pattern, the search would return -1 and
    // the slice would cut off its last character.
    return {
      traditional: piece.slice(0, piece.search(/[ |]|$/)),
      noSpace: Number(/\|$/.test(piece)),
    };
  });
  const prepared = prepareMovableWords(words as WordType[], 5);
  LanguageFactory.setCurrent(language);
  expect(prepared.map(({ title }) => title)).toEqual(blocks);
});

// The first order differs from the sentence only in capitals and punctuation, so all blocks count
// as right. In the third, "sí." is wrong in the first place, because single blocks are compared
// with their punctuation. In the last, two of four blocks are placed, so each is judged alone.
test.each([
  ["sí. claro que Sí,", "right", [true, true, true, true]],
  ["claro Sí, que sí.", "wrong in the first two words", [false, false, true, true]],
  ["sí. que claro Sí,", "wrong in all words", [false, false, false, false]],
  ["Sí, claro", "right so far", [true, true]],
])(
  "the word order '%s' is %s for the sentence 'Sí, claro que sí.'",
  (placed, _verdict, verdicts) => {
    const words = prepareMovableWords(wordsOf("Sí , claro que sí ."), 5);
    expect(judgePlacedWords(placed.split(" "), words)).toEqual(verdicts);
  },
);

describe("the sentence '¿La ves, la casa?'", () => {
  const caption = sentence(1, { words: wordsOf("¿ La ves , la casa ?") });
  const event = QuizEventCreator.createWithData(caption, 6);
  // Fills the open slots from left to right, skipping punctuation. A title that isn't offered, or
  // one title too many, fails the test instead of leaving a gap.
  const fill = (titles: string[]) => {
    let slots = prepareSlots(event, new AnswerVariantsPreparator());
    let cursor = findNextSlot(slots);
    for (const title of titles) {
      const variant = slots[cursor]?.variants.find((one) => one.title === title);
      slots = placeVariant(slots, cursor, variant ?? expect.fail(`"${title}" isn't offered.`));
      cursor = findNextSlot(slots, cursor);
    }
    return slots;
  };

  test.each([
    ["complete and right", ["La", "ves", "la", "casa"], true, true],
    ["complete but wrong", ["casa", "ves", "la", "casa"], true, false],
    ["incomplete", ["La", "ves", "la"], false, false],
  ])("is %s with the chosen words %j", (_verdict, titles, complete, right) => {
    const slots = fill(titles);
    expect([isComplete(slots), isSentenceRight(slots)]).toEqual([complete, right]);
  });

  test("has a mistake only in the second word if 'casa' is chosen there", () => {
    // Punctuation slots have nothing placed and would count as wrong, so they are removed first.
    const slots = fill(["La", "casa", "la", "casa"]).filter(({ placed }) => placed);
    expect(slots.map(isSlotRight)).toEqual([true, false, true, true]);
  });
});
