/*
 * Tests which words and sentences a quiz asks for, in which sections and in which rounds. The
 * tests of whole plans store the learner's progress with `remember`, then let `QuizGamePlan`
 * prepare a plan from made-up records and compare its sections or rounds. The database must be
 * installed first, since the plan reads the progress from there. The last test needs no plan: it
 * checks the patterns by which new words are arranged.
 */
import { DateManager } from "@/core/helpers/DateManager";
import { EntityType } from "@/core/shared/EntityType";
import { fillDatabase } from "@/database/testing/fillDatabase";
import { installDatabase } from "@/database/testing/installDatabase";
import { QuizEventRoundType } from "../events/QuizEventRoundType";
import { QuizEventSection } from "../events/QuizEventSection";
import type { QuizEventType } from "../events/QuizEventType";
import { sentence, settingsWith, word } from "../testing/records";
import { QUIZ_PLAN_CASE_PATTERNS } from "./QUIZ_PLAN_CASE_PATTERNS";
import { QuizGamePlan } from "./QuizGamePlan";

const { FLASHCARD, VIDEO, RFR, COURSE } = EntityType;
const { NEW, READY_FOR_REVIEW, NOT_UNDERSTOOD, UNDERSTOOD } = QuizEventSection;

/**
 * Both ends are included: `range(6, 25)` has 25 - 6 + 1 = 20 numbers.
 */
const range = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, index) => first + index);

/**
 * IDs of words, by how well the learner knows them. Of the due words, the highest ID is the most
 * overdue.
 */
interface Known {
  due?: number[];
  begun?: number[];
  understood?: number[];
  alreadyKnown?: number[];
}

/**
 * Words in none of the lists get no row, which makes them new. `due` and `understood` words have 3
 * right answers each and differ only in their due date; `begun` words have 1, which is too few to
 * be understood. `alreadyKnown` goes into the vocabulary instead, so a word can have both kinds of
 * rows.
 */
async function remember({ due = [], begun = [], understood = [], alreadyKnown = [] }: Known) {
  const now = new DateManager().currentTimestamp();
  const rows = (ids: number[], l2_corr_quiz: number, dueOf: (id: number) => number) =>
    ids.map((definition) => ({
      definition,
      l2_corr_quiz,
      l1_corr_quiz: 0,
      due: dueOf(definition),
    }));
  await fillDatabase({
    QVFluency: [
      ...rows(due, 3, (id) => now - id),
      ...rows(begun, 1, () => now + 100),
      ...rows(understood, 3, () => now + 100),
    ],
    QVVocab: alreadyKnown.map((definition) => ({ definition, user: 0, isalreadyknown: 1 })),
  });
}

/**
 * Lists the sections in the order in which the plan first reaches them. The IDs are sorted and
 * freed of duplicates because due words are shuffled, and a new word comes up on its card and
 * again in its questions.
 */
const sectionsOf = (plan: readonly QuizEventType[]) => {
  const ids = (section: QuizEventSection) =>
    plan.filter((event) => event.section === section).map(({ definition }) => definition?.id);
  return [...new Set(plan.map(({ section }) => section))].map((section) => [
    section,
    [...new Set(ids(section))].sort((one, other) => Number(one) - Number(other)),
  ]);
};

beforeAll(() => installDatabase());

// In the first case, words 1 to 7 have no rows, and the first 5 are taken as new. Of the due words
// 8 to 17, the 3 most overdue are 17, 16 and 15. In the case of already known words, word 2 also
// has a progress row, while word 1 is only marked in the vocabulary; neither may be asked, which
// leaves word 3.
test.each<[string, EntityType, number, Known, [QuizEventSection, number[]][]]>([
  [
    "a quiz with new words has at most 3 due words",
    FLASHCARD,
    17,
    { due: range(8, 17) },
    [
      [READY_FOR_REVIEW, [15, 16, 17]],
      [NEW, range(1, 5)],
    ],
  ],
  [
    "a quiz without new words has at most 20 due words",
    FLASHCARD,
    25,
    { due: range(1, 25) },
    [[READY_FOR_REVIEW, range(6, 25)]],
  ],
  [
    "partly learned words aren't asked if other words are due",
    VIDEO,
    31,
    { begun: range(1, 30), due: [31] },
    [[READY_FOR_REVIEW, [31]]],
  ],
  [
    "the first 20 partly learned words are asked if no words are new or due",
    VIDEO,
    31,
    { begun: range(1, 30), understood: [31] },
    [[NOT_UNDERSTOOD, range(1, 20)]],
  ],
  [
    "words that the learner already understands are asked if there are no other words",
    VIDEO,
    2,
    { understood: [1, 2] },
    [[UNDERSTOOD, [1, 2]]],
  ],
  [
    "words marked as already known are never asked",
    VIDEO,
    3,
    { due: [2], alreadyKnown: [1, 2] },
    [[NEW, [3]]],
  ],
  ["a quiz about a course has no questions", COURSE, 3, {}, []],
])("%s", async (_, type, count, known, sections) => {
  await remember(known);
  const material = { definitions: range(1, count).map((id) => word(id)), captions: [] };
  expect(sectionsOf(await new QuizGamePlan(settingsWith()).prepare(type, material))).toEqual(
    sections,
  );
});

