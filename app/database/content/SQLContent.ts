/*
 * Builds the query for videos and audio that match optional filters. The filters given are joined
 * to the query one by one, then `addCommon` applies the conditions shared by all record queries
 * and the content fields.
 */
import { type CommonConditions, SQLRecords } from "../queries/SQLRecords";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { ContentSqlFieldWrapper } from "./ContentSqlFieldWrapper";

export interface ContentConditions {
  difficulties?: readonly number[];
  ids?: readonly number[];
  content_type?: string;
  featuredWords?: number;
}

const { CONTENT } = ALIAS;

export class SQLContent extends SQLRecords {
  constructor(
    commonConditions?: CommonConditions,
    private readonly conditions: ContentConditions = {},
  ) {
    super(commonConditions);
  }

  override getSQL(): SelectBuilder {
    const { difficulties, ids, content_type, featuredWords } = this.conditions;
    const query = this.createSQL().from(TABLES.CONTENT, CONTENT.TABLE);
    // Only a missing list skips this filter. An empty array is truthy, so it still adds the
    // condition.
    if (difficulties) query.where(`${CONTENT.DIFFICULTY} IN (?)`, difficulties);
    if (ids) query.where(`${CONTENT.ID} IN (?)`, ids);
    if (content_type) query.where(`${CONTENT.TYPE} = ?`, content_type);
    // Compared with undefined because 0 is a real filter: it finds the items that teach no words.
    if (featuredWords !== undefined) query.where(`${CONTENT.FEATURED_WORDS} = ?`, featuredWords);
    return this.addCommon(query, CONTENT.ID, new ContentSqlFieldWrapper());
  }
}
