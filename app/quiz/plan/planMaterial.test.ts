/*
 * Checks that `loadPlanMaterial`, which loads only part of the words, leads to the same quiz as
 * `loadMaterial`, which loads all of them. `fill` creates 3000 words in a mix of states, and both
 * materials then go through `QuizGamePlan` with the same settings. Reviews are random, so the last
 * test compares proportions instead of the exact words. The current user must be set before
 * anything is loaded or planned, as both read the ID from there.
 */
import { DateManager } from "@/core/helpers/DateManager";
import { User } from "@/core/session/User";
import { UserRole } from "@/core/session/UserRole";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import type { Entity } from "@/database/entities/Entity";
import { EntityCreator } from "@/database/entities/EntityCreator";
import { installDatabase } from "@/database/testing/installDatabase";
import { QuizEventSection } from "../events/QuizEventSection";
import { settingsWith } from "../testing/records";
import { loadPlanMaterial } from "./planMaterial";
import { QuizGamePlan } from "./QuizGamePlan";
import { loadMaterial } from "./QuizMaterial";

const LEARNER = 7;
/**
 * Taken once, so that the due dates in `STATES` and in the last test share one reference time.
 */
const NOW = new DateManager().currentTimestamp();
const { NOT_UNDERSTOOD } = QuizEventSection;

/**
 * SQL for a row of `QVFluency`: the number of right answers about the transcription, the number
 * about the written form, and the due date. Words that were never asked have no row.
 */
const STATES = {
  unseen: undefined,
  failed: "0, 0, NULL",
  halfNew: `i % 5, 0, ${NOW} - i % 90`,
  due: `0, 1 + i % 4, ${NOW} - i % 90`,
  begun: `i % 3, 1 + i % 2, ${NOW} + 1000 + i`,
  understood: `3, 3 + i % 2, ${NOW} + 1000 + i`,
};

beforeAll(async () => {
  await installDatabase();
  User.setCurrent(new User(LEARNER, "Ana", "ana@example.com", 1, new UserRole("student")));
});
afterAll(() => User.unsetCurrent());

/**
 * Inserts a row for each `i` from 1 to 3000 that meets the condition. `values` and `condition` are
 * SQL expressions that can use `i`.
 */
async function insert(table: string, columns: string, values: string, condition = "TRUE") {
  await CurrentDatabase.execute(
    `WITH RECURSIVE numbers(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM numbers WHERE i < 3000)
     INSERT INTO ${table} (${columns}) SELECT ${values} FROM numbers WHERE ${condition}`,
  );
}

/** Fills the database with words. Each word is in one of the given states, in mixed order. */
async function fill(states: readonly (keyof typeof STATES)[]): Promise<void> {
  // Rows of an earlier case would otherwise mix with the states of this one.
  for (const table of ["QVDefinition", "QVVocab", "QVFluency"])
    await CurrentDatabase.execute(`DELETE FROM ${table}`);
  // Every 13th word has no examples, so a quiz can't ask for it, and a partial load must not count
  // on it.
  await insert(
    "QVDefinition",
    "pk, entity_trad, use_examples, has_examples",
    "i, i, 1, i % 13 > 0",
  );
  // The dates are scattered so that the order of adding differs from the order of IDs. Every 17th
  // word is invisible and every 19th is already known.
  await insert(
    "QVVocab",
    "definition, user, adddate, isvisible, isalreadyknown",
    `i, ${LEARNER}, i * 7919 % 1009, i % 17 > 0, i % 19 = 0`,
  );
  for (const [index, state] of states.entries()) {
    // Unseen words keep their share of the IDs but get no row, which is what makes them new.
    if (!STATES[state]) continue;
    const columns = "definition, l1_corr_quiz, l2_corr_quiz, due";
    // Spreads the states evenly over the IDs. With four states, words 1, 2, 3 and 4 get the states
    // at index 3, 2, 1 and 0, and then it repeats.
    await insert(
      "QVFluency",
      columns,
      `i, ${STATES[state]}`,
      `i * 31 % ${states.length} = ${index}`,
    );
  }
}

