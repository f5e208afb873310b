/*
 * Tests how answers become stored progress. Most tests save through `AnswerSaver` and then read
 * the tables directly, while the last group calls `AnswerCounter` without the database. The tests
 * share one database and one fake clock, so rows and the current day carry over from one test to
 * the next unless a test resets them.
 */
import type { FluencyType } from "@/core/shared/FluencyType";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { fillDatabase } from "@/database/testing/fillDatabase";
import { signInLearner } from "@/learning/testing/signedInLearner";
import { fakeClock } from "@/platform/clock/index.node";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { QuizEventCreator } from "../events/QuizEventCreator";
import { QuizEventSection } from "../events/QuizEventSection";
import { sentence, settingsWith, word } from "../testing/records";
import { AnswerCounter } from "./AnswerCounter";
import { AnswerSaver } from "./AnswerSaver";

const DAY = 86_400;
const START = 1_800_000_000;
const { NEW, READY_FOR_REVIEW, INSERTED } = QuizEventSection;

/**
 * The fake clock reads this variable on every call, so assigning a new day moves the time.
 */
let day = 0;

beforeAll(async () => {
  await signInLearner();
  // The clock works in milliseconds, but the saved times are in seconds.
  fakeClock(() => (START + day * DAY) * 1000);
});
afterAll(() => fakeClock());

const saver = () => new AnswerSaver(settingsWith(), SettingsFactory.srsSettings().getSettings());
const question = (id: number) => QuizEventCreator.createWithData(word(id), 4, NEW);

/**
 * The column serves as the condition, so rows where it is NULL or 0 are left out. "definition"
 * thus gives the rows about words and "caption" those about sentences.
 */
const rowsOf = (column: string) =>
  CurrentDatabase.getList<Record<string, number>>(
    `SELECT * FROM QVFluency WHERE ${column} ORDER BY ${column}`,
  );

test("the better the learner remembers a word, the later it is due again", async () => {
  // When the schedule moves on after a right answer, the due day is the day of the answer plus the
  // interval: 2 + 4 = 6, 6 + 4 = 10 and 13 + 8 = 21. The early answer on day 1 leaves the due day
  // at 2. The wrong answer on day 20 cuts the interval from 8 to 2.
  const story: [when: number, isCorrect: boolean, due: number, interval: number, ef: number][] = [
    [0, true, 2, 2, 0],
    [1, true, 2, 2, 0], // not due yet: the schedule stays the same
    [2, true, 6, 4, 0],
    [6, true, 10, 4, 1],
    [13, true, 21, 8, 1.16], // three days overdue
    [20, false, 21, 2, 1],
  ];
  for (const [when, isCorrect, due, interval, ef] of story) {
    day = when;
    // A new saver for each answer shows that the progress comes from the database and not from the
    // object.
    await saver().saveResult(question(1), isCorrect);
    const [row] = await rowsOf("definition");
    expect({ when, ...row }).toMatchObject({
      when,
      due: START + due * DAY,
      interval,
      ef: expect.closeTo(ef),
      last_answer: START + when * DAY,
    });
  }
  // The early answer is counted too, which makes five right answers. The iteration starts at 1 and
  // ends at 6, although there were six answers.
  expect(await rowsOf("definition")).toMatchObject([
    { l2_corr_quiz: 5, l2_incorr_quiz: 1, iteration: 6 },
  ]);
});

test("all answers about a word are counted, even if they are saved at the same time", async () => {
  // Removes the row that the previous test left for the same word.
  await fillDatabase({ QVFluency: [] });
  // If these saves didn't wait for each other, several could read the same old row and overwrite
  // each other's counts.
  await Promise.all(
    [true, false, true, true].map((isCorrect) => saver().saveResult(question(1), isCorrect)),
  );
  expect(await rowsOf("definition")).toMatchObject([{ l2_corr_quiz: 3, l2_incorr_quiz: 1 }]);
});

