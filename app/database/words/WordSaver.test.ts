/*
 * Tests the saving of words against a real database, reading the results back through
 * `WordsFetcher`. One saver and one installed database serve all tests, so the word table is
 * emptied before each of them. The cases cover missing lists, parallel saves and row IDs that
 * captions and examples both use.
 */
import { DatabaseFactory } from "../DatabaseFactory";
import { DatabaseToolsFactory } from "../DatabaseToolsFactory";
import { fillDatabase } from "../testing/fillDatabase";
import { installDatabase } from "../testing/installDatabase";
import { type ServerWordType, WordSaver } from "./WordSaver";
import { WordsFetcher } from "./WordsFetcher";

let saver: WordSaver;
beforeAll(async () => {
  await installDatabase();
  const { inserter, remover } = await DatabaseToolsFactory.getAllTools();
  saver = new WordSaver(inserter, remover);
});
// An empty list of rows clears the table without adding any.
beforeEach(() => fillDatabase({ QVWord: [] }));
afterAll(() => DatabaseFactory.forceCloseDatabase());

/**
 * Neither `id` nor `uuid` is set by default, so each test passes the key that fits a caption or an
 * example.
 */
const word = (order: number, keys: Partial<ServerWordType>): ServerWordType => ({
  order,
  type: "word",
  simplified: "sol",
  traditional: "sol",
  pinyin: "",
  featured: 1,
  ignored: 0,
  definition_id: 3,
  remove_space: 0,
  ...keys,
});

test("a caption keeps its words if the server sends no new list", async () => {
  const caption = (id: number, ...words: number[]) => ({
    id,
    words: words.map((pk) => word(-pk, { id: pk })),
  });
  await saver.saveForCaptions([caption(1, 17, 18), caption(2, 19), caption(3, 20)]);
  // Caption 1 gets a shorter list and loses word 17, the empty list of caption 2 removes word 19,
  // and caption 3 has no list, so word 20 stays.
  await saver.saveForCaptions([caption(1, 18), { id: 2, words: [] }, { id: 3 }]);
  const words = await new WordsFetcher().fetchWordsByCaptionsIDs([1, 2, 3]);
  // The position is the negative ID, so 20 at -20 comes before 18 at -18.
  expect(words.map(({ id, wordId }) => [id, wordId])).toEqual([
    [20, "capt_20"],
    [18, "capt_18"],
  ]);
});

test("an example that is saved several times at once has each word only once", async () => {
  const example = { id: "e1", words: [word(1, { uuid: "a" }), word(2, { uuid: "b" })] };
  // Covers a repeated example within one call and two calls that overlap.
  await Promise.all([saver.saveForExamples([example, example]), saver.saveForExamples([example])]);
  const words = await new WordsFetcher().fetchWordsByExamplesUUIDs(["e1"]);
  expect(words.map(({ wordId }) => wordId)).toEqual(["a", "b"]);
});

test("saving the words of captions doesn't delete the words of examples", async () => {
  const caption = { id: 1, words: [word(1, { id: 1 }), word(2, { id: 2 })] };
  for (const id of ["e1", "e2"]) {
    // Removes the caption's words first, so that SQLite may give their row IDs to the words of the
    // example. The caption then comes back with IDs 1 and 2 and needs them again.
    await saver.saveForCaptions([{ id: 1, words: [] }]);
    const words = [word(1, { uuid: `${id}a` }), word(2, { uuid: `${id}b` })];
    await saver.saveForExamples([{ id, words }]);
    await saver.saveForCaptions([caption]);
  }
  const ofExamples = await new WordsFetcher().fetchWordsByExamplesUUIDs(["e1", "e2"]);
  // Both examples have words at positions 1 and 2, so the two first words come first, sorted by
  // word ID, and then the two second ones.
  expect(ofExamples.map(({ wordId }) => wordId)).toEqual(["e1a", "e2a", "e1b", "e2b"]);
  const ofCaptions = await new WordsFetcher().fetchWordsByCaptionsIDs([1]);
  expect(ofCaptions.map(({ wordId }) => wordId)).toEqual(["capt_1", "capt_2"]);
});
