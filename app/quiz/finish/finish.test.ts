/*
 * Checks the end of a quiz in two parts: statistics counted from events in memory, and the outcome
 * loaded from a test database while syncing and the progress request are replaced by spies. The
 * tests of the second part share the database, the `progress` spy and the list `calls`. That list
 * is never emptied, so the test that compares all of it has to run first.
 */
import { SystemFlashcardsStore } from "@/core/stores/SystemFlashcardsStore";
import { fillDatabase } from "@/database/testing/fillDatabase";
import { installDatabase } from "@/database/testing/installDatabase";
import { ApiAccessProgress } from "@/sync/requests/ApiAccessProgress";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { QuizAnswerType } from "../events/QuizAnswerType";
import { QuizEventCreator } from "../events/QuizEventCreator";
import { finishAnswer } from "../results/waitForSavedAnswers";
import { sentence, word } from "../testing/records";
import { loadQuizOutcome } from "./loadQuizOutcome";
import { QuizStatistic, QuizStatisticResultsAccuracyGrade } from "./QuizStatistic";

const { CORRECT, INCORRECT, DONT_KNOWN, ALREADY_KNOWN, NONE } = QuizAnswerType;

test.each<[name: string, correct: number, incorrect: number, grade: string]>([
  ["high", 9, 1, "HIGH"],
  ["good", 7, 2, "GOOD"],
  ["moderate", 5, 5, "MODERATE"],
  ["low", 0, 10, "NEED_IMPROVEMENT"],
  ["unknown", 0, 0, "NONE"],
])("the accuracy is %s after %i right and %i wrong answers", (_name, correct, incorrect, grade) => {
  // The last two results are in every row to show that they don't count: the first row has 12
  // events, but a total of 10. Its share of 9 / 10 lies exactly on the limit for `HIGH`, which is
  // inclusive.
  const answers = [
    ...Array(correct).fill(CORRECT),
    ...Array(incorrect).fill(INCORRECT),
    DONT_KNOWN,
    NONE,
  ];
  const event = QuizEventCreator.createWithData(word(1), 4);
  const statistic = new QuizStatistic(answers.map((answerResult) => ({ ...event, answerResult })));
  // A numeric enum also maps values back to names, so a failure shows "GOOD" instead of 1.
  expect(QuizStatisticResultsAccuracyGrade[statistic.getAccuracyGrade()]).toBe(grade);
  expect(statistic.getResults()).toEqual({
    countCorrect: correct,
    countTotal: correct + incorrect,
  });
});

test("each learned word and sentence is counted once", () => {
  const answered = (
    record: Parameters<typeof QuizEventCreator.createWithData>[0],
    answer: QuizAnswerType,
  ) => ({
    ...QuizEventCreator.createWithData(record, 4),
    answerResult: answer,
  });
  // Word 1 counts once despite two right answers, and sentence 1 counts separately because words
  // and sentences have their own sets of ids. Word 2 counts without being asked, word 3 doesn't: 2
  // + 1 = 3.
  const plan = [
    answered(word(1), CORRECT),
    answered(word(1), CORRECT),
    answered(sentence(1), CORRECT),
    answered(word(2), ALREADY_KNOWN),
    answered(word(3), INCORRECT),
  ];
  const { learnedWords, learnedCaptions, totalItems } = new QuizStatistic(plan);
  expect({ learnedWords, learnedCaptions, totalItems }).toEqual({
    learnedWords: 2,
    learnedCaptions: 1,
    totalItems: 3,
  });
});

describe("after a quiz,", () => {
  const calls: string[] = [];
  const progress = vi.spyOn(ApiAccessProgress, "getProgress");

  beforeAll(async () => {
    vi.spyOn(console, "error").mockImplementation(() => {});
    // Replacing the method on the prototype also covers the instance that `loadQuizOutcome` gets
    // for itself.
    vi.spyOn(SynchronizeManager.prototype, "syncUnit").mockImplementation(async (unit) => {
      calls.push(unit);
    });
    await installDatabase();
    // The stored 80 is the value before the quiz. It must be below 100, or reaching 100 wouldn't
    // count as completing the item.
    await fillDatabase({ QVProgress: [{ pk: 1, content: 1, learned: 80, strength: 50 }] });
  });

  test("all answers are sent to the server before the progress is requested", async () => {
    progress.mockImplementation(async (id, type) => {
      calls.push(`progress of ${type} ${id}`);
      return { progress: { learned: 100, strength: 60 } };
    });
    // The answer is saved only after 20 ms, so "saved" comes first in `calls` only if
    // `loadQuizOutcome` really waits for it.
    finishAnswer(
      new Promise<void>((resolve) =>
        setTimeout(() => {
          calls.push("saved");
          resolve();
        }, 20),
      ),
    );
    expect(await loadQuizOutcome("video-1")).toMatchObject({
      progress: { learned: 100 },
      isCompleted: true,
    });
    expect(calls).toEqual(["saved", "SyncUnitVOCAB", "SyncUnitFLUENCY", "progress of content 1"]);
  });

  test("the due words are counted again even if the server can't be reached", async () => {
    // The rejection is caught while the results are exchanged, so the outcome still arrives, just
    // without progress.
    progress.mockRejectedValue("No network");
    // Starts with an outdated count. It can only become 0 through the local recount, which runs
    // before the request fails.
    SystemFlashcardsStore.getState().setData({ rfrWordsCount: 7 });
    const outcome = await loadQuizOutcome("video-1");
    expect(outcome).toMatchObject({ isCompleted: false });
    expect(outcome?.progress).toBeUndefined();
    expect(SystemFlashcardsStore.getState().data.rfrWordsCount).toBe(0);
  });
});
