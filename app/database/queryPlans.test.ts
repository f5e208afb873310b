import { DateManager } from "@/core/helpers/DateManager";
import { sqlite } from "@/platform/sqlite/index.node";
import { CurrentDatabase } from "./CurrentDatabase";
import {
  SQLCaption,
  SQLContentCaptions,
  SQLContentCaptionsForDefinition,
  SQLSimilarCaptions,
} from "./captions/captionQueries";
import { SQLContentByCaption } from "./content/contentQueries";
import { DatabaseFactory } from "./DatabaseFactory";
import {
  SQLAlternativeWordsForDefinition,
  SQLCaptionsFeaturedDefinitions,
  SQLDefinitionsListByWord,
  SQLFlashcardDefinitions,
} from "./definitions/definitionQueries";
import { SQLExamplesListByDefinitions } from "./definitions/ExamplesFetcher";
import { addMissingIndexes } from "./file/addMissingIndexes";
import { SQLFlashcardWords } from "./flashcards/flashcardQueries";
import { SQLAllFluency, SQLAllFluencyType, SQLFluencyStandings } from "./fluency/fluencyQueries";
import type { SQL } from "./queries/SQL";
import { SQLRatingForEntity } from "./ratings/RatingFetcher";
import { SQLReadyForReviewDefinitions } from "./review/SRSFetcher";
import { installDatabase } from "./testing/installDatabase";
import { SQLVocabDefinitionsCount, SQLVocabDefinitionsIDs } from "./vocabulary/vocabQueries";
import { SQLCaptionsWords, SQLExamplesWords } from "./words/wordQueries";

const LEARNER = 7;

/** Only leaves keys and unique indexes, the ones that every downloaded file has. */
async function dropPlainIndexes(path: string): Promise<void> {
  const database = await sqlite.open(path);
  const plain = "SELECT name FROM sqlite_master WHERE type = 'index' AND sql LIKE 'CREATE INDEX%'";
  for (const { name } of await database.all(plain)) await database.run(`DROP INDEX ${name}`);
  await database.close();
}

beforeAll(async () => {
  await installDatabase();
  const path = DatabaseFactory.getPathResolver().getPathToInstalledFileForLanguageCode("es-en");
  await dropPlainIndexes(path);
  await addMissingIndexes(path);
  await addMissingIndexes(path);
});
afterAll(() => DatabaseFactory.forceCloseDatabase());

test.each<[string, SQL<unknown>]>([
  ["captions of contents", new SQLCaption({ idsOnly: true }, { contentIDs: [1, 2] })],
  ["captions of a played part", new SQLContentCaptions(1, 0, 60)],
  ["captions with a definition", new SQLContentCaptionsForDefinition(1, 2)],
  ["captions with the same sentence", new SQLSimilarCaptions("hash")],
  ["words of captions", new SQLCaptionsWords([1, 2])],
  ["words of examples", new SQLExamplesWords(["a", "b"])],
  ["the content of a caption", new SQLContentByCaption(1)],
  ["what captions teach", new SQLCaptionsFeaturedDefinitions([1, 2])],
  ["meanings of a word", new SQLDefinitionsListByWord("casa")],
  ["examples", new SQLExamplesListByDefinitions([1, 2])],
  ["definitions of a set", new SQLFlashcardDefinitions([1])],
  ["words of a set", new SQLFlashcardWords([1])],
  ["the vocabulary", new SQLVocabDefinitionsIDs(LEARNER)],
  ["one word of the vocabulary", new SQLVocabDefinitionsCount(LEARNER, 1, undefined, 2)],
  ["answers to some words", new SQLAllFluency(SQLAllFluencyType.DEFINITION, false, LEARNER, [1])],
  ["how some words stand", new SQLFluencyStandings(SQLAllFluencyType.DEFINITION, [1])],
  ["how some captions stand", new SQLFluencyStandings(SQLAllFluencyType.CAPTION, [1])],
  ["answers to some captions", new SQLAllFluency(SQLAllFluencyType.CAPTION, false, 0, [1])],
  ["words due", new SQLReadyForReviewDefinitions(new DateManager().currentTimestamp(), LEARNER)],
  ["words that may be said in place of one", new SQLAlternativeWordsForDefinition(1)],
  ["the rating of an item", new SQLRatingForEntity("content", 1)],
])("%s: no table is read whole", async (_, query) => {
  const { text, values } = query.toSqlString();
  const plan = await CurrentDatabase.getList<{ detail: string }>(
    `EXPLAIN QUERY PLAN ${text}`,
    values,
  );
  const steps = plan.map(({ detail }) => detail);
  expect(steps.filter((step) => /^SCAN|AUTOMATIC/.test(step))).toEqual([]);
});
