/*
 * Checks how a running quiz changes its plan after answers, what it saves, and when it tells the
 * learner about failed saves. `planOf` turns short strings into events, `begin` starts a game with
 * them, and `nameOf` turns the resulting events back into strings that are easy to compare. The
 * tests act on the game as a screen would, then read its plan, its current event or the database.
 * They share one database, so a test that counts rows has to allow for what earlier tests left
 * there.
 */
import { AlertStore } from "@/core/stores/AlertStore";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { CaptionsFetcher } from "@/database/captions/CaptionsFetcher";
import { DefinitionsFetcher } from "@/database/definitions/DefinitionsFetcher";
import type { Entity } from "@/database/entities/Entity";
import { EntityCreator } from "@/database/entities/EntityCreator";
import { FluencyFetcher } from "@/database/fluency/FluencyFetcher";
import { fillDatabase } from "@/database/testing/fillDatabase";
import { signInLearner } from "@/learning/testing/signedInLearner";
import { fakeNetwork } from "@/platform/network/index.node";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { QuizEventCreator } from "../events/QuizEventCreator";
import { QuizEventSection } from "../events/QuizEventSection";
import type { QuizEventType } from "../events/QuizEventType";
import { UserActionReceiver } from "../results/UserActionReceiver";
import { waitForSavedAnswers } from "../results/waitForSavedAnswers";
import { settingsWith, word } from "../testing/records";
import { QuizGame } from "./QuizGame";

const { NEW, READY_FOR_REVIEW } = QuizEventSection;

const onFinish = vi.fn();

beforeAll(async () => {
  await signInLearner();
  vi.spyOn(console, "error").mockImplementation(() => {});
  fakeNetwork(false);
});
afterAll(() => fakeNetwork());
beforeEach(() => onFinish.mockClear());

/** "A4 B6" asks for the word A in round 4 and then for B in round 6. */
const planOf = (steps: string, section: QuizEventSection) =>
  steps.split(" ").map((step) => {
    // Both arguments come from the letter, such as 65 and "A", so A4 and A5 are about the same
    // word and B4 is about another.
    const record = word(step.charCodeAt(0), { traditional: step.charAt(0) });
    // Everything after the first letter is the round, so "A-1" gives round -1.
    return QuizEventCreator.createWithData(record, Number(step.slice(1)), section);
  });

const nameOf = ({ definition, caption, round, type }: QuizEventType) =>
  `${definition?.traditional ?? caption?.translation}${round} ${type.replace("QuizEventRoundType", "")}`;

/**
 * Resolves when the first question is current, so tests can answer right away. Without an entity,
 * the quiz isn't about a particular item.
 */
async function begin(plan: readonly QuizEventType[], entity?: Entity): Promise<QuizGame> {
  const srsSettings = SettingsFactory.srsSettings().getSettings();
  const game = new QuizGame(new UserActionReceiver(settingsWith(), srsSettings, entity));
  await game.run(plan, { onNextEvent: () => {}, onFinish });
  return game;
}

// Each row has a title, the steps, their section, what the learner does at the first question, and
// the questions that should follow it.
test.each<[string, string, QuizEventSection, (game: QuizGame) => Promise<void>, string[]]>([
  [
    "a new word gets easier questions after a wrong answer",
    "A4 B5 A-1 A5 A6",
    NEW,
    (game) => game.answer(false),
    ["A4 CARD", "B5 COMPOSE", "A-1 SPEECH", "A4 SELECT", "A5 COMPOSE"],
  ],
  [
    "the right answer is shown after a wrong answer in a review",
    "A6 A5",
    READY_FOR_REVIEW,
    (game) => game.answer(false),
    ["A6 WRITE_CORRECTION", "A5 COMPOSE"],
  ],
  [
    "a word marked as already known isn't asked again",
    "A4 B4 A5 A6",
    NEW,
    (game) => game.alreadyKnown(),
    ["B4 SELECT"],
  ],
  [
    "speaking questions are removed if the learner can't speak now",
    "A-1 B4 B-1 B5",
    NEW,
    (game) => game.skipSpeakingQuestion(),
    ["B4 SELECT", "B5 COMPOSE"],
  ],
  [
    "checking an answer without saving it doesn't change the next questions",
    "A5 A6",
    NEW,
    (game) => game.answer(false, { saveResults: false }),
    ["A6 WRITE"],
  ],
])("%s", async (_, steps, section, act, expected) => {
  const game = await begin(planOf(steps, section));
  // Taken from the game and not from `planOf`, because the game works on copies of the events and
  // `indexOf` compares by identity.
  const [first] = game.getPlan();
  await act(game);
  const plan = game.getPlan();
  // If the first question has left the plan, `indexOf` gives -1 and the slice starts at 0, so the
  // whole remaining plan is compared.
  expect(plan.slice(plan.indexOf(first as QuizEventType) + 1).map(nameOf)).toEqual(expected);
});

test("the progress of a quiz grows with each question", async () => {
  const game = await begin(planOf("A4 B4 C4", NEW));
  // Reads the progress before each step: 0 of 3, then 1 of 3 (33.3, rounded up to 34), then 2 of 3
  // (66.7, rounded up to 67). The third `next` finds no further question and ends the quiz.
  const progress = [0, 1, 2].map(() => {
    const now = game.getProgress();
    game.next();
    return now;
  });
  // The quiz has already ended by itself, so this second call must not report the end again.
  game.finish();
  expect(progress).toEqual([0, 34, 67]);
  expect(onFinish).toHaveBeenCalledExactlyOnceWith(game.getPlan());
});

