/*
 * Guards the speed of frequent queries by asking SQLite how it would run them. The setup removes
 * the plain indexes from the installed file and lets `addMissingIndexes` put them back, so the
 * plans depend on what that function creates. Each query is then explained rather than run, and
 * the test fails if a step reads a whole table or index. To cover another query, add it to the
 * table with a short description.
 */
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

/**
 * Explaining a query doesn't read its rows, so neither this learner nor the other IDs below have
 * to exist.
 */
const LEARNER = 7;

/** Drops all indexes except for primary keys and unique ones, as if the file never had others. */
async function dropPlainIndexes(path: string): Promise<void> {
  const database = await sqlite.open(path);
  // SQLite stores no SQL text for the indexes it creates itself for keys, so they don't match.
  // Those made with CREATE UNIQUE INDEX don't match the pattern either.
  const plain = "SELECT name FROM sqlite_master WHERE type = 'index' AND sql LIKE 'CREATE INDEX%'";
  for (const { name } of await database.all(plain)) await database.run(`DROP INDEX ${name}`);
  await database.close();
}

// The order matters: the file must be installed before its indexes can be dropped, and they must
// be gone before `addMissingIndexes` runs, or indexes that came with the file could hide one that
// it fails to create.
beforeAll(async () => {
  await installDatabase();
  const path = DatabaseFactory.getPathResolver().getPathToInstalledFileForLanguageCode("es-en");
  await dropPlainIndexes(path);
  await addMissingIndexes(path);
  // The second call checks that the function can run again on a file that already has the indexes.
  await addMissingIndexes(path);
});
afterAll(() => DatabaseFactory.forceCloseDatabase());

test.each<[string, SQL<unknown>]>([
  ["captions of several videos", new SQLCaption({ idsOnly: true }, { contentIDs: [1, 2] })],
  ["captions between two positions", new SQLContentCaptions(1, 0, 60)],
  ["captions that contain a definition", new SQLContentCaptionsForDefinition(1, 2)],
  ["captions with the same sentence", new SQLSimilarCaptions("hash")],
  ["words of captions", new SQLCaptionsWords([1, 2])],
  ["words of examples", new SQLExamplesWords(["a", "b"])],
  ["the video or audio of a caption", new SQLContentByCaption(1)],
  ["definitions that captions teach", new SQLCaptionsFeaturedDefinitions([1, 2])],
  ["meanings of a word", new SQLDefinitionsListByWord("casa")],
  ["examples", new SQLExamplesListByDefinitions([1, 2])],
  ["definitions of a set", new SQLFlashcardDefinitions([1])],
  ["words of a set", new SQLFlashcardWords([1])],
  ["the vocabulary", new SQLVocabDefinitionsIDs(LEARNER)],
  ["one word of the vocabulary", new SQLVocabDefinitionsCount(LEARNER, 1, undefined, 2)],
  [
    "the fluency of some words",
    new SQLAllFluency(SQLAllFluencyType.DEFINITION, false, LEARNER, [1]),
  ],
  [
    "the fluency of some words for the server",
    new SQLFluencyStandings(SQLAllFluencyType.DEFINITION, [1]),
  ],
  [
    "the fluency of some captions for the server",
    new SQLFluencyStandings(SQLAllFluencyType.CAPTION, [1]),
  ],
  ["the fluency of some captions", new SQLAllFluency(SQLAllFluencyType.CAPTION, false, 0, [1])],
  [
    "words due for review",
    new SQLReadyForReviewDefinitions(new DateManager().currentTimestamp(), LEARNER),
  ],
  ["alternative words for a definition", new SQLAlternativeWordsForDefinition(1)],
  ["the rating of an item", new SQLRatingForEntity("content", 1)],
])("the query that reads %s needs no full table scan", async (_, query) => {
  // The values are passed along because the text contains placeholders for them.
  const { text, values } = query.toSqlString();
  const plan = await CurrentDatabase.getList<{ detail: string }>(
    `EXPLAIN QUERY PLAN ${text}`,
    values,
  );
  const steps = plan.map(({ detail }) => detail);
  // SCAN at the start of a step means that SQLite goes through a whole table or index, while
  // SEARCH jumps to matching rows. AUTOMATIC may appear anywhere in a step: there SQLite builds a
  // temporary index for this one query, which also means reading the table. Comparing with an
  // empty list, rather than checking a length, shows the offending steps when the test fails.
  expect(steps.filter((step) => /^SCAN|AUTOMATIC/.test(step))).toEqual([]);
});
