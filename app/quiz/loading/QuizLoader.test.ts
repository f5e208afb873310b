import { signInBusyLearner } from "@/auth/testing/signInBusyLearner";
import type { App } from "@/auth/testing/startApp";
import { createStandin, type Standin } from "../../../standin/createStandin";
import type { QuizEventType } from "../events/QuizEventType";
import type { QuizGame } from "../game/QuizGame";
import { settingsWith } from "../testing/records";

let standin: Standin;
let app: App;
let game: QuizGame;
/**
 * What the learner got to see, in order: descriptions of questions, "wait" and "end".
 */
let shown: string[];

beforeAll(async () => {
  vi.spyOn(console, "log").mockImplementation(() => {});
  vi.spyOn(console, "warn").mockImplementation(() => {});
  vi.spyOn(console, "error").mockImplementation(() => {});
  standin = await createStandin();
  app = await signInBusyLearner(standin);
  await app.loadCurrentUser();
});
afterAll(() => standin.close());

/** Deletes all examples and the words of all captions, so that quizzes have to download them. */
beforeEach(async () => {
  standin.control.faults.clear();
  // Ends the delay that `holdExamples` may have set up in an earlier test.
  (await import("@/platform/http/index.node")).fakeHttp();
  shown = [];
  for (const table of ["QVExample", "QVComprehensible", "QVWord"])
    await app.CurrentDatabase.execute(`DELETE FROM ${table}`);
});

/**
 * "café4 true" is café in round 4 with sentences; for a caption, the last part tells whether it
 * has words. The text describes the moment of the call, so an entry in `shown` stays "false" even
 * if sentences arrive later.
 */
const describeEvent = ({ definition, caption, round, sentences }: QuizEventType) =>
  `${definition?.traditional ?? caption?.translation}${round} ${(caption?.words ?? sentences).length > 0}`;

/**
 * Starts a quiz. "café0 café4" first shows the word's card, then asks for the word in round 4.
 * Captions are given by ID: "1001010" is caption 100101 in round 0.
 */
async function run(steps: string): Promise<void> {
  const { QuizEventCreator } = await import("../events/QuizEventCreator");
  const { UserActionReceiver } = await import("../results/UserActionReceiver");
  const { DefinitionsFetcher } = await import("@/database/definitions/DefinitionsFetcher");
  const { CaptionsFetcher } = await import("@/database/captions/CaptionsFetcher");
  const plan: QuizEventType[] = [];
  for (const step of steps.split(" ")) {
    // The last character is the round, so only rounds from 0 to 9 can be written.
    const name = step.slice(0, -1);
    // `Number("café")` is NaN, which counts as false, so the name is looked up as a word.
    const [record] = Number(name)
      ? await new CaptionsFetcher().fetchCaptionsByIDs([Number(name)])
      : await new DefinitionsFetcher().fetchDefinitionsByWord(name);
    if (!record) throw new Error(`The sample has no ${name} any more.`);
    plan.push(QuizEventCreator.createWithData(record, Number(step.slice(-1))));
  }
  const srs = app.SettingsFactory.srsSettings().getSettings();
  const { QuizGame } = await import("../game/QuizGame");
  // Assigned before the quiz runs, so that tests can use `game` as soon as `run` resolves.
  game = new QuizGame(new UserActionReceiver(settingsWith(), srs));
  await game.run(plan, {
    onNextEvent: (event) => shown.push(describeEvent(event)),
    onWait: () => shown.push("wait"),
    onFinish: () => shown.push("end"),
  });
}

const EXAMPLES = "get-definitions-data";
const CAPTIONS = "get-captions-by-ids";

/** Holds back the example sentences from the server until the returned function is called. */
async function holdExamples(): Promise<() => void> {
  const { fakeHttp } = await import("@/platform/http/index.node");
  const { send } = await import("@/platform/http/fetchTransport");
  let letGo = () => {};
  // The promise sets `letGo` immediately, before the function returns it.
  const isLetGo = new Promise<void>((resolve) => {
    letGo = resolve;
  });
  fakeHttp(async (url, call) => {
    // The request is sent as usual and only its response is held back. Other calls aren't delayed.
    const response = await send(url, call);
    if (url.includes(EXAMPLES)) await isLetGo;
    return response;
  });
  return letGo;
}

