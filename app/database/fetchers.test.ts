/*
 * Runs the database fetchers against one small database and compares their results with
 * hand-picked rows. The setup fixes the clock and the current learner, then fills the tables once;
 * the tests share these rows, so changing a row can alter several expected results. Many rows
 * exist only to be left out, for example because they are hidden, known, out of range or of
 * another type. The later tests cover titles, the review counts in the shared store and the
 * records that are sent for changed flashcard sets.
 */
import { User } from "@/core/session/User";
import { UserRole } from "@/core/session/UserRole";
import { SystemFlashcardsStore } from "@/core/stores/SystemFlashcardsStore";
import { fakeClock } from "@/platform/clock/index.node";
import { CurrentDatabase } from "./CurrentDatabase";
import { CaptionsFetcher } from "./captions/CaptionsFetcher";
import { ContentFetcher } from "./content/ContentFetcher";
import { CoursesFetcher } from "./courses/CoursesFetcher";
import { DatabaseFactory } from "./DatabaseFactory";
import { DefinitionsFetcher } from "./definitions/DefinitionsFetcher";
import { ExamplesFetcher } from "./definitions/ExamplesFetcher";
import { EntityCreator } from "./entities/EntityCreator";
import { EntityDataFetcher } from "./entities/EntityDataFetcher";
import { FlashcardsFetcher } from "./flashcards/FlashcardsFetcher";
import { FluencyFetcher } from "./fluency/FluencyFetcher";
import { SqlGetTopics } from "./genres/genreQueries";
import { PlaylistsFetcher } from "./playlists/PlaylistsFetcher";
import { SystemFlashcardsRefresher } from "./review/SystemFlashcardsRefresher";
import { fillDatabase } from "./testing/fillDatabase";
import { installDatabase } from "./testing/installDatabase";
import { VocabFetcher } from "./vocabulary/VocabFetcher";
import { TitlePreparator } from "./words/TitlePreparator";
import { WordsFetcher } from "./words/WordsFetcher";

const LEARNER = 7;
/**
 * In seconds, like the due dates below. The fake clock multiplies it by 1000, because it returns
 * milliseconds.
 */
const NOW = 1_000;
/**
 * More values than SQLite accepts as bound parameters in one statement by default (32,766), so
 * passing them one by one in a single query would fail.
 */
const MANY = Array.from({ length: 40_000 }, (_, i) => i);

/**
 * Definition 104 is the only one created with `has_examples` 0. It is expected neither in the
 * vocabulary nor among the words that a recording teaches.
 */
const definition = (pk: number, has_examples = 1) => ({ pk, use_examples: 1, has_examples });
/**
 * The arguments are mostly bare numbers, so mind their order: `word(2, 12, 101, 1, 2)` is word 2
 * in caption 12, with definition 101, featured, at position 2.
 */
const word = (
  pk: number,
  caption: number,
  definition: number,
  featured: number,
  ordering: number,
) => ({
  pk,
  caption,
  definition,
  featured,
  ordering,
  ignored: 0,
  wordid: `capt_${pk}`,
});
/**
 * The key doubles as the date on which the word was added, so reading from date 3 must return rows
 * 3 and 4, including the hidden row 3.
 */
const vocab = (pk: number, definition: number, isalreadyknown: number, isvisible: number) => ({
  pk,
  definition,
  isalreadyknown,
  isvisible,
  user: LEARNER,
  content: 1,
  adddate: pk,
});
/**
 * Two captions with the same `hash` count as the same sentence, as 12 and 14 do.
 */
const caption = (pk: number, starttime: number, stoptime: number, hash: string) => ({
  pk,
  starttime,
  stoptime,
  hash,
  content: 1,
  arewordsdownl: 1,
  words_count: 4,
  unique_words: 4,
});

