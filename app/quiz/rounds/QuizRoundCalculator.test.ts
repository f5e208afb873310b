import type { QuizSettingsData } from "@/preferences/QuizSettings";
import { QuizEventSection } from "../events/QuizEventSection";
import { FluencySyncPreparator } from "./FluencySyncPreparator";
import { QuizRoundCalculator } from "./QuizRoundCalculator";

const calculator = (settings: Partial<QuizSettingsData>) =>
  new QuizRoundCalculator(settings as QuizSettingsData);
const both = { usePinyinQuestions: true, useDefaultQuestions: true };
const transcription = { usePinyinQuestions: true, useDefaultQuestions: false };
const written = { usePinyinQuestions: false, useDefaultQuestions: true };

test.each([
  ["both forms", 0, 0, 1, both],
  ["both forms", 2, 0, 3, both],
  ["both forms", 3, 0, 4, both],
  ["both forms", 3, 2, 6, both],
  ["both forms", 5, 7, 6, both],
  ["only the transcription", 0, 9, 1, transcription],
  ["only the transcription", 7, 0, 3, transcription],
  ["only the written form", 9, 0, 4, written],
  ["only the written form", 0, 1, 5, written],
  ["only the written form", 0, 3, 6, written],
])(
  "if quizzes ask for %s, %i right answers about the transcription and %i about the written form lead to round %i",
  (_forms, first, second, round, settings) => {
    expect(calculator(settings).getRoundValue(first, second)).toBe(round);
  },
);

const { NEW, NOT_UNDERSTOOD, READY_FOR_REVIEW, HIGH_LEVEL } = QuizEventSection;
const typing = (tq2: boolean, tq3: boolean) => ({ tq2, tq3 });

test.each([
  [
    "without composing questions, round 5 of a review becomes round 6",
    5,
    READY_FOR_REVIEW,
    typing(false, true),
    false,
    6,
  ],
  [
    "without composing and typing questions, round 5 of a review becomes round 4",
    5,
    READY_FOR_REVIEW,
    typing(false, false),
    false,
    4,
  ],
  [
    "without composing and typing questions, round 6 of a review becomes round 4",
    6,
    READY_FOR_REVIEW,
    typing(false, false),
    false,
    4,
  ],
  [
    "without typing questions, round 6 of a word that isn't understood yet becomes round 5",
    6,
    NOT_UNDERSTOOD,
    typing(true, false),
    false,
    5,
  ],
  [
    "without composing questions, round 2 of a new word becomes a speaking question",
    2,
    NEW,
    typing(false, true),
    true,
    -1,
  ],
  [
    "without composing and speaking questions, round 2 of a new word becomes round 1",
    2,
    NEW,
    typing(false, true),
    false,
    1,
  ],
  [
    "in the section HIGH_LEVEL, a typing question stays even if such questions are turned off",
    3,
    HIGH_LEVEL,
    typing(false, false),
    false,
    3,
  ],
  [
    "without composing and typing questions, round 4 of a new word doesn't change",
    4,
    NEW,
    typing(false, false),
    true,
    4,
  ],
])("%s", (...row) => {
  const [, round, section, questions, areSpeakingQuestionsAllowed, expected] = row;
  const typeQuestions = { learn: questions, review: questions };
  const rounds = calculator({ ...both, typeQuestions, areSpeakingQuestionsAllowed });
  expect(rounds.updateRound(round, section)).toBe(expected);
});

test("tells the server which words are understood, and leaves out rows without a word", async () => {
  const row = (entity: number, l2_correct_quiz: number, already_known_date: number | null) => ({
    entity,
    l2_correct_quiz,
    already_known_date,
    type: "word" as const,
    understood: null,
    l1_correct_quiz: 0,
    l1_incorrect_quiz: 0,
    l2_incorrect_quiz: 0,
    EF: 2.5,
    interval: 1,
    iteration: 1,
    due: 0,
    last_answer: 1,
  });
  const preparator = new FluencySyncPreparator(calculator(written));
  const prepared = await preparator.prepare([row(12, 2, null), row(0, 3, null), row(7, 0, 5)]);
  expect(prepared.map(({ entity, understood }) => [entity, understood])).toEqual([
    [12, false],
    [7, true],
  ]);
});
