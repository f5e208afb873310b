/*
 * Narrows the query for all ratings to a single item, matched by both type and ID, and stops at
 * the first row found.
 */
import { ALIAS } from "../schema/ALIAS";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { SQLRatingAll } from "./SQLRatingAll";

const { RATING } = ALIAS;

export class SQLRatingForEntity extends SQLRatingAll {
  constructor(
    private readonly type: string,
    private readonly id: number,
  ) {
    super();
  }

  override getSQL(): SelectBuilder {
    return super
      .getSQL()
      .where(`${RATING.ENTITY_TYPE} = ?`, this.type)
      .where(`${RATING.ENTITY_ID} = ?`, this.id)
      .limit(1);
  }
}
