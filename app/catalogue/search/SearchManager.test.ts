import { CurrentDatabase } from "@/database/CurrentDatabase";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { DatabaseToolsFactory } from "@/database/DatabaseToolsFactory";
import { fillDatabase } from "@/database/testing/fillDatabase";
import { installDatabase } from "@/database/testing/installDatabase";
import { _ } from "@/i18n/_";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { showTextsIn } from "@/i18n/showTextsIn";
import { SearchCacheFlusher } from "@/sync/searchCache/SearchCacheFlusher";
import { SearchManager } from "./SearchManager";
import { SearchSectionType } from "./SearchSectionType";

const { CONTENT_TITLE, CONTENT_GRAMMAR } = SearchSectionType;

const word = (pk: number, written: string, engdefinition: string, more = {}) => ({
  pk,
  entity_simpl: written,
  entity_trad: written,
  engdefinition,
  frequency: 100 - pk,
  locked: 1,
  use_examples: 1,
  has_examples: 1,
  ...more,
});

afterEach(() => DatabaseFactory.forceCloseDatabase());

const definitionsFor = async (term: string) =>
  (await new SearchManager().searchAllDefinitions(term)).map(({ id }) => id);
const tagsFor = async (term: string, type: SearchSectionType) =>
  (await new SearchManager().searchAllContent(term, type)).map((entity) => entity.getTag());

test.each<[what: string, pair: string, ids: Record<string, number[]>]>([
  [
    "Spanish words typed in any case, with or without accents",
    "es-en",
    {
      agua: [1, 2],
      AGU: [1, 2],
      " water  pla ": [3],
      "¿Qué": [4],
      que: [4],
      'qu"é': [],
      "(": [],
      "🍅": [],
      "-agua OR": [],
      "don’t": [5],
      closed: [],
      mute: [],
    },
  ],
  [
    "German words typed without ß or umlauts",
    "de-en",
    { strasse: [6], Straße: [6], uber: [7], ÜBER: [7] },
  ],
  [
    "Russian words typed with or without the dots of ё",
    "ru-en",
    { еще: [8], ещё: [8], "е\u0301ще": [8] },
  ],
  [
    "Japanese words typed in kanji, kana or Latin letters",
    "ja-en",
    { 真ん: [9], まんなか: [9], mannak: [9], pasoko: [10], ぱそ: [10], middle: [9] },
  ],
  [
    "Japanese words with long vowels typed in Latin letters",
    "ja-en",
    { コーヒー: [15], koohi: [15], ookii: [16] },
  ],
  [
    "Chinese words typed in simplified characters, traditional characters or pinyin",
    "zh-en",
    { 手机: [17], 手機: [17], shouji: [17], "shǒu jī": [17], manyong: [], qingman: [18] },
  ],
  [
    "Korean words by their first syllable or their translation",
    "ko-en",
    { 화: [11], screen: [11] },
  ],
])("the search finds %s", async (_what, pair, ids) => {
  await installDatabase(pair);
  await fillDatabase({
    QVDefinition: [
      word(1, "agua", "water"),
      word(2, "aguacate", "avocado"),
      word(3, "planta", "water plant"),
      word(4, "qué", "what"),
      word(5, "no", "don't"),
      word(6, "Straße", "street"),
      word(7, "Über", "above"),
      word(8, "ещё", "still"),
      word(9, "真ん中", "middle", { phrasepinyin: "まんなか" }),
      word(10, "パソコン", "computer", { phrasepinyin: "パソコン" }),
      word(11, "화면", "screen"),
      word(15, "コーヒー", "coffee", { phrasepinyin: "コーヒー" }),
      word(16, "大きい", "big", { phrasepinyin: "おおきい" }),
      word(17, "手机", "mobile phone", { entity_trad: "手機", phrasepinyin: "shǒujī" }),
      word(18, "请慢用", "enjoy", { entity_trad: "請慢用", phrasepinyin: "qǐng màn yòng" }),
      word(12, "cerrado", "closed", { locked: 0 }),
      word(13, "mudo", "mute", { has_examples: 0 }),
      // Never found, because it is less frequent than the first word with this spelling.
      word(14, "agua", "agua ardiente"),
    ],
  });
  for (const [term, expected] of Object.entries(ids)) {
    expect([term, await definitionsFor(term)]).toEqual([term, expected]);
  }
});