async function walkToEnd(): Promise<void> {
  while (shown.at(-1) !== "end") {
    const { length } = shown;
    game.next();
    // "wait" doesn't count as progress, because the next question is still to come after it.
    const hasGoneOn = () => shown.slice(length).some((step) => step !== "wait");
    // The quiz may wait five seconds for missing sentences, so the poll needs far more time than
    // that.
    await expect.poll(hasGoneOn, { timeout: 30_000 }).toBe(true);
  }
}

test("a card that is already on the screen gets its sentences as soon as they have loaded", async () => {
  const letExamplesGo = await holdExamples();
  // Has to begin with a card. A quiz without one would wait in `run` for examples that are only
  // released further down.
  await run("taza0 café4");
  expect(shown).toEqual(["taza0 false"]);
  letExamplesGo();
  await game.allSentencesCame();
  // Reads the plan again, because the card got its sentences without being shown a second time.
  expect(game.getPlan().map(describeEvent)).toEqual(["taza0 true", "café4 true"]);
});

test("cards are shown first while the sentences for the other questions are loading", async () => {
  const letExamplesGo = await holdExamples();
  await run("café4 taza0 café5 taza4");
  // The card was moved to the front, and no other question can be asked yet, so the quiz has to
  // wait.
  game.next();
  expect(shown).toEqual(["taza0 false", "wait"]);
  letExamplesGo();
  // By now the waiting quiz has gone on to café4 by itself.
  await game.allSentencesCame();
  await walkToEnd();
  expect(shown).toEqual(["taza0 false", "wait", "café4 true", "café5 true", "taza4 true", "end"]);
});

test.each([
  [
    "words are asked without example sentences",
    EXAMPLES,
    "café4 taza4",
    ["café4 false", "taza4 false"],
  ],
  ["questions about sentences are left out", CAPTIONS, "1001010 café4", ["café4 true"]],
])("%s if the sentences can't be downloaded", async (_, call, steps, expected) => {
  // Words can be asked without sentences and stay in the plan, but a caption without words is
  // removed. In the second case the examples still arrive, hence "café4 true".
  standin.control.injectFault(call, { kind: "refuse", status: 500 });
  await run(steps);
  await walkToEnd();
  expect(shown).toEqual([...expected, "end"]);
});

test("a quiz continues without the missing sentences if the server doesn't respond for a few seconds", async () => {
  for (const call of [EXAMPLES, CAPTIONS]) standin.control.injectFault(call, { kind: "silent" });
  // Takes about five seconds, because neither question can be asked before the quiz gives up on
  // the sentences. That is why this test has a longer time limit.
  await run("1001010 café4");
  game.next();
  await expect.poll(() => shown, { timeout: 8000 }).toEqual(["café4 false", "end"]);
}, 15_000);

/** Makes the second database read fail, which comes after the download. */
async function failSecondRead(): Promise<void> {
  const { ComprehensibleFetcher } = await import("@/database/captions/ComprehensibleFetcher");
  // The first read happens when the quiz loads what is on the device. It finds nothing, and the
  // read after the download fails.
  vi.spyOn(ComprehensibleFetcher.prototype, "fetchByDefinitionIDs")
    .mockResolvedValueOnce([])
    .mockRejectedValueOnce(new Error("The file is damaged"));
}

test("a quiz continues without sentences if they can't be read from the database", async () => {
  await failSecondRead();
  // The failed read stops the completion before any event is changed. So café stays without
  // sentences, and the caption without words is left out.
  await run("taza0 1001010 café4");
  await game.allSentencesCame();
  await walkToEnd();
  expect(shown).toEqual(["taza0 false", "café4 false", "end"]);
});

test.each<[string, () => unknown]>([
  ["download", () => standin.control.injectFault(CAPTIONS, { kind: "refuse", status: 500 })],
  ["database read", failSecondRead],
])("a quiz with only sentences starts at the second try if the first %s fails", async (_, fail) => {
  await fail();
  // No question is left without the sentence, so the error reaches the caller instead of only
  // being logged.
  await expect(run("1001010")).rejects.toThrow();
  expect(shown).toEqual([]);
  // Starts over with a new game and a new loader, which know nothing of the failed try.
  await run("1001010");
  expect(shown).toHaveLength(1);
});
