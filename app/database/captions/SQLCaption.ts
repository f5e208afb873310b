/*
 * Selects captions by optional filters. Each filter that is given narrows the same query further,
 * and `addCommon` finishes it with the shared conditions and the caption columns.
 */
import { type CommonConditions, SQLRecords } from "../queries/SQLRecords";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { CaptionSqlFieldWrapper } from "./CaptionSqlFieldWrapper";

interface CaptionConditions {
  ids?: readonly number[];
  contentIDs?: readonly number[];
  onlyNotDownloaded?: boolean;
}

const { CAPTION } = ALIAS;

export class SQLCaption extends SQLRecords {
  constructor(
    commonConditions?: CommonConditions,
    private readonly conditions: CaptionConditions = {},
  ) {
    super(commonConditions);
  }

  override getSQL(): SelectBuilder {
    const { ids, contentIDs, onlyNotDownloaded } = this.conditions;
    const query = this.createSQL().from(TABLES.CAPTION, CAPTION.TABLE);
    // An empty array is truthy, so `ids: []` still adds the filter. Only leaving `ids` out means
    // that captions with any ID qualify.
    if (ids) query.where(`${CAPTION.ID} IN (?)`, ids);
    if (contentIDs) query.where(`${CAPTION.CONTENT_ID} IN (?)`, contentIDs);
    if (onlyNotDownloaded) query.where(`${CAPTION.IS_DOWNLOADED} <> 1`);
    return this.addCommon(query, CAPTION.ID, new CaptionSqlFieldWrapper());
  }
}