beforeAll(async () => {
  fakeClock(() => NOW * 1000);
  User.setCurrent(new User(LEARNER, "Ana", "ana@example.com", 1, new UserRole("student")));
  await installDatabase();
  // Recording 1 plays from second 30 to 90. Caption 11 starts too early at 29, and 15 ends too
  // late at 90.0006, while 14 still fits at 90.0004 because of a small tolerance. By start time,
  // 13 (40), 12 (50) and 14 (80) remain. Fluency row 1 is due exactly at `NOW`, and row 4 one
  // second later. Playlist 3 has the last of the 40,000 UUIDs, so a list that is cut short would
  // miss it.
  await fillDatabase({
    QVContent: [
      {
        pk: 1,
        content_type: "audio",
        title_eng: "Café",
        startsec: 30,
        durationsec: 60,
        difficulty: 1,
        featured_words: 2,
      },
      { pk: 2, content_type: "video", title_eng: "Tren", difficulty: 4, featured_words: 0 },
    ],
    QVPlaylist: [{ pk: 3, uuid: "u39999" }],
    QVCaption: [
      caption(11, 29, 31, "a"),
      caption(12, 50, 60, "b"),
      caption(13, 40, 50, "c"),
      caption(14, 80, 90.0004, "b"),
      caption(15, 85, 90.0006, "d"),
    ],
    QVWord: [
      word(2, 12, 101, 1, 2),
      word(1, 12, 102, 1, 1),
      word(3, 13, 101, 1, 1),
      word(4, 11, 103, 1, 1),
      word(5, 13, 104, 1, 2),
    ],
    QVDefinition: [
      definition(101),
      definition(102),
      { ...definition(103), entity_trad: "OK", phrasepinyin: " " },
      definition(104, 0),
    ],
    QVVocab: [vocab(1, 101, 0, 1), vocab(2, 102, 1, 0), vocab(3, 103, 0, 0), vocab(4, 104, 0, 1)],
    QVFluency: [
      { pk: 1, definition: 101, due: NOW, l2_corr_quiz: 1, last_answer: 500, alreadyknown: 0 },
      { pk: 2, caption: 12, due: 10, l2_corr_quiz: 1, last_answer: 400, alreadyknown: 0 },
      { pk: 3, caption: 14, due: 20, l2_corr_quiz: 1, last_answer: 400, alreadyknown: 0 },
      {
        pk: 4,
        caption: 13,
        due: NOW + 1,
        l2_corr_quiz: 1,
        last_answer: 600,
        alreadyknown: 1,
        alknadddate: 600,
      },
    ],
    QVFlashcard: [
      { pk: 5, name: "Café", is_official: 0, date_publish: 1 },
      { pk: 10_000_000, name: "New", is_official: 0, date_publish: 2 },
      { pk: 6, name: "Official", is_official: 1 },
    ],
    QVFlashcardWord: [
      { flashcard: 5, definition: 101, date_added: 1, ordering: 1 },
      { flashcard: 5, definition: 102, date_added: 2, ordering: 1 },
    ],
    QVCourse: [
      { pk: 1, type: "course", difficulty: 1, title: "Level 1" },
      { pk: 2, type: "playlist", difficulty: 1, title: "Second" },
      { pk: 3, type: "playlist", difficulty: 1, title: "First" },
      { pk: 4, type: "playlist", difficulty: 1, title: "Of no course" },
    ],
    QVCourseEntity: [
      { course: 1, entity: 2, entity_type: "playlist", weight: 2, date: 1 },
      { course: 1, entity: 3, entity_type: null, weight: 1, date: 1 },
      { course: 2, entity: 5, entity_type: "deck", weight: 2, date: 1 },
      { course: 3, entity: 1, entity_type: "content", weight: 1, date: 1 },
      // A video with the same ID as a unit, and a set with the same ID as a playlist that is in no
      // course: neither may count as a unit.
      { course: 2, entity: 3, entity_type: "content", weight: 9, date: 1 },
      { course: 2, entity: 4, entity_type: "deck", weight: 3, date: 1 },
    ],
    QVExample: [{ pk: 1, uuid: "u1", definition: 101, ordering: 1 }],
    QVTopic: [
      { pk: 1, name: "Less", popularity: 1 },
      { pk: 2, name: "More", popularity: 2 },
    ],
  });
});
afterAll(() => DatabaseFactory.forceCloseDatabase());

