/*
 * Turns the content of one language pair into rows for a database file, grouped by table. `rowsOf`
 * first maps definitions to their audio, then merges the rows of contents, definitions and
 * collections with the topics, formats and linguistic terms. Many rows start as the records of the
 * catalogue, definition and sentence modules and get their column names here. `readOrMake` hashes
 * the result to name the cached file, so the same pair and publication dates have to give the same
 * rows, or the cache would never be hit.
 */
import { FORMATS, inLanguageOf, TOPICS } from "../content/genres";
import { KANA } from "../content/kana";
import { type LINGUISTIC_NAMES, TAUGHT_PARTS_OF_SPEECH } from "../content/linguistics";
import type { Definition, Pair } from "../content/types";
import { courseRecord, publishedAt, setRecord } from "../records/catalogue";
import { definitionRecord, linguisticList } from "../records/definitions";
import { captionRecord, exampleRecord } from "../records/sentences";

export type Value = string | number | boolean | null;
/**
 * The keys are column names and go into the INSERT statement unquoted. `makeFile` reads them from
 * the first row of a list only: a key that first appears in a later row is dropped, and one that a
 * later row lacks is stored as null.
 */
export type Row = Record<string, Value>;

/**
 * Moves the id to `pk`, the primary key that `statementsFor` gives to a table that names no other.
 */
const named = (list: { id: number; name: string }[]): Row[] =>
  list.map(({ id, name }) => ({ pk: id, name }));

type WordRecord = ReturnType<typeof captionRecord>["words"][number];

/**
 * Used for a word whose definition isn't in the map, so that the audio column holds a number
 * instead of null.
 */
const NO_RECORDING = -1;

/**
 * Audio by definition id. The key type admits null so that a word's `definition_id` can be looked
 * up without checking it first.
 */
type Audios = Map<number | null, number>;

/**
 * The QVWord columns that words of captions and of examples share. Callers add `wordid` and either
 * `caption` or `example`. They spread this row last, so a key added here would override theirs.
 */
const wordRow = (word: Omit<WordRecord, "id">, audios: Audios): Row => ({
  audio: audios.get(word.definition_id) ?? NO_RECORDING,
  type: word.type,
  simplifiedword: word.simplified,
  traditionalword: word.traditional,
  pinyin: word.pinyin,
  featured: word.featured,
  ignored: word.ignored,
  definition: word.definition_id,
  removed_space: word.remove_space,
  ordering: word.order,
});

function contentRows({ contents }: Pair, audios: Audios, now: number): Record<string, Row[]> {
  // Built once for both QVCaption and QVWord, so that the `caption` of a word matches the `pk` of
  // its caption.
  const captions = contents.flatMap((content) =>
    content.captions.map((caption) => captionRecord(content, caption)),
  );
  // `durationhms` cuts minutes and seconds out of an ISO time and drops one leading zero: 65
  // seconds give "00:01:05", then "01:05", then "1:05". Words of captions have a list of their own
  // because they carry `pk` and `caption`, which words of examples lack, and `makeFile` uses one
  // set of columns per list.
  return {
    QVContent: contents.map((content) => ({
      pk: content.id,
      summary: content.about,
      difficulty: content.level,
      durationsec: content.duration,
      durationhms: new Date(content.duration * 1000).toISOString().slice(14, 19).replace(/^0/, ""),
      arecaptdownl: 1,
      featured_words: content.featuredWords,
      format: content.format,
      lessonid: content.lessonId,
      public: publishedAt(now, content.ageDays),
      startsec: content.start,
      title_eng: content.title,
      content_type: content.kind,
      youtubeid: content.videoId,
      title_analytic_en: content.title,
      unique_words: content.uniqueWords,
      ordering: content.id,
      VIEWS_COUNT: content.views,
    })),
    QVContentTopic: contents.flatMap(({ id, topics }) =>
      topics.map((topic) => ({ content_id: id, topic_id: topic })),
    ),
    QVContentViewsCount: contents.map(({ id, views }) => ({ content: id, views })),
    QVRating: contents.map(({ id, rating }) => ({
      type: "content",
      entity: id,
      avg: rating.average,
      count: rating.count,
    })),
    QVCaption: captions.map((caption) => ({
      pk: caption.id,
      content: caption.content_id,
      audio: caption.audio,
      hash: caption.glued,
      arewordsdownl: 1,
      starttime: caption.startTime,
      stoptime: caption.stopTime,
      engtext: caption.caption_english,
      unique_words: caption.unique_words,
      words_count: caption.words_count,
    })),
    "QVWord of captions": captions.flatMap((caption) =>
      caption.words.map((word) => ({
        pk: word.id,
        wordid: `capt_${word.id}`,
        caption: caption.id,
        ...wordRow(word, audios),
      })),
    ),
  };
}

/** Whether the file contains the word's examples. Devices have to request those of other words. */
const hasStoredExamples = ({ id }: Definition) => id % 3 > 0;

