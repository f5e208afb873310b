/*
 * Checks which wrong answers are offered for words, for sentences and for the single words of a
 * sentence. Most tests load a small quiz and then ask for the variants of one question. The quiz
 * comes first as a source, and rows of the test database only fill up what it lacks. Picks and
 * order are random, so the material is chosen to leave just one possible set of titles, or the
 * test checks only what holds for every pick.
 */
import { fillDatabase } from "@/database/testing/fillDatabase";
import { installDatabase } from "@/database/testing/installDatabase";
import type { WordType } from "@/database/words/WordType";
import { QuizEventCreator } from "../events/QuizEventCreator";
import { sentence, word } from "../testing/records";
import type { AnswerVariantType } from "./AnswerVariants";
import { AnswerVariantsPreparator } from "./AnswerVariantsPreparator";

beforeAll(async () => {
  await installDatabase();
  // The second "sol" and the full stop must not turn up as extra answers in the test with a
  // one-word sentence.
  await fillDatabase({
    QVWord: ["sol", "sol", "mar", "."].map((traditionalword, pk) => ({
      pk,
      traditionalword,
      ignored: 0,
    })),
    QVDefinition: ["gato", "perro", "sol"].map((entity_trad, index) => ({
      pk: index + 100,
      entity_trad,
    })),
  });
});

/**
 * A list that a test leaves out is empty. Without captions, load fetches no random sentences or
 * words.
 */
const prepare = async (material: Partial<Parameters<AnswerVariantsPreparator["load"]>[0]>) => {
  const preparator = new AnswerVariantsPreparator();
  await preparator.load({ definitions: [], captions: [], ...material });
  return preparator;
};

/**
 * Sorts the titles because the variants are shuffled. Capitals come before small letters, so
 * expected lists start with "Ay" before "hoy".
 */
const wrongTitles = (variants: readonly AnswerVariantType[]) =>
  variants.flatMap(({ correct, title }) => (correct ? [] : [title])).sort();

test("wrong answers to choose from have the same part of speech as the right answer if possible", async () => {
  const noun = (traditional: string, id: number) => word(id, { traditional, partOfSpeech: "noun" });
  const verb = (traditional: string, id: number) => word(id, { traditional, partOfSpeech: "verb" });
  const nouns = ["casa", "mesa", "gato", "perro", "casa", "extraterrestre"].map(noun);
  const verbs = ["come", "mesa", "correr"].map((title, index) => verb(title, index + 10));
  const ask = async (right: string, definitions: typeof nouns) => {
    const [asked] = definitions.filter(({ traditional }) => traditional === right);
    const event = QuizEventCreator.createWithData(asked ?? word(0), 4);
    return wrongTitles((await prepare({ definitions })).getDefinitionSelectVariants(event));
  };
  // The other "casa" is written like the right answer, and "extraterrestre" is more than two
  // letters longer. That leaves exactly three nouns, so no verb is needed.
  expect(await ask("casa", [...nouns, ...verbs])).toEqual(["gato", "mesa", "perro"]);
  // Only two other verbs exist, and "correr" just fits with a difference of two letters. The third
  // place goes to a word that matches in neither kind nor length. Random words from the database
  // would have come before it, so this also shows that four different words are enough for a quiz.
  expect(await ask("come", [...nouns.slice(-1), ...verbs])).toEqual([
    "correr",
    "extraterrestre",
    "mesa",
  ]);
});

test("wrong answers come from the database if a quiz asks for only one word", async () => {
  const asked = word(1, { traditional: "casa" });
  // Four entries, but only one different answer. If load counted entries, it would fetch nothing
  // and leave the question without wrong answers.
  const preparator = await prepare({ definitions: [asked, asked, asked, asked] });
  const event = QuizEventCreator.createWithData(asked, 4);
  const variants = preparator.getDefinitionSelectVariants(event);
  expect(wrongTitles(variants)).toEqual(["gato", "perro", "sol"]);
});