test("a review also asks for words and sentences that aren't due", async () => {
  await remember({ understood: range(1, 15) });
  // In a learning quiz, `QuizPlanFilter` would drop these sentences because they aren't
  // downloaded. A review doesn't use that filter.
  const material = {
    definitions: range(1, 15).map((id) => word(id)),
    captions: range(1, 15).map((id) => sentence(id, { downloaded: 0 })),
  };
  const plan = await new QuizGamePlan(settingsWith()).prepare(RFR, material);
  expect(plan.map(({ section }) => section)).toEqual(Array(20).fill(READY_FOR_REVIEW));
  // This holds however the items are shuffled: 30 items are cut to 20, and only 15 of them are
  // words, so at least 5 sentences remain.
  expect(plan.some(({ caption }) => caption)).toBe(true);
});

// The last column lists `word:round`. Round 0 is the card, 4 multiple-choice, 5 composing, 6
// typing and -1 speaking. Without composing, the round goes from 4 straight to 6. Speaking comes
// just before the first of composing and typing that is turned on, so in the last case it precedes
// 5 but not 6.
test.each([
  ["multiple-choice", { tq2: false, tq3: false }, "2:0 1:0 2:4 1:4"],
  ["multiple-choice and typing", { tq2: false, tq3: true }, "2:0 1:0 2:4 1:4 2:-1 2:6 1:-1 1:6"],
  [
    "multiple-choice, composing and typing",
    { tq2: true, tq3: true },
    "2:0 1:0 2:4 1:4 2:-1 2:5 1:-1 1:5 2:6 1:6",
  ],
])("two new words alternate in a quiz with %s questions", async (_, learn, rounds) => {
  await remember({});
  const typeQuestions = { learn, review: learn };
  const settings = settingsWith({ typeQuestions, areSpeakingQuestionsAllowed: true });
  // The sentence must not appear in the plan: new sentences are left out as long as there are new
  // words.
  const material = { definitions: [word(1), word(2)], captions: [sentence(1)] };
  const plan = await new QuizGamePlan(settings).prepare(VIDEO, material);
  expect(plan.map(({ definition, round }) => `${definition?.id}:${round}`).join(" ")).toBe(rounds);
});

test("a quiz with only new sentences has no cards", async () => {
  await remember({});
  // Sentence 2 isn't downloaded. Sentences 3 and 4 have one word each, but only sentence 4 has a
  // high enough `uniqueCount`, so 1 and 4 remain.
  const captions = [
    sentence(1),
    sentence(2, { downloaded: 0 }),
    sentence(3, { wordsCount: 1, uniqueCount: 1 }),
    sentence(4, { wordsCount: 1, uniqueCount: 2 }),
  ];
  const plan = await new QuizGamePlan(settingsWith()).prepare(VIDEO, { definitions: [], captions });
  expect(plan.map(({ caption, type }) => [caption?.id, type])).toEqual([
    [1, QuizEventRoundType.SELECT],
    [4, QuizEventRoundType.SELECT],
  ]);
});

test("each quiz pattern asks for all words equally often", () => {
  for (const [questions, byCount] of Object.entries(QUIZ_PLAN_CASE_PATTERNS))
    for (const [count, patterns] of Object.entries(byCount))
      for (const rows of patterns) {
        // Without the dots, each row must be one card followed by its questions, such as `CQQ` for
        // two questions.
        expect(rows.map((row) => row.replaceAll(".", ""))).toEqual(
          Array(Number(count)).fill(`C${"Q".repeat(Number(questions))}`),
        );
        // A column is one step of the quiz, so exactly one word may have a letter in it.
        const columns = [...(rows[0] ?? "")].map((_, column) => rows.map((row) => row[column]));
        expect(
          columns.every((column) => column.filter((letter) => letter !== ".").length === 1),
        ).toBe(true);
      }
});