const written = settingsWith();
const both = settingsWith({ usePinyinQuestions: true });
/**
 * A limit of 0 counts as set and isn't replaced by the default. As no new words are taken, due
 * words are limited by `review`, which is 4, not by `reviewWithNew`, which is 9.
 */
const noNew = settingsWith({ limits: { new: 0, review: 4, reviewWithNew: 9, oneByOne: 30 } });
/**
 * With no due words let through and none new, the quiz falls back to partly learned words.
 */
const noReview = settingsWith({ limits: { new: 8, review: 0, reviewWithNew: 0, oneByOne: 30 } });

test.each([
  [
    "new, due, partly learned and understood words",
    ["unseen", "due", "begun", "understood"],
    written,
  ],
  ["failed, due and partly learned words", ["failed", "halfNew", "due", "begun"], written],
  [
    "failed, due and partly learned words and their transcriptions",
    ["failed", "halfNew", "due", "begun"],
    both,
  ],
  ["due and partly learned words, but no new ones,", ["unseen", "due", "begun"], noNew],
  [
    "due, partly learned and understood words and their transcriptions",
    ["halfNew", "due", "begun", "understood"],
    both,
  ],
  ["partly learned and understood words", ["begun", "understood"], written],
  [
    "partly learned and understood words, but no new ones,",
    ["unseen", "begun", "understood"],
    noNew,
  ],
  [
    "partly learned and understood words, but no due ones,",
    ["due", "begun", "understood"],
    noReview,
  ],
  ["understood words and their transcriptions", ["understood"], both],
] as const)(
  "a quiz about %s asks for the same words, whether all words or only the needed ones are loaded",
  async (_words, states, settings) => {
    await fill(states);
    const entity = (await EntityCreator.getByTag("vocab-0")) as Entity;
    const askedOf = async ({ definitions }: Awaited<ReturnType<typeof loadMaterial>>) => {
      const plan = await new QuizGamePlan(settings).prepare(entity.type, {
        definitions,
        captions: [],
      });
      // A new word occurs several times in a plan, on its card and in its questions, hence the set
      // below.
      const words = plan.map(({ definition, section }) => `${section} ${definition?.id}`);
      // The order of the other sections is random, so it isn't compared.
      return plan[0]?.section === NOT_UNDERSTOOD ? words : [...new Set(words)].sort();
    };
    const all = await loadMaterial(entity, settings);
    const part = await loadPlanMaterial(entity, settings);
    // Makes sure that the partial load is really much smaller; otherwise the comparison would
    // prove little.
    expect(part.definitions.length).toBeLessThan(all.definitions.length / 5);
    // Many words share a due date because `i % 90` repeats, so both materials must also agree on
    // which of them come first when the limit cuts the list.
    expect(await askedOf(part)).toEqual(await askedOf(all));
  },
);

test("a review picks words and sentences in proportion to how many are due", async () => {
  await fill(["due"]);
  const sentence = "pk, hash, words_count, unique_words, arewordsdownl";
  await insert("QVCaption", sentence, "i, i, 3, 3, 1", "i % 2 = 0");
  // This has to follow `fill`, which empties `QVFluency`. Only even numbers are used, giving 1500
  // sentences beside the words.
  await insert("QVFluency", "caption, l2_corr_quiz, due", `i, 1, ${NOW} - i`, "i % 2 = 0");
  const entity = (await EntityCreator.getByTag("rfr-0")) as Entity;
  const all = await loadMaterial(entity, written);
  const part = await loadPlanMaterial(entity, written);
  expect(part.definitions.length + part.captions.length).toBe(300);
  const share = all.captions.length / (all.captions.length + all.definitions.length);
  // The pick is random, so the share may be off by 0.15, which is 45 of 300 items.
  expect(Math.abs(part.captions.length / 300 - share)).toBeLessThan(0.15);
  const words = new Set(all.definitions.map(({ id }) => id));
  // The partial load may not bring in a word that the full load leaves out.
  expect(part.definitions.filter(({ id }) => !words.has(id))).toEqual([]);
});
