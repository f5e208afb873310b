/*
 * Holds the content queries and the field list they share. Each class overrides `getSQL` to build
 * its statement, and the type argument given to the base class states what a row looks like.
 * Queries for many records finish through `addCommon`, which takes the id column and the default
 * fields, while the two for a single item add the fields themselves and stop at one row.
 */
import { type CommonConditions, LabelledFields, SQL, SQLRecords, textField } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import { VALUES } from "../schema/VALUES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import type { ContentType } from "./ContentType";

const { CAPTION, CONTENT } = ALIAS;

/**
 * Maps each property of a result row to its SQL expression. A property added to `ContentType` must
 * be added here too, or the code doesn't compile.
 */
const FIELDS: Record<keyof ContentType, string> = {
  id: CONTENT.ID,
  type: CONTENT.TYPE,
  durationHMS: CONTENT.DURATION_HMS,
  duration: CONTENT.DURATION_SEC,
  downloaded: CONTENT.IS_DOWNLOADED,
  description: CONTENT.DESCRIPTION,
  featuredCount: CONTENT.FEATURED_WORDS,
  title: CONTENT.TITLE,
  entityType: textField(VALUES.CONTENT),
  difficulty: CONTENT.DIFFICULTY,
  youtubeId: CONTENT.YOUTUBE_ID,
  lessonId: CONTENT.LESSON_ID,
  published: CONTENT.PUBLIC,
  startPosition: CONTENT.START_SEC,
};

export class ContentSqlFieldWrapper extends LabelledFields {
  constructor() {
    super(FIELDS);
  }
}

/**
 * Filters that are left out don't restrict the result; those given must all hold.
 */
export interface ContentConditions {
  difficulties?: readonly number[];
  ids?: readonly number[];
  content_type?: string;
  featuredWords?: number;
}

export class SQLContent<C extends CommonConditions = object> extends SQLRecords<
  ContentType,
  C,
  ContentConditions
> {
  override getSQL(): SelectBuilder {
    const { difficulties, ids, content_type, featuredWords } = this.conditions;
    const query = this.createSQL().from(TABLES.CONTENT, CONTENT.TABLE);
    // The test is for a missing list, not an empty one: `[]` is truthy and still adds the
    // condition.
    if (difficulties) query.where(`${CONTENT.DIFFICULTY} IN (?)`, difficulties);
    if (ids) query.where(`${CONTENT.ID} IN (?)`, ids);
    if (content_type) query.where(`${CONTENT.TYPE} = ?`, content_type);
    // A plain truth test would drop the value 0, which asks for items without featured words.
    if (featuredWords !== undefined) query.where(`${CONTENT.FEATURED_WORDS} = ?`, featuredWords);
    return this.addCommon(query, CONTENT.ID, new ContentSqlFieldWrapper());
  }
}

export class SQLContentById extends SQL<ContentType> {
  constructor(private readonly contentId: number) {
    super();
  }

  override getSQL(): SelectBuilder {
    const query = this.createSQL()
      .from(TABLES.CONTENT, CONTENT.TABLE)
      .where(`${CONTENT.ID} = ?`, this.contentId)
      .limit(1);
    return (this.fieldWrapper ?? new ContentSqlFieldWrapper()).addFields(query);
  }
}

/**
 * Finds the content that owns a caption. The caption table serves only to filter; none of its
 * columns are selected.
 */
export class SQLContentByCaption extends SQL<ContentType> {
  constructor(private readonly captionId: number) {
    super();
  }

  override getSQL(): SelectBuilder {
    const query = this.createSQL()
      .from(TABLES.CONTENT, CONTENT.TABLE)
      .join(TABLES.CAPTION, CAPTION.TABLE, `${CONTENT.ID} = ${CAPTION.CONTENT_ID}`)
      .where(`${CAPTION.ID} = ?`, this.captionId)
      .limit(1);
    // Falls back to the full content fields when no other wrapper was set.
    return (this.fieldWrapper ?? new ContentSqlFieldWrapper()).addFields(query);
  }
}

export class SQLRandomContent<
  Common extends CommonConditions = CommonConditions,
> extends SQLRecords<ContentType, Common> {
  override getSQL(): SelectBuilder {
    // The database shuffles all the content before a limit cuts the list, so the cost grows with
    // the table and not with the limit.
    const query = this.createSQL().from(TABLES.CONTENT, CONTENT.TABLE).order("RANDOM()");
    return this.addCommon(query, CONTENT.ID, new ContentSqlFieldWrapper());
  }
}