test.each([
  ["es-en", "sol", word(9, "Sol", "sun")],
  ["en-es", "sol", word(9, "Sol", "sun")],
  ["zh-en", "ma", word(9, "马", "horse", { phrasepinyin: "mǎ" })],
])("the results shown while typing begin with the exact match (%s)", async (pair, term, best) => {
  await installDatabase(pair);
  const longer = ["d", "n", "p", "t"].map((end, i) => word(i + 1, term + end, term + end));
  await fillDatabase({ QVDefinition: [...longer, best] });
  const { definitions } = await new SearchManager().search(term);
  expect(definitions).toHaveLength(3);
  expect(definitions[0]?.id).toBe(9);
});

const HINT = "Find content by\ngrammar/vocabulary points\n(ex. “travel”, “past tense”)";
const QUOTED = /(?<=[“«「‘]).+?(?=[”»」’])/g;

test.each(["es-en", "de-en", "en-es", "en-it", "en-ja", "en-ko", "en-pt", "en-ru", "en-zh"])(
  "the examples on the search page have results (%s)",
  async (pair) => {
    await installDatabase(pair);
    await showTextsIn(LanguageFactory.getCurrent());
    const examples = _(HINT).match(QUOTED) ?? [];
    expect(examples).toHaveLength(2);
    for (const term of examples) expect(await tagsFor(term, CONTENT_GRAMMAR)).not.toEqual([]);
  },
);

describe("a search", () => {
  beforeEach(async () => {
    await installDatabase();
    await fillDatabase({
      QVContent: [
        { pk: 1, content_type: "video", title_eng: "Rain", summary: "The past tense" },
        { pk: 2, content_type: "audio", title_eng: "A rainy day", summary: "At home" },
      ],
      QVFlashcard: [{ pk: 3, name: "Rain and snow", summary: "Past and future" }],
      QVCaption: [
        { pk: 1, content: 2, engtext: "It was raining" },
        { pk: 2, content: 2, engtext: "in the past" },
      ],
    });
  });

  test.each([
    [
      "in titles finds videos, audio and flashcard sets",
      "rain",
      CONTENT_TITLE,
      ["video-1", "audio-2", "flashcard-3"],
    ],
    ["in titles ignores summaries and captions", "past", CONTENT_TITLE, []],
    [
      "in summaries and captions finds videos, audio and flashcard sets",
      "past",
      CONTENT_GRAMMAR,
      ["video-1", "audio-2", "flashcard-3"],
    ],
    [
      "in summaries and captions finds audio by a word in its captions",
      "raining",
      CONTENT_GRAMMAR,
      ["audio-2"],
    ],
  ])("%s", async (_what, term, type, tags) => {
    expect(await tagsFor(term, type)).toEqual(tags);
  });

  test("finds items that a sync has added while the search page is open", async () => {
    const manager = new SearchManager();
    expect((await manager.search("snowman")).entityTitle).toEqual([]);
    await CurrentDatabase.execute("INSERT INTO QVContent (pk, title_eng) VALUES (4, 'Snowman')");
    await new SearchCacheFlusher(await DatabaseToolsFactory.getTableManager()).flush();
    expect((await manager.search("snowman")).entityTitle).toHaveLength(1);
  });

  test("that can't create its tables doesn't undo other changes", async () => {
    const database = await CurrentDatabase.get();
    const execute = database.execute.bind(database);
    let isBroken = true;
    vi.spyOn(database, "execute").mockImplementation(async (text, values) => {
      if (!isBroken || !/INSERT INTO TMP_.*'flashcard'/s.test(text)) return execute(text, values);
      await execute("INSERT INTO QVTopic (pk, name) VALUES (99, 'Noted meanwhile')");
      throw new Error("Interrupted");
    });
    await expect(tagsFor("rain", CONTENT_TITLE)).rejects.toThrow("Interrupted");
    isBroken = false;
    expect(await tagsFor("rain", CONTENT_TITLE)).toHaveLength(3);
    expect(await database.getValue("SELECT name FROM QVTopic WHERE pk = 99")).toBeDefined();
  });

  test("only looks for the last text if the learner keeps typing", async () => {
    const manager = new SearchManager();
    const texts = ["r", "ra", "rai", "rain"];
    const found = await Promise.all(texts.map((text) => manager.search(text)));
    expect(found.map(({ entityTitle }) => entityTitle.length)).toEqual([0, 0, 0, 3]);
  });
});
