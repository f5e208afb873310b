import { DateManager } from "@/core/helpers/DateManager";
import { User } from "@/core/session/User";
import { UserRole } from "@/core/session/UserRole";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { addMissingIndexes } from "@/database/file/addMissingIndexes";
import { FluencyFetcher } from "@/database/fluency/FluencyFetcher";
import { SystemFlashcardsRefresher } from "@/database/review/SystemFlashcardsRefresher";
import { installDatabase } from "@/database/testing/installDatabase";
import { VocabFetcher } from "@/database/vocabulary/VocabFetcher";
import { sqlite } from "@/platform/sqlite/index.node";
import type { SqliteConnection } from "@/platform/sqlite/types";
import { compare } from "./compare";

const LEARNER = 11;
const NOW = new DateManager().currentTimestamp();
const DAY = 86_400;

const TABLES: Record<string, [count: number, row: Record<string, string>]> = {
  QVDefinition: [
    40_000,
    {
      pk: "i",
      entity_simpl: "'word ' || i",
      entity_trad: "'word ' || i",
      engdefinition: "'meaning ' || i",
      partofspeech_id: "i % 8 + 1",
      use_examples: "1",
      has_examples: "1",
    },
  ],
  QVVocab: [
    30_000,
    {
      pk: "i",
      user: `${LEARNER}`,
      definition: "i",
      adddate: `${NOW} - i * 1000`,
      isvisible: "1",
      isalreadyknown: "i % 10 = 0",
      addedbyuser: "1",
    },
  ],
  QVCaption: [
    120_000,
    {
      pk: "i",
      content: "i / 12",
      starttime: "i % 12 * 5",
      stoptime: "i % 12 * 5 + 4",
      engtext: "'The sentence number ' || i",
      hash: "i",
      words_count: "7",
      unique_words: "6",
    },
  ],
  QVFluency: [
    40_000,
    {
      pk: "i",
      definition: "iif(i <= 28000, i, NULL)",
      caption: "iif(i <= 28000, NULL, i)",
      l1_corr_quiz: "3",
      l2_corr_quiz: "1",
      l1_incorr_quiz: "1",
      l2_incorr_quiz: "0",
      alreadyknown: "0",
      ef: "2.5",
      interval: "20",
      iteration: "4",
      due: `${NOW} + (i % 20 - 2) * ${DAY}`,
      last_answer: `${NOW} - i * 500`,
    },
  ],
};

const FIRST_WORDS = `SELECT d.pk, phrasepinyin, entity_simpl, entity_trad, engdefinition, extrainfo, gender,
  use_examples, has_examples, audio, partofspeech_id, person_id, quantity_id, tense_id, style_id
  FROM QVVocab v JOIN QVDefinition d ON d.pk = v.definition
  WHERE v.user = ${LEARNER} AND v.isalreadyknown = 0 AND v.isvisible = 1
  ORDER BY v.adddate DESC LIMIT 100`;
/** The numbers of words to learn, known words, words to review, and captions to review. */
const COUNTS = [
  `SELECT count(*) FROM QVVocab WHERE user = ${LEARNER} AND isalreadyknown = 0 AND isvisible = 1`,
  `SELECT count(*) FROM QVVocab WHERE user = ${LEARNER} AND isalreadyknown = 1`,
  `SELECT count(*) FROM QVFluency f JOIN QVVocab v ON v.definition = f.definition AND v.user = ${LEARNER}
   WHERE f.due <= ${NOW} AND f.l1_corr_quiz > 0 AND v.isalreadyknown = 0`,
  `SELECT count(DISTINCT c.hash) FROM QVFluency f JOIN QVCaption c ON c.pk = f.caption
   WHERE f.due <= ${NOW} AND f.l1_corr_quiz > 0`,
];
const SCREEN = Array.from({ length: 15 }, (_, i) => i * 1000 + 1);

let connection: SqliteConnection;

beforeAll(async () => {
  User.setCurrent(new User(LEARNER, "Ana", "ana@example.com", 1, new UserRole("student")));
  await installDatabase();
  const path = (await DatabaseFactory.getPathToCurrentDatabase()) ?? "";
  await DatabaseFactory.forceCloseDatabase();
  await addMissingIndexes(path);
  connection = await sqlite.open(path);
  for (const [table, [count, row]] of Object.entries(TABLES)) {
    await connection.run(`DELETE FROM ${table}`);
    await connection.run(
      `WITH RECURSIVE numbers(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM numbers WHERE i < ${count})
       INSERT INTO ${table} (${Object.keys(row)}) SELECT ${Object.values(row)} FROM numbers`,
    );
  }
});
afterAll(async () => {
  await connection.close();
  await DatabaseFactory.forceCloseDatabase();
});

test("time of queries after years of use: 30,000 words, 40,000 answers, 120,000 captions", async () => {
  await compare("the numbers of words and captions to learn and review", 1.5, {
    ours: () => new SystemFlashcardsRefresher().refresh(),
    bare: async () => {
      for (const text of COUNTS) await connection.all(text);
    },
  });
  await compare("the progress of the 15 words on a screen", 2, {
    repeat: 100,
    ours: () => new FluencyFetcher(LEARNER).fetchDefinitionsFluencyWithIds(SCREEN),
    bare: () => connection.all(`SELECT * FROM QVFluency WHERE definition IN (${SCREEN})`),
  });
  await compare("the first 100 words of the vocabulary", 1.5, {
    ours: () => new VocabFetcher().loadVocab(LEARNER, undefined, 100),
    bare: () => connection.all(FIRST_WORDS),
  });
});
