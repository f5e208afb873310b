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

const wordsOf = (text: string) =>
  text.split(" ").map((traditional, id) => ({ id, traditional, pinyin: null }) as WordType);

beforeAll(() =>
  LanguageFactory.setCurrent(LanguageFactory.getByCode("es-en") ?? LanguageFactory.getDefault()),
);

test.each([
  ["¿ Qué tal ?", ["¿Qué", "tal?"]],
  ["Hola , ¿ qué tal ?", ["Hola,", "¿qué", "tal?"]],
  ["¡ Ay ! (", ["¡Ay!"]],
  ["...", []],
])("punctuation stays with its word, or is left out if it has none: %s", (text, blocks) => {
  expect(prepareMovableWords(wordsOf(text), 5).map(({ title }) => title)).toEqual(blocks);
});

/** A "|" separates words that have no space between them. */
test.each([
  ["en-es", "Why ? “|Look|,|” she says|.", ["Why?", "“Look,”", "she", "says."]],
  ["de-en", "„|Schau|“ sagt sie|.", ["„Schau“", "sagt", "sie."]],
  ["ru-en", "«|Да|»|, — сказал он|.", ["«Да», —", "сказал", "он."]],
  ["ja-en", "彼|は|「|はい|」|と|言った", ["彼", "は", "「はい」", "と", "言った"]],
])("in %s, quotation marks stay with the quoted words", (pair, text, blocks) => {
  const language = LanguageFactory.getCurrent();
  LanguageFactory.setCurrent(LanguageFactory.getByCode(pair) ?? language);
  const words = text.split(/(?<=[ |])/).map((piece) => {
    return {
      traditional: piece.slice(0, piece.search(/[ |]|$/)),
      noSpace: Number(/\|$/.test(piece)),
    };
  });
  const prepared = prepareMovableWords(words as WordType[], 5);
  LanguageFactory.setCurrent(language);
  expect(prepared.map(({ title }) => title)).toEqual(blocks);
});

test.each([
  ["sí. claro que Sí,", 0, [true, true, true, true]],
  ["claro Sí, que sí.", 2, [false, false, true, true]],
  ["sí. que claro Sí,", 4, [false, false, false, false]],
  ["Sí, claro", 0, [true, true]],
])(
  "compared with 'Sí, claro que sí.', the answer '%s' has %i misplaced words",
  (placed, _count, verdicts) => {
    const words = prepareMovableWords(wordsOf("Sí , claro que sí ."), 5);
    expect(judgePlacedWords(placed.split(" "), words)).toEqual(verdicts);
  },
);

describe("a sentence that is put together word by word", () => {
  const caption = sentence(1, { words: wordsOf("¿ La ves , la casa ?") });
  const event = QuizEventCreator.createWithData(caption, 6);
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
    [["La", "ves", "la", "casa"], "complete and right", true, true],
    [["casa", "ves", "la", "casa"], "complete, but wrong", true, false],
    [["La", "ves", "la"], "incomplete", false, false],
  ])("%j is %s", (titles, _verdict, complete, right) => {
    const slots = fill(titles);
    expect([isComplete(slots), isSentenceRight(slots)]).toEqual([complete, right]);
  });

  test("shows which words are wrong", () => {
    const slots = fill(["La", "casa", "la", "casa"]).filter(({ placed }) => placed);
    expect(slots.map(isSlotRight)).toEqual([true, false, true, true]);
  });
});
