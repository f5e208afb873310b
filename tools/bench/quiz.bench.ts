/*
 * Times two things against a bare counterpart: planning a quiz from a large reviewed vocabulary,
 * and getting from a question to the card of its word. The first test runs in Node on a database
 * that beforeAll fills, and sets the app's planning beside one SQL count over the same rows, read
 * through a connection of its own. The second test uses none of those rows: it drives the exported
 * web app in a browser against a local server, and slows down the processor once the quiz is open.
 */
import { DateManager } from "@/core/helpers/DateManager";
import { User } from "@/core/session/User";
import { UserRole } from "@/core/session/UserRole";
import { EntityType } from "@/core/shared/EntityType";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { EntityCreator } from "@/database/entities/EntityCreator";
import { installDatabase } from "@/database/testing/installDatabase";
import { sqlite } from "@/platform/sqlite/index.node";
import type { SqliteConnection } from "@/platform/sqlite/types";
import { loadPlanMaterial } from "@/quiz/plan/planMaterial";
import { QuizGamePlan } from "@/quiz/plan/QuizGamePlan";
import { settingsWith } from "@/quiz/testing/records";
import { openDetails, press, signIn } from "../../e2e/steps";
import { createStandin } from "../../standin/createStandin";
import { openBrowser } from "../browser";
import { WEB_FOLDER } from "../exportApp";
import { prepareWebApp } from "../prepareWebApp";
import { compare, median } from "./compare";
import { FRAME, prepareMeasuring, printDelay, SLOWER, timeBarePress, timePress } from "./pageTimes";

const LEARNER = 11;
const WORDS = 30_000;
const NOW = new DateManager().currentTimestamp();

/**
 * Each value is an SQL expression over i, the row's number from 1 to WORDS, so one INSERT can fill
 * a whole table. The definition columns and the pk of QVDefinition all equal i, which joins the
 * tables one to one. due runs from two days before NOW to 17 days after it: i = 1 gives 1 - 2, one
 * day ago, and i = 39 gives 19 - 2, in 17 days. Three words of twenty, 4,500 in all, are therefore
 * due by NOW.
 */
const TABLES: Record<string, Record<string, string>> = {
  QVDefinition: {
    pk: "i",
    entity_trad: "'word ' || i",
    engdefinition: "'meaning ' || i",
    partofspeech_id: "i % 8 + 1",
    use_examples: "1",
    has_examples: "1",
  },
  QVVocab: {
    pk: "i",
    user: `${LEARNER}`,
    definition: "i",
    adddate: "i",
    isvisible: "1",
    isalreadyknown: "0",
  },
  QVFluency: {
    pk: "i",
    definition: "i",
    l1_corr_quiz: "0",
    l2_corr_quiz: "i % 4 + 1",
    ef: "2.5",
    interval: "20",
    iteration: "4",
    due: `${NOW} + (i % 20 - 2) * 86400`,
  },
};

/** The minimal query for comparison: reads each word and its answers once. */
const ANSWERED = `SELECT count(*) FROM QVVocab v
  JOIN QVDefinition d ON d.pk = v.definition AND d.use_examples = 1 AND d.has_examples = 1
  JOIN QVFluency f ON f.definition = v.definition
  WHERE v.user = ${LEARNER} AND v.isalreadyknown = 0 AND v.isvisible = 1 AND f.l2_corr_quiz > 0`;

let connection: SqliteConnection;

beforeAll(async () => {
  User.setCurrent(new User(LEARNER, "Ana", "ana@example.com", 1, new UserRole("user")));
  await installDatabase();
  const database = await CurrentDatabase.get();
  for (const [table, row] of Object.entries(TABLES)) {
    await database.execute(`DELETE FROM ${table}`);
    // The recursion ends at WORDS itself: row 29,999 still adds 30,000, and that one adds nothing.
    // Keys and values of a row come out in the same order, and the template joins arrays with
    // commas, so columns and expressions match.
    await database.execute(
      `WITH RECURSIVE numbers(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM numbers WHERE i < ${WORDS})
       INSERT INTO ${table} (${Object.keys(row)}) SELECT ${Object.values(row)} FROM numbers`,
    );
  }
  connection = await sqlite.open((await DatabaseFactory.getPathToCurrentDatabase()) ?? "");
});
afterAll(async () => {
  await connection.close();
  await DatabaseFactory.forceCloseDatabase();
});

test("time to plan a quiz", async () => {
  const settings = settingsWith();
  await compare("a quiz planned from 30,000 reviewed words", 2.5, {
    ours: async () => {
      const material = await loadPlanMaterial(EntityCreator.getVocabEntity(), settings);
      const plan = await new QuizGamePlan(settings).prepare(EntityType.VOCAB, material);
      // A plan with fewer questions would have taken less work, so its time would say little.
      expect(plan).toHaveLength(settings.limits.review);
    },
    bare: () => connection.all(ANSWERED),
  });
});

const QUESTIONS = 8;

test("time until the card of an unknown word is shown", async () => {
  await prepareWebApp();
  const standin = await createStandin({ staticFolder: WEB_FOLDER });
  const browser = await openBrowser();
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  // Has to come before goto, because an init script only runs in documents that load after it was
  // added.
  await page.addInitScript(prepareMeasuring);
  await page.goto(standin.url);
  await signIn(page, "ana");
  await openDetails(page);
  await press(page, "Quiz");
  await page.getByRole("button", { name: "Quit" }).waitFor();
  const processor = await page.context().newCDPSession(page);
  await processor.send("Emulation.setCPUThrottlingRate", { rate: SLOWER });

  const card = page.getByRole("button", { name: /^(Show definition|Ok, got it|Continue)$/ });
  const question = page.getByRole("button", { name: "Don't know" });
  const times = { ours: [] as number[], bare: [] as number[] };
  while (times.ours.length < QUESTIONS) {
    // isVisible() answers at once, without waiting, so one of the two buttons has to be there
    // first. A card that is already open is only clicked away and isn't timed.
    await question.or(card).waitFor();
    if (await question.isVisible()) {
      times.bare.push(await timeBarePress(page, `bare ${times.bare.length}.`));
      // After "Don't know", the card of the word comes next.
      times.ours.push(await timePress(page, () => question.click(), "Show definition"));
    } else await card.click();
    await page.waitForTimeout(500);
  }
  printDelay("the next question", FRAME, median(times.ours), median(times.bare));
  await browser.close();
  await standin.close();
});
