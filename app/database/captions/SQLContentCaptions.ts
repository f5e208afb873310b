/*
 * Selects the captions of one content in order of their start time, optionally limited to a range,
 * to downloaded captions or to bare IDs. Both ends of the range are optional and independent.
 */
import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { CaptionSqlFieldWrapper } from "./CaptionSqlFieldWrapper";

const { CAPTION } = ALIAS;

/** Times have fractions: a caption that ends with the content may seem to end a hair later. */
const TOLERANCE = 0.0005;

/** The captions inside a part of a content. */
export class SQLContentCaptions extends SQL {
  constructor(
    private readonly contentId: number,
    private readonly startPosition?: number,
    private readonly stopPosition?: number,
    private readonly idsOnly = false,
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
    // Compares with `undefined` because 0 is a valid position.
    if (start !== undefined) query.where(`${CAPTION.START_TIME} >= ?`, start);
    if (stop !== undefined) {
      // With a stop of 12.5, a caption that ends at 12.5004 is included, as the difference is
      // below 0.0005. One that ends at 12.501 is not.
      const isWithin = `${CAPTION.STOP_TIME} <= ? OR ABS(${CAPTION.STOP_TIME} - ?) < ?`;
      query.where(isWithin, stop, stop, TOLERANCE);
    }
    if (this.onlyDownloaded) query.where(`${CAPTION.IS_DOWNLOADED} = 1`);
    return this.idsOnly
      ? query.field(CAPTION.ID, "id")
      : new CaptionSqlFieldWrapper().addFields(query);
  }
}
