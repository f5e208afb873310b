/*
 * Picks random captions by their number of different words. The matching rows are sorted by a
 * random value and cut off after `count`, so fewer come back if fewer match.
 */
import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { CaptionSqlFieldWrapper } from "./CaptionSqlFieldWrapper";

const { CAPTION } = ALIAS;

/** Counts different words; without a maximum there is no upper bound. */
export class SQLCaptionsRandom extends SQL {
  constructor(
    private readonly count = 1,
    private readonly minWordsCount = 1,
    private readonly maxWordsCount = 0,
  ) {
    super();
  }

  override getSQL(): SelectBuilder {
    const query = this.createSQL()
      .from(TABLES.CAPTION, CAPTION.TABLE)
      .where(`${CAPTION.UNIQUE_WORDS} >= ?`, this.minWordsCount)
      .order("RANDOM()")
      .limit(this.count);
    // A minimum of 3 with a maximum of 5 admits 3, 4 and 5.
    if (this.maxWordsCount > 0) query.where(`${CAPTION.UNIQUE_WORDS} <= ?`, this.maxWordsCount);
    return new CaptionSqlFieldWrapper().addFields(query);
  }
}
