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
  [both, [0, 0], 1],
  [both, [2, 0], 3],
  [both, [3, 0], 4],
  [both, [3, 2], 6],
  [both, [5, 7], 6],
  [transcription, [0, 9], 1],
  [transcription, [7, 0], 3],
  [written, [9, 0], 4],
  [written, [0, 1], 5],
  [written, [0, 3], 6],
])(
  "with the settings %j, right answers by transcription and written form of %j lead to round %i",
  (settings, [first = 0, second = 0], round) => {
    expect(calculator(settings).getRoundValue(first, second)).toBe(round);
  },
);

const { NEW, NOT_UNDERSTOOD, READY_FOR_REVIEW, HIGH_LEVEL } = QuizEventSection;
const typing = (tq2: boolean, tq3: boolean) => ({ tq2, tq3 });

test.each([
  [5, READY_FOR_REVIEW, typing(false, true), false, 6],
  [5, READY_FOR_REVIEW, typing(false, false), false, 4],
  [6, READY_FOR_REVIEW, typing(false, false), false, 4],
  [6, NOT_UNDERSTOOD, typing(true, false), false, 5],
  [2, NEW, typing(false, true), true, -1],
  [2, NEW, typing(false, true), false, 1],
  [3, HIGH_LEVEL, typing(false, false), false, 3],
  [4, NEW, typing(false, false), true, 4],
])("adapts round %i in section %s to the typing questions %j", (...row) => {
  const [round, section, questions, areSpeakingQuestionsAllowed, expected] = row;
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
