import { type Infer, read } from "@/api/responseReaders";
import { taskQueue } from "@/platform/taskQueue";
import { ALIAS, columnOf } from "../schema/ALIAS";
import { FIELDS } from "../schema/FIELDS";
import { TABLES } from "../schema/TABLES";
import type {
  DatabaseInsertHelper,
  FieldValue,
  ProgressCallback,
} from "../writing/DatabaseInsertHelper";
import type { DatabaseRemoveHelper } from "../writing/DatabaseRemoveHelper";

/** A word as the server sends it. Words of captions have an `id`, words of examples a `uuid`. */
export const readWord = read.record(
  {},
  {
    id: read.number,
    uuid: read.text,
    type: read.plain,
    simplified: read.plain,
    traditional: read.plain,
    pinyin: read.plain,
    featured: read.plain,
    ignored: read.plain,
    definition_id: read.plain,
    remove_space: read.plain,
    order: read.plain,
  },
);
export type ServerWordType = Infer<typeof readWord>;

interface Sentence<Id> {
  id: Id;
  words?: readonly ServerWordType[];
}

const { WORD } = ALIAS;

const SHARED_COLUMNS: Record<string, keyof ServerWordType> = {
  [WORD.TYPE]: "type",
  [WORD.SIMPLIFIED]: "simplified",
  [WORD.TRADITIONAL]: "traditional",
  [WORD.PINYIN]: "pinyin",
  [WORD.IS_FEATURED]: "featured",
  [WORD.IS_IGNORED]: "ignored",
  [WORD.DEFINITION_ID]: "definition_id",
  [WORD.IS_NO_SPACE]: "remove_space",
  [WORD.ORDER]: "order",
};

const columnsWith = (...first: string[]) =>
  [...first, ...Object.keys(SHARED_COLUMNS)].map(columnOf);

const valuesOf = (word: ServerWordType) => Object.values(SHARED_COLUMNS).map((key) => word[key]);

/**
 * Sentences are saved one after another. Words of examples have no unique key, so saving the same
 * example twice at the same time would duplicate them.
 */
const inTurn = taskQueue();

/** Replaces the words of captions and examples with those from the server. */
export class WordSaver {
  constructor(
    private readonly insertHelper: DatabaseInsertHelper,
    private readonly removeHelper: DatabaseRemoveHelper,
  ) {}

  /** Captions without a list of words keep the words that they have. */
  saveForCaptions(
    captions: readonly Sentence<number>[],
    onProgress?: ProgressCallback,
  ): Promise<void> {
    this.insertHelper.setOnProgressUpdate(onProgress);
    return this.replace(
      captions,
      FIELDS.CAPTION,
      columnsWith(WORD.ID, WORD.WORD_ID, WORD.CAPTION_ID),
      (word, caption) => [word.id, `capt_${word.id}`, caption],
    );
  }

  saveForExamples(examples: readonly Sentence<string>[]): Promise<void> {
    this.insertHelper.setOnProgressUpdate();
    return this.replace(
      examples,
      FIELDS.EXAMPLE,
      columnsWith(WORD.WORD_ID, WORD.EXAMPLE_ID),
      (word, example) => [word.uuid, example],
    );
  }

  private replace<Id extends number | string>(
    sentences: readonly Sentence<Id>[],
    sentenceColumn: string,
    columns: string[],
    keysOf: (word: ServerWordType, sentence: Id) => FieldValue[],
  ): Promise<void> {
    const withWords = sentences.filter(({ words }) => words !== undefined);
    // If an example belongs to two definitions, the server sends it twice.
    const wordsById = new Map(withWords.map(({ id, words = [] }) => [id, words]));
    const rows = [...wordsById].flatMap(([id, words]) =>
      words.map((word) => [...keysOf(word, id), ...valuesOf(word)]),
    );
    const keys = [...wordsById.values()].flat().flatMap(({ id }) => id ?? []);
    return inTurn(async () => {
      const ids = [...wordsById.keys()];
      await this.removeHelper.removeWithFieldData(TABLES.WORD, sentenceColumn, ids);
      // Words of examples have IDs from SQLite. Change them if the server uses the same IDs for
      // words of new captions.
      await this.removeHelper.freeIDs(TABLES.WORD, keys, `${FIELDS.CAPTION} IS NULL`);
      await this.insertHelper.insertFields(TABLES.WORD, columns, rows);
    });
  }
}