// The number is how many saved answers the database should contain after the learner has quit.
test.each<[string, (game: QuizGame) => Promise<void>, answers: number]>([
  ["a checked answer is saved", (game) => game.answer(true, { saveResults: false }), 1],
  [
    "an answer that is already saved isn't saved again",
    async (game) => {
      await game.answer(true, { feedback: false });
      // Only checks the answer again. The game still remembers the question as saved from the call
      // before, so quitting must not save it a second time.
      await game.answer(true, { saveResults: false });
    },
    1,
  ],
  ["an unanswered question isn't counted", async () => {}, 0],
])("%s when the learner quits", async (_, act, answers) => {
  // The expectation below covers all rows that are loaded, so answers from earlier tests must be
  // gone.
  await fillDatabase({ QVFluency: [] });
  const game = await begin(planOf("A5 B5", READY_FOR_REVIEW));
  await act(game);
  game.finish();
  // `finish` starts the saving without waiting for it, so the rows may not be there yet.
  await waitForSavedAnswers();
  const rows = await new FluencyFetcher().loadAllDefinitionFluencyType(false);
  // One saved answer gives [1], none gives []. Saving twice would show up as a 2 or as a second
  // row.
  expect(rows.map(({ l2_correct }) => l2_correct)).toEqual(Array(answers).fill(1));
});

test("pressing the skip button twice quickly skips only one question", async () => {
  const game = await begin(planOf("A5 B5 C5", READY_FOR_REVIEW));
  // The first call asks for the next question before it waits for anything. The second call sees
  // that and returns without a result, so there is one correction and not two.
  await Promise.all([game.skip(), game.skip()]);
  expect(game.getPlan().map(nameOf)).toEqual([
    "A5 COMPOSE",
    "A5 COMPOSE_CORRECTION",
    "B5 COMPOSE",
    "C5 COMPOSE",
  ]);
  expect(nameOf(game.getCurrentEvent() as QuizEventType)).toBe("A5 COMPOSE_CORRECTION");
});

test.each<[string, (game: QuizGame) => unknown]>([
  ["the answer to a question", (game) => game.answer(false)],
  ["a word marked as already known", (game) => game.alreadyKnown()],
  ["the word of a card", (game) => game.keepWord(1)],
])("if the disk is too full to save %s, the learner is told once per quiz", async (_, act) => {
  const tables = ["QVFluency", "QVVocab"];
  // Lets every insert into these tables fail as on a full disk, until the triggers are dropped.
  for (const table of tables)
    await CurrentDatabase.execute(
      `CREATE TRIGGER fill${table} BEFORE INSERT ON ${table}
       BEGIN SELECT RAISE(ROLLBACK, 'database or disk is full'); END`,
    );
  const alerts: number[] = [];
  // Two quizzes show that the limit of one message applies to each quiz and not to the whole
  // session.
  for (const game of [await begin(planOf("A5 B5", NEW)), await begin(planOf("A5 B5", NEW))]) {
    for (const step of [act, () => game.answer(true)]) {
      await step(game);
      // `keepWord` returns before its save has failed, so the alert may come later than the step.
      await waitForSavedAnswers();
      alerts.push(AlertStore.getState().alerts.length);
      // Closes the alert, so that the next count includes only new ones.
      AlertStore.getState().closeFirst();
    }
  }
  // Comes before the expectation, so that a wrong count doesn't leave the triggers to later tests.
  for (const table of tables) await CurrentDatabase.execute(`DROP TRIGGER fill${table}`);
  expect(alerts).toEqual([1, 0, 1, 0]);
});

describe("in a quiz about a video,", () => {
  /** Starts a quiz about "café", a word from the video. */
  const beginWithCoffee = async () => {
    const [coffee] = await new DefinitionsFetcher().fetchDefinitionsByWord("café");
    if (!coffee) throw new Error("The sample content has no coffee any more.");
    const plan = [4, 5].map((round) => QuizEventCreator.createWithData(coffee, round, NEW));
    return { coffee, game: await begin(plan, await EntityCreator.getByTag("video-1")) };
  };

  test("a right answer is followed by a sentence with the same word", async () => {
    const { game } = await beginWithCoffee();
    // Deliberately not awaited: `next` is called while the answer is still being applied. It has
    // to wait for the inserted sentence, or café in round 5 would come next.
    void game.answer(true);
    game.next();
    await waitForSavedAnswers();
    expect(game.getCurrentEvent()?.caption?.translation).toContain("coffee");
    expect(game.getCurrentEvent()?.section).toBe(QuizEventSection.INSERTED);
  });

  test("an answer is saved even if the sentences with the word can't be read", async () => {
    const { coffee, game } = await beginWithCoffee();
    const read = vi.spyOn(CaptionsFetcher.prototype, "fetchContentCaptionsForDefinition");
    // Only the first read fails; later calls work as usual.
    read.mockRejectedValueOnce("The file is damaged");
    const countAnswers = async () =>
      (await new FluencyFetcher().fetchDefinitionsFluencyWithIds([coffee.id]))[0]?.l2_correct ?? 0;
    // Compares with the count before, because the word may already have answers, for example from
    // the test above.
    const before = await countAnswers();
    await game.answer(true);
    await waitForSavedAnswers();
    expect(await countAnswers()).toBe(before + 1);
  });
});
