/*
 * Holds the queries that read captions: by ID or content, by position, by definition, by hash or
 * at random. Each class builds its conditions in `getSQL` and then adds the same columns through
 * `CaptionSqlFieldWrapper`, so the rows have the shape of `CaptionType` without its words. The
 * exception is `SQLContentCaptions`, which can select bare IDs instead.
 */
import { type CommonConditions, LabelledFields, SQL, SQLRecords } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import type { CaptionType } from "./CaptionType";

const { CAPTION, WORD } = ALIAS;

/**
 * `words` is left out because it has no column here: `attachWords` fills it in after the captions
 * are read. A new property of `CaptionType` must get a column in this map, or the code doesn't
 * compile.
 */
const FIELDS: Record<keyof Omit<CaptionType, "words">, string> = {
  id: CAPTION.ID,
  contentId: CAPTION.CONTENT_ID,
  startTime: CAPTION.START_TIME,
  stopTime: CAPTION.STOP_TIME,
  translation: CAPTION.TRANSLATION,
  wordsCount: CAPTION.WORDS_COUNT,
  uniqueCount: CAPTION.UNIQUE_WORDS,
  hash: CAPTION.HASH,
  downloaded: CAPTION.IS_DOWNLOADED,
  audioId: CAPTION.AUDIO_ID,
};

export class CaptionSqlFieldWrapper extends LabelledFields {
  constructor() {
    super(FIELDS);
  }
}

/**
 * Conditions that are given must all hold. Leaving one out means no restriction.
 */
interface CaptionConditions {
  ids?: readonly number[];
  contentIDs?: readonly number[];
  onlyNotDownloaded?: boolean;
}

export class SQLCaption<C extends CommonConditions = object> extends SQLRecords<
  CaptionType,
  C,
  CaptionConditions
> {
  override getSQL(): SelectBuilder {
    const { ids, contentIDs, onlyNotDownloaded } = this.conditions;
    const query = this.createSQL().from(TABLES.CAPTION, CAPTION.TABLE);
    // Tests whether the list is there, not whether it has entries: an empty list still adds the
    // condition, so it doesn't select all captions.
    if (ids) query.where(`${CAPTION.ID} IN (?)`, ids);
    if (contentIDs) query.where(`${CAPTION.CONTENT_ID} IN (?)`, contentIDs);
    if (onlyNotDownloaded) query.where(`${CAPTION.IS_DOWNLOADED} <> 1`);
    return this.addCommon(query, CAPTION.ID, new CaptionSqlFieldWrapper());
  }
}

/**
 * In seconds. Because of rounding, a caption can end this much later than the part that it belongs
 * to.
 */
const TOLERANCE = 0.0005;

/** The captions of a video or audio, or of the part between two positions, sorted by time. */
export class SQLContentCaptions<IdsOnly extends boolean = false> extends SQL<
  IdsOnly extends true ? { id: number } : CaptionType
> {
  constructor(
    private readonly contentId: number,
    private readonly startPosition?: number,
    private readonly stopPosition?: number,
    private readonly idsOnly?: IdsOnly,
    private readonly onlyDownloaded = false,
  ) {
    super();
  }

  override getSQL(): SelectBuilder {
    const { startPosition: start, stopPosition: stop } = this;
    const query = this.createSQL()
      .from(TABLES.CAPTION, CAPTION.TABLE)
      .where(`${CAPTION.CONTENT_ID} = ?`, this.contentId)
      .order(CAPTION.START_TIME);
    // A start of 0 must count as given, hence the comparison with `undefined`. The start has no
    // tolerance: a caption that begins before it is left out, even if it ends inside the part.
    if (start !== undefined) query.where(`${CAPTION.START_TIME} >= ?`, start);
    if (stop !== undefined) {
      // The second half admits ends just past the stop. For a stop of 30, an end of 30.0003 passes
      // because 0.0003 is less than 0.0005, while 30.001 fails both tests.
      const isWithin = `${CAPTION.STOP_TIME} <= ? OR ABS(${CAPTION.STOP_TIME} - ?) < ?`;
      query.where(isWithin, stop, stop, TOLERANCE);
    }
    if (this.onlyDownloaded) query.where(`${CAPTION.IS_DOWNLOADED} = 1`);
    // This flag decides at run time what `IdsOnly` promises to the compiler, so the two must
    // agree. If the argument is left out, both stand for whole captions.
    return this.idsOnly
      ? query.field(CAPTION.ID, "id")
      : new CaptionSqlFieldWrapper().addFields(query);
  }
}

export class SQLContentCaptionsForDefinition extends SQL<CaptionType> {
  constructor(
    private readonly contentId: number,
    private readonly definitionId: number,
  ) {
    super();
  }

  override getSQL(): SelectBuilder {
    // A caption joins once with each of its words, so `distinct` is needed to return it once when
    // several words share the definition. The condition on the word's definition also drops
    // captions without any matching word, although the join is a left join.
    const query = this.createSQL()
      .distinct()
      .from(TABLES.CAPTION, CAPTION.TABLE)
      .left_join(TABLES.WORD, WORD.TABLE, `${WORD.CAPTION_ID} = ${CAPTION.ID}`)
      .where(`${CAPTION.CONTENT_ID} = ?`, this.contentId)
      .where(`${WORD.DEFINITION_ID} = ?`, this.definitionId);
    return new CaptionSqlFieldWrapper().addFields(query);
  }
}

/** The captions whose sentence has this hash. */
export class SQLSimilarCaptions extends SQL<CaptionType> {
  constructor(private readonly hash: string | null) {
    super();
  }

  /**
   * In SQL, `=` is never true for a NULL column, so captions without a hash aren't found as
   * similar to each other.
   */
  override getSQL(): SelectBuilder {
    const query = this.createSQL()
      .from(TABLES.CAPTION, ALIAS.CAPTION.TABLE)
      .where(`${ALIAS.CAPTION.HASH} = ?`, this.hash);
    return new CaptionSqlFieldWrapper().addFields(query);
  }
}

/**
 * Random captions. The limits apply to the number of different words; a maximum of 0 means no
 * limit.
 */
export class SQLCaptionsRandom extends SQL<CaptionType> {
  constructor(
    private readonly count = 1,
    private readonly minWordsCount = 1,
    private readonly maxWordsCount = 0,
  ) {
    super();
  }

  override getSQL(): SelectBuilder {
    // Sorting by a random value before the limit draws different captions each time, and none
    // twice within a result. The whole set of matches has to be sorted for this, even for a single
    // caption.
    const query = this.createSQL()
      .from(TABLES.CAPTION, CAPTION.TABLE)
      .where(`${CAPTION.UNIQUE_WORDS} >= ?`, this.minWordsCount)
      .order("RANDOM()")
      .limit(this.count);
    if (this.maxWordsCount > 0) query.where(`${CAPTION.UNIQUE_WORDS} <= ?`, this.maxWordsCount);
    return new CaptionSqlFieldWrapper().addFields(query);
  }
}