test("an answer about a sentence counts for all captions with the same sentence", async () => {
  // Captions 1 to 3 share a hash and 4 has another, so 4 shows that unrelated sentences aren't
  // touched.
  await fillDatabase({
    QVFluency: [],
    QVOfflineList: [],
    QVCaption: [1, 2, 3, 4].map((pk) => ({ pk, hash: pk < 4 ? "same" : "other" })),
  });
  const event = QuizEventCreator.createWithData(sentence(2, { hash: "same" }), 0, NEW);
  await saver().saveResult(event, true);
  // The array must also match in length, so a row for caption 4 would fail the test.
  expect(await rowsOf("caption")).toMatchObject(
    [1, 2, 3].map((caption) => ({ caption, l2_corr_quiz: 1 })),
  );
  // All rows have the same date. If each row had a later date than the previous one, the next edits
  // would be dated in the future.
  const dates = await CurrentDatabase.getColumn("SELECT date FROM QVOfflineList");
  expect(dates).toEqual(Array(3).fill(dates[0]));
  await saver().saveAlreadyKnown(event);
  // The count from the first answer must survive the second save on all three rows.
  expect(await rowsOf("caption")).toMatchObject(
    Array(3).fill({ alreadyknown: 1, l2_corr_quiz: 1 }),
  );
});

test("a word marked as already known keeps its answers", async () => {
  await saver().saveResult(question(1), true);
  await saver().saveAlreadyKnown(question(1));
  // One answer raises the iteration from 1 to 2, and marking the word leaves it there. The word
  // starts without a row, because the previous test emptied the table and saved just captions.
  expect(await rowsOf("definition")).toMatchObject([
    { alreadyknown: 1, l2_corr_quiz: 1, iteration: 2 },
  ]);
  expect(await CurrentDatabase.getList("SELECT * FROM QVVocab")).toMatchObject([
    { definition: 1, user: 7, isalreadyknown: 1, isvisible: 1, addedbyuser: 0 },
  ]);
});

const typing = (tq2: boolean, tq3: boolean) => ({ tq2, tq3 });
const bothForms = { usePinyinQuestions: true };

// Each case gives a title, settings, a round, a section and the counters expected after one right
// answer.
test.each<
  [string, Parameters<typeof settingsWith>[0], number, QuizEventSection, Partial<FluencyType>]
>([
  [
    "a right multiple-choice answer about a new word counts twice if composing and typing questions are turned off",
    { typeQuestions: { learn: typing(false, false), review: typing(true, true) } },
    4,
    NEW,
    { l2_correct: 2 },
  ],
  [
    "a right multiple-choice answer about a new word counts once, not twice, if composing questions are turned on",
    { typeQuestions: { learn: typing(true, false), review: typing(false, false) } },
    4,
    NEW,
    { l2_correct: 1 },
  ],
  [
    "a right answer to a question added during the quiz counts twice if reviews only have multiple-choice questions",
    {},
    4,
    INSERTED,
    { l2_correct: 2 },
  ],
  [
    "an answer about the transcription isn't counted for the written form",
    bothForms,
    3,
    READY_FOR_REVIEW,
    { l1_correct: 1 },
  ],
  [
    "a spoken answer isn't counted for the written form if quizzes also ask for the transcription",
    bothForms,
    -1,
    NEW,
    { l1_correct: 1 },
  ],
  [
    "an answer about the written form isn't counted for the transcription",
    bothForms,
    5,
    NEW,
    { l2_correct: 1 },
  ],
])("%s", (_, settings, round, section, counted) => {
  const none = { l1_correct: 0, l1_incorrect: 0, l2_correct: 0, l2_incorrect: 0 };
  const counter = new AnswerCounter(settingsWith(settings));
  // The method reads just the counters of the row, so the cast stands in for the other fields.
  const row = counter.updateFluencyWithAnswer(none as FluencyType, { round, section }, true);
  // Compares the whole row, so a change to another counter would fail as well.
  expect(row).toEqual({ ...none, ...counted });
});