/**
 * Keeps the order of the rows, so the expected lists check sorting as well as selection.
 */
const ids = (rows: readonly { id: number | null }[]) => rows.map(({ id }) => id);

// Each case has a name, a function that reads and the expected result. The functions run only
// inside the test, after `beforeAll` has filled the tables. Some results combine several rows:
// definition 101 occurs in captions 12 and 13 but is listed once, and "definition-102" has no
// fluency row, only a vocabulary row marked as known. Caption 13 was answered at 600, after the
// sync date 450, but is missing from the answers because it is known; it is returned with the
// known captions instead.
test.each<[string, () => Promise<unknown>, unknown]>([
  [
    "the captions of the part that is played, sorted by time",
    async () => ids(await new CaptionsFetcher().fetchContentCaptions(1)),
    [13, 12, 14],
  ],
  ["no captions for a missing video", () => new CaptionsFetcher().fetchContentCaptions(9), []],
  [
    "all captions with the same sentence",
    async () => ids(await new CaptionsFetcher().fetchSimilarCaptions({ hash: "b" })),
    [12, 14],
  ],
  [
    "the captions for 40,000 IDs",
    async () => ids(await new CaptionsFetcher().fetchCaptionsByIDs(MANY)),
    [11, 12, 13, 14, 15],
  ],
  [
    "the playlist for 40,000 UUIDs",
    async () => ids(await new PlaylistsFetcher().fetchPlaylistsByUUIDs(MANY.map((i) => `u${i}`))),
    [3],
  ],
  ["no captions for an empty list of IDs", () => new CaptionsFetcher().fetchCaptionsByIDs([]), []],
  [
    "the words of a caption in the order of the sentence",
    async () => ids(await new WordsFetcher().fetchWordsByCaptionsIDs([12])),
    [1, 2],
  ],
  [
    "videos and audio that teach no words",
    () => new ContentFetcher().fetchAllContentIDs({ featuredWords: 0 }),
    [2],
  ],
  [
    "the video or audio of a caption",
    async () => (await new ContentFetcher().fetchContentByCaptionId(12))?.title,
    "Café",
  ],
  [
    "topics, most popular first",
    () => CurrentDatabase.getColumn(new SqlGetTopics().toSqlString()),
    [2, 1],
  ],
  [
    "the vocabulary without known or hidden words",
    () => new VocabFetcher().fetchDefinitionIDs(LEARNER),
    [101],
  ],
  [
    "known words, even if they are hidden",
    async () => ids(await new VocabFetcher().loadAlreadyKnown(LEARNER)),
    [102],
  ],
  [
    "all words that were changed since a date",
    async () => ids(await new VocabFetcher().fetchFromDate(LEARNER, 3)),
    [3, 4],
  ],
  ["a word count of 0 for another learner", () => new VocabFetcher().fetchDefinitionsCount(8), 0],
  [
    "the learner's own flashcard sets, newest first",
    async () => ids(await new FlashcardsFetcher().fetchUserFlashcards()),
    [10_000_000, 5],
  ],
  [
    "the playlists of a course, in the course's order",
    () => new CoursesFetcher([1, 2]).getCoursesIDsList(),
    [3, 2],
  ],
  ["no courses if no levels are given", () => new CoursesFetcher([]).isAnyCourseExists(), false],
  [
    "the items of two courses",
    async () =>
      (await new CoursesFetcher([]).getCoursesEntities([2, 3])).map(({ id, entityType }) => [
        id,
        entityType,
      ]),
    [
      [1, "content"],
      [5, "flashcard"],
    ],
  ],
  [
    "an example sentence even if its words are missing",
    async () =>
      (await new ExamplesFetcher().fetchExamplesForDefinition(101)).map(({ words }) => words),
    [[]],
  ],
  [
    "the answers since the last sync",
    async () =>
      (await new FluencyFetcher(LEARNER).fetchUserFluencyToSync(450)).map(({ type, entity }) => [
        type,
        entity,
      ]),
    [["word", 101]],
  ],
  [
    "captions that were marked as known since the last sync",
    () => new FluencyFetcher().fetchAlreadyKnowCaptionsToSync(600),
    [{ id: 13, last_updated: 600 }],
  ],
  [
    "the fluency of all words and captions",
    async () => Object.keys(await new FluencyFetcher(LEARNER).loadTaggableList()).sort(),
    ["caption-12", "caption-13", "caption-14", "definition-101", "definition-102"],
  ],
  [
    "the words that a video or audio teaches, without duplicates",
    async () =>
      ids(
        await new EntityDataFetcher(
          LEARNER,
          await EntityCreator.getByTag("content-1"),
        ).getFeaturedDefinitions(),
      ),
    [102, 101],
  ],
  [
    "the words of a flashcard set, newest first",
    async () =>
      ids(
        await new EntityDataFetcher(
          LEARNER,
          await EntityCreator.getByTag("flashcard-5"),
        ).getFeaturedDefinitions(),
      ),
    [102, 101],
  ],
  [
    "the captions of a video or audio, with the words of each caption",
    async () =>
      (
        await new EntityDataFetcher(LEARNER, await EntityCreator.getByTag("audio-1")).getCaptions()
      ).map(({ words }) => words?.length),
    [2, 2, 0],
  ],
  ["no UUID for a missing playlist", () => new PlaylistsFetcher().fetchPlaylistUUID(1), undefined],
])("the fetchers return %s", async (_name, read, rows) => {
  expect(await read()).toEqual(rows);
});