function definitionRows({ definitions }: Pair, audios: Audios): Record<string, Row[]> {
  // Of the definitions 1 to 4, only 1, 2 and 4 have their examples stored, because 3 % 3 is 0.
  // Definition 3 still gets its row in QVDefinition.
  const examples = definitions.filter(hasStoredExamples).flatMap((definition) =>
    definition.examples.map((example) => ({
      ...exampleRecord(example),
      definition: definition.id,
    })),
  );
  // An id occurs here once for each definition that lists it. QVWordItem passes the list through a
  // map, because a repeated `pk` would make the INSERT fail, while QVAlternativeWord keeps the
  // link of each definition.
  const alternatives = definitions.flatMap((definition) => definition.alternatives);
  // Examples get no `pk`, so SQLite numbers them. Their words refer to them by `uuid` instead,
  // which is why `example` is a text column in QVWord.
  return {
    QVDefinition: definitions.map(definitionRecord).map((record) => ({
      pk: record.definition_id,
      audio: record.audio,
      extrainfo: record.extra_info,
      frequency: record.frequency,
      gender: record.gender,
      partofspeech_id: record.pos_id,
      person_id: record.persons_ids,
      phrasepinyin: record.phrasePinyin,
      quantity_id: record.quantity_id,
      entity_simpl: record.entity_simplified,
      style_id: record.style_id,
      tense_id: record.tense_id,
      entity_trad: record.entity_traditional,
      engdefinition: record.eng_definition,
      has_examples: record.has_examples,
      use_examples: record.use_examples,
      iswithposter: record.isWithPoster,
      grammar_ent_simpl: record.grammar_entity_simplified,
      grammar_ent_trad: record.grammar_entity_traditional,
      grammar_pinyin: record.grammar_pinyin,
      is_grammar: record.is_grammar,
      locked: record.locked,
      is_capitalized: record.capitalized,
    })),
    QVExample: examples.map((example) => ({
      audio: example.audio,
      definition: example.definition,
      ordering: 0,
      engtext: example.examples_eng,
      uuid: example.id,
    })),
    "QVWord of examples": examples.flatMap((example) =>
      example.words.map((word) => ({
        wordid: word.uuid,
        example: example.id,
        ...wordRow(word, audios),
      })),
    ),
    QVWordItem: [...new Map(alternatives.map(({ id, word }) => [id, { pk: id, word }])).values()],
    QVAlternativeWord: definitions.flatMap((definition) =>
      definition.alternatives.map(({ id }) => ({ definition: definition.id, word: id })),
    ),
  };
}

function collectionRows(pair: Pair, now: number): Record<string, Row[]> {
  const sets = pair.sets.map((set) => setRecord(set, now));
  const courses = pair.courses.map((course) => courseRecord(pair, course, now));
  // `entities` is taken out of the course because it has no column and fills QVCourseEntity
  // instead. The other fields are spread under their own names, so a field added to `courseRecord`
  // also needs a column in `TABLES`.
  return {
    QVFlashcard: sets.map((set) => ({
      pk: set.id,
      summary: set.description,
      difficulty: set.difficulty,
      is_official: set.is_official,
      name: set.name,
      date_publish: set.publish_date,
      words_count: set.words_count,
      title_analytic_en: set.title_analytic_en,
      subscribers: set.subscribers,
      is_premium: 0,
    })),
    QVFlashcardWord: sets.flatMap(({ id, words }) =>
      words.map((word) => ({
        flashcard: id,
        definition: word.definition_id,
        date_added: word.date_added,
        ordering: word.order,
      })),
    ),
    QVCourse: courses.map(({ id, short_description, entities: _, ...course }) => ({
      pk: id,
      shortdescription: short_description,
      ...course,
    })),
    QVCourseEntity: courses.flatMap(({ entities }) =>
      entities.map(({ entity_id, entity, course_id, weight, date }) => ({
        entity: entity_id,
        entity_type: entity,
        course: course_id,
        weight,
        date,
      })),
    ),
  };
}

/**
 * Compares English names whatever the pair's locale is, and passes on only the ids, which `rowsOf`
 * then uses for every pair.
 */
const untaught = linguisticList("partOfSpeech", "en").filter(
  ({ name }) => !TAUGHT_PARTS_OF_SPEECH.has(name as (typeof LINGUISTIC_NAMES.partOfSpeech)[number]),
);

/** The rows of a new database file, by table. Tables for the learner's own data stay empty. */
export function rowsOf(pair: Pair, now: number): Record<string, Row[]> {
  // Has to exist before the content and definition rows, because both look up the recordings of
  // their words in it.
  const audios: Audios = new Map(pair.definitions.map(({ id, audio }) => [id, audio]));
  // The order matters for QVWord: caption words bring their own `pk` and go in first, then SQLite
  // numbers the example words after the highest one. The other way round, the assigned numbers
  // could collide with the ids of caption words. An empty list, as for QVCharacterMapping outside
  // Japanese, is skipped by `makeFile`, but the table still exists.
  return {
    ...contentRows(pair, audios, now),
    ...definitionRows(pair, audios),
    ...collectionRows(pair, now),
    QVTopic: inLanguageOf(pair.locale, TOPICS).map(({ id, ...topic }) => ({ pk: id, ...topic })),
    QVFormat: inLanguageOf(pair.locale, FORMATS).map(({ id, ...format }) => ({
      pk: id,
      ...format,
    })),
    QVLinguisticPartOfSpeech: named(linguisticList("partOfSpeech", pair.locale)),
    QVLinguisticPerson: named(linguisticList("person", pair.locale)),
    QVLinguisticQuantity: named(linguisticList("quantity", pair.locale)),
    QVLinguisticStyle: named(linguisticList("style", pair.locale)),
    QVLinguisticTense: named(linguisticList("tense", pair.locale)),
    QVIgnoredPartOfSpeech: untaught.map(({ id }) => ({ id, partofspeech_id: id })),
    QVCharacterMapping:
      pair.learnt === "ja" ? KANA.map(({ id, ...kana }) => ({ pk: id, ...kana })) : [],
  };
}