test("wrong answers never have the same meaning as the right answer", async () => {
  const verb = (id: number, traditional: string, translation: string, person: string) =>
    word(id, { traditional, translation, person });
  const definitions = [
    verb(1, "soy", "am", "1st person"),
    verb(2, "estoy", "Am", "1st person"),
    verb(3, "es", "is", "3rd person"),
    verb(4, "está", "is", "3rd person"),
  ];
  const preparator = await prepare({ definitions });
  const event = QuizEventCreator.createWithData(definitions[0] ?? word(0), 4);
  const wrong = wrongTitles(preparator.getDefinitionSelectVariants(event));
  // Besides "estoy", the quiz has only "es" and "está", so at least one wrong answer comes from
  // the database. Which ones are picked varies, so only their number and the missing "estoy" are
  // checked.
  expect(wrong).toHaveLength(3);
  expect(wrong).not.toContain("estoy");
});

// For a missing translation, identifyDefinition returns null, which must not count as a shared
// meaning. Otherwise "a" and "c" would be the same answer.
test("words without a translation can be wrong answers for each other", async () => {
  const definitions = ["a", "b", "c", "d"].map((traditional, id) =>
    word(id, { traditional, translation: id % 2 ? "" : null }),
  );
  const event = QuizEventCreator.createWithData(definitions[0] ?? word(0), 4);
  const variants = (await prepare({ definitions })).getDefinitionSelectVariants(event);
  expect(wrongTitles(variants)).toEqual(["b", "c", "d"]);
});

test("all sentences to choose from have different meanings", async () => {
  // Shares its hash with the first caption, so it is the same sentence as the right answer
  // although its translation differs.
  const thanks = { translation: "Thanks.", hash: "hash 0" };
  const others = ["Thank you.", " Thank you!", "thank you", "No", "No!", "Maybe", "Yes"];
  const captions = [...others.map((translation) => ({ translation })), thanks].map((changes, id) =>
    sentence(id, changes),
  );
  const variants = (await prepare({ captions })).getCaptionSelectVariants(captions[0]);
  // Either "No" or "No!" may be picked, but not both, so the exclamation mark is removed before
  // comparing.
  expect(wrongTitles(variants).map((title) => title.replace("!", ""))).toEqual([
    "Maybe",
    "No",
    "Yes",
  ]);
});

test("wrong answers come from the database if all sentences of a quiz have the same meaning", async () => {
  await fillDatabase({
    QVCaption: ["Yes", "No", "Maybe"].map((engtext, pk) => ({ pk, engtext, unique_words: 1 })),
  });
  // The hashes differ here, so only the translations, compared without punctuation, show that
  // these are one answer.
  const captions = ["Hi", "Hi!", "Hi.", "Hi?"].map((translation, id) =>
    sentence(id, { translation }),
  );
  const variants = (await prepare({ captions })).getCaptionSelectVariants(captions[0]);
  expect(wrongTitles(variants)).toEqual(["Maybe", "No", "Yes"]);
});

test("each word of a sentence is offered only once, even if it appears with and without a capital", () => {
  const words = ["Ay", ",", "ay", "no", "No", "tengo", "hoy"].map(
    (traditional, id) => ({ id, traditional }) as WordType,
  );
  const event = QuizEventCreator.createWithData(sentence(1, { words }), 6);
  // Works without load, because the sentence itself has three other words for each of the two
  // checked. They are added in the order of the sentence, so "no" is taken before "No". The
  // skipped places are the comma and the second "ay".
  const [first, , , fourth] = new AnswerVariantsPreparator().getCaptionWordsComposeVariants(event);
  expect(wrongTitles(first?.items ?? [])).toEqual(["hoy", "no", "tengo"]);
  expect(wrongTitles(fourth?.items ?? [])).toEqual(["Ay", "hoy", "tengo"]);
});

test("wrong answers for a one-word sentence are other words from the quiz and the database", async () => {
  // All words share a definition id, so only their titles can tell them apart.
  const toWords = (...titles: string[]) =>
    titles.map((traditional, id) => ({ id, traditional, definitionId: 7 }) as WordType);
  const asked = sentence(1, { words: toWords("sol", "!") });
  const captions = [asked, sentence(2, { words: toWords("sol", "luna", "?") })];
  const preparator = await prepare({ captions });
  const [first, second] = preparator.getCaptionWordsComposeVariants(
    QuizEventCreator.createWithData(asked, 5),
  );
  // The sentence has no other word, so "luna" comes from the second sentence and "mar" from the
  // database. Two wrong answers are accepted if there are no more. The punctuation mark gets an
  // empty list but keeps its place.
  expect(wrongTitles(first?.items ?? [])).toEqual(["luna", "mar"]);
  expect(second?.items).toEqual([]);
});
