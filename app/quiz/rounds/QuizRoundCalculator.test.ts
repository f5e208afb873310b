/*
 * Checks how settings decide which round comes next and when a word counts as understood. Two
 * tables go through getRoundValue and updateRound, with a new calculator for each case. The last
 * test reaches isUnderstood through FluencySyncPreparator, with rows in the format sent to the
 * server.
 */
import type { QuizSettingsData } from "@/preferences/QuizSettings";
import { QuizEventSection } from "../events/QuizEventSection";
import { FluencySyncPreparator } from "./FluencySyncPreparator";
import { QuizRoundCalculator } from "./QuizRoundCalculator";

/**
 * Settings that a case leaves out are undefined despite the cast. The constructor then falls back
 * to written forms without transcriptions.
 */
const calculator = (settings: Partial<QuizSettingsData>) =>
  new QuizRoundCalculator(settings as QuizSettingsData);
const both = { usePinyinQuestions: true, useDefaultQuestions: true };
const transcription = { usePinyinQuestions: true, useDefaultQuestions: false };
const written = { usePinyinQuestions: false, useDefaultQuestions: true };

// The fourth value only appears in the title. Rounds 1 to 3 are about the transcription, 4 to 6
// about the written form. With both forms, 5 and 7 right answers give min(7 + 1 + 3, 6) = 6.
test.each([
  [1, 0, 0, "both", both],
  [3, 2, 0, "both", both],
  [4, 3, 0, "both", both],
  [6, 3, 2, "both", both],
  [6, 5, 7, "both", both],
  [1, 0, 9, "transcriptions only", transcription],
  [3, 7, 0, "transcriptions only", transcription],
  [4, 9, 0, "written forms only", written],
  [5, 0, 1, "written forms only", written],
  [6, 0, 3, "written forms only", written],
])(
  "round %i is next for a word with %i right transcriptions and %i right written forms if quizzes ask for %s",
  (round, first, second, _forms, settings) => {
    expect(calculator(settings).getRoundValue(first, second)).toBe(round);
  },
);

const { NEW, NOT_UNDERSTOOD, READY_FOR_REVIEW, HIGH_LEVEL } = QuizEventSection;
const typing = (tq2: boolean, tq3: boolean) => ({ tq2, tq3 });

// In a review, a replaced question keeps its form: 5 becomes 6 or 4. While a word is being
// learned, a composing question becomes a speaking question or goes back to the first round, which
// is 1 here because both forms are on. The high-level section belongs to neither group, so it
// ignores the switches.
test.each([
  [
    "a composing question in a review becomes a typing question if composing questions are turned off",
    5,
    READY_FOR_REVIEW,
    typing(false, true),
    false,
    6,
  ],
  [
    "a composing question in a review becomes a multiple-choice question if composing and typing questions are turned off",
    5,
    READY_FOR_REVIEW,
    typing(false, false),
    false,
    4,
  ],
  [
    "a typing question in a review becomes a multiple-choice question if composing and typing questions are turned off",
    6,
    READY_FOR_REVIEW,
    typing(false, false),
    false,
    4,
  ],
  [
    "a typing question about a partly learned word becomes a composing question if typing questions are turned off",
    6,
    NOT_UNDERSTOOD,
    typing(true, false),
    false,
    5,
  ],
  [
    "a composing question about a new word becomes a speaking question if composing questions are turned off",
    2,
    NEW,
    typing(false, true),
    true,
    -1,
  ],
  [
    "a composing question about a new word becomes a multiple-choice question if composing and speaking questions are turned off",
    2,
    NEW,
    typing(false, true),
    false,
    1,
  ],
  [
    "a typing question in the high-level section stays the same even if typing questions are turned off",
    3,
    HIGH_LEVEL,
    typing(false, false),
    false,
    3,
  ],
  [
    "a multiple-choice question about a new word stays the same if composing and typing questions are turned off",
    4,
    NEW,
    typing(false, false),
    true,
    4,
  ],
])("%s", (...row) => {
  const [, round, section, questions, areSpeakingQuestionsAllowed, expected] = row;
  // Both groups get the same switches, so each row needs only one pair, whichever group its
  // section reads.
  const typeQuestions = { learn: questions, review: questions };
  const rounds = calculator({ ...both, typeQuestions, areSpeakingQuestionsAllowed });
  expect(rounds.updateRound(round, section)).toBe(expected);
});

test("the data for a sync says whether the learner understands each word", async () => {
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
  // Two right answers are fewer than the three needed. The second row has enough, but is dropped
  // because its entity is 0. The date 5 makes the third row understood without any right answers.
  const prepared = await preparator.prepare([row(12, 2, null), row(0, 3, null), row(7, 0, 5)]);
  expect(prepared.map(({ entity, understood }) => [entity, understood])).toEqual([
    [12, false],
    [7, true],
  ]);
});