// Definition 103 has a single space as its transcription, which must count as missing, or the
// title would look empty.
test("a word with a blank transcription is shown in its written form", async () => {
  const [word] = await new DefinitionsFetcher().fetchDefinitionsByIDs([103]);
  expect(new TitlePreparator().getDefinitionTitle(word, 2)).toBe("OK");
});

test("the number of captions due for review includes each sentence only once", async () => {
  // The counts are read from a shared store, which has to be refreshed first.
  await new SystemFlashcardsRefresher().refresh();
  // Captions 12 and 14 are both due but share the hash "b", so they count once; caption 13 is
  // known and not yet due. Word 101 counts as due although its time is exactly `NOW`. The
  // vocabulary count covers 101, the known count 102.
  expect(SystemFlashcardsStore.getState().data).toEqual({
    vocabCount: 1,
    alreadyKnownCount: 1,
    rfrCaptionsCount: 1,
    rfrWordsCount: 1,
  });
});

test("changed flashcard sets are sent with their current words", async () => {
  // In this test, flag 1 leads to an "add" record and flag 0 to a "remove" record.
  const change = (id: number, flag: number, type = "now-learning") => ({
    id,
    flag,
    type,
    date: 9,
    entity_type: 2,
    additional: null,
  });
  // Five changes give three records. Set 10,000,000 is sent with the ID "new" and its own ID as
  // the alias. Removing 10,000,077 sends nothing, unlike removing 77, and the change of type
  // "favorite" is left out.
  const records = await new FlashcardsFetcher().getPreparedFlashcardsToSync([
    change(5, 1),
    change(10_000_000, 1),
    change(77, 0),
    change(10_000_077, 0),
    change(6, 0, "favorite"),
  ]);
  // The order of the changes is kept, and the words of a set come newest first: 102 was added at
  // 2, 101 at 1. A removed set has an empty name and no words.
  expect(records).toEqual([
    {
      id: 5,
      type: "add",
      name: "Café",
      date: 9,
      words: [
        { definition_id: 102, date_added: 2 },
        { definition_id: 101, date_added: 1 },
      ],
    },
    { id: "new", alias: 10_000_000, type: "add", name: "New", date: 9, words: [] },
    { id: 77, type: "remove", name: "", date: 9, words: [] },
  ]);
});
