/*
 * Plays answers and syncs on a simulated device while the server already holds another device's
 * answers to the same word. Each row of the table is one sequence of steps, run strictly in order
 * against a fresh world. At the end, the server's state and the device's own fluency table must
 * both show the sum of all answers, with none lost or counted twice.
 */
import type { Http } from "@/platform/http/types";
import { bundleApp } from "../testing/bundleApp";
import { SimulatedWorld } from "../testing/SimulatedWorld";

const WORD = 1;
const DAY = 86_400;

/** The state that another device has sent to the server, after four answers. */
const KNOWN = {
  ...{ entity: WORD, type: "word", EF: 2.5, interval: 8, iteration: 5, last_answer: 1755600000 },
  ...{ l1_correct_quiz: 0, l1_incorrect_quiz: 0, l2_correct_quiz: 3, l2_incorrect_quiz: 1 },
  due: 1756200000,
};

/**
 * Each step is an answer by the learner or a sync. "known" marks the word as known. "lost" is a
 * sync in which the response to the sent answers is lost.
 */
test.each<[what: string, row: { steps: string[]; right: number; wrong: number; due?: number }]>([
  [
    "this device sends a right answer",
    { steps: ["right", "sync"], right: 4, wrong: 1, due: KNOWN.due },
  ],
  [
    "this device sends three right answers in two syncs",
    { steps: ["right", "right", "sync", "right", "sync"], right: 6, wrong: 1 },
  ],
  [
    "an answer is sent twice because the response was lost",
    { steps: ["right", "lost", "sync", "sync"], right: 4, wrong: 1 },
  ],
  [
    "the learner answers again after a lost response",
    { steps: ["right", "lost", "right", "sync"], right: 5, wrong: 1 },
  ],
  [
    "the learner answers a word and then marks it as known",
    { steps: ["right", "known", "sync"], right: 4, wrong: 1, due: KNOWN.due },
  ],
  [
    "the response is lost after the learner marked a word as known",
    { steps: ["right", "known", "lost", "sync"], right: 4, wrong: 1 },
  ],
  [
    "this device sends a wrong answer",
    { steps: ["wrong", "sync"], right: 3, wrong: 2, due: 1755680400 + DAY },
  ],
])("the answers from two devices are added up if %s", async (_what, row) => {
  const world = new SimulatedWorld(await bundleApp());
  let isLost = false;
  // The server handles the request before the error is thrown, so in a "lost" step it keeps the
  // answers although the device sees a failure.
  const send: Http["send"] = async (...call) => {
    const response = await world.server.respond(...call);
    // `FluencySyncUnit` first sends an empty request to fetch news. That one has to get through
    // even in a "lost" step, because the unit sends its answers only after it has succeeded.
    const isTelling = call[0].includes("user-fluency") && !/"fluency":\[\]/.test(`${call[1].body}`);
    if (isLost && isTelling) throw new TypeError("Network request failed");
    return response;
  };
  const { app, device } = await world.addDevice({ send });
  const token = world.server.state.tokens.issue("access", world.server.learner.account.id);
  // Sent after the device was added, so the device learns of these answers only through a sync
  // step. The expected counts start from them: 3 right and 1 wrong, so "right, right, sync, right,
  // sync" gives 6 and 1.
  await world.server.respond(
    "http://server/spanish/api/mobile/313100/access/?action=user-fluency",
    {
      method: "POST",
      headers: { Authorization: `Bearer ${token}` },
      body: JSON.stringify({ date: 0, fluency: [KNOWN], captions: [] }),
    },
  );

  const answer = async (kind: string) => {
    const typed = { tq2: true, tq3: true };
    const settings = {
      ...app.SettingsFactory.quizSettings().getSettings(),
      typeQuestions: { learn: typed, review: typed },
    };
    const srsSettings = app.SettingsFactory.srsSettings().getSettings();
    const event = { definition: { id: WORD }, round: 4, section: "new" };
    const saver = new app.AnswerSaver(settings, srsSettings);
    // Marking a word as known adds nothing to the counters, which is why "right, known, sync" ends
    // with 4 right answers and not 5.
    await (kind === "known"
      ? saver.saveAlreadyKnown(event as never)
      : saver.saveResult(event as never, kind === "right"));
  };
  for (const step of row.steps) {
    // Set again for each step, so the sync after a "lost" one receives its response.
    isLost = step === "lost";
    const isAnswer = ["right", "wrong", "known"].includes(step);
    const manager = app.SynchronizeManager.getInstance();
    await world.time.until(isAnswer ? answer(step) : manager.syncUnit(app.SyncUnit.FLUENCY));
    await world.time.pass(1000);
  }
  const states = world.server.learner.getStates("es-en");
  const rows = await device.read("SELECT * FROM QVFluency");
  await world.end();
  expect(states.get(`es-en answer ${WORD}`)).toBe(`0 ${row.right}`);
  // `toMatchObject` also compares the length of the array, so a second row for the word would fail
  // here.
  expect(rows).toMatchObject([{ l2_corr_quiz: row.right, l2_incorr_quiz: row.wrong }]);
  // A right answer leaves the other device's later date, 1756200000, in place. A wrong one brings
  // it forward to 1755680400 + 86400 = 1755766800.
  if (row.due) expect(rows).toMatchObject([{ due: row.due }]);
});
