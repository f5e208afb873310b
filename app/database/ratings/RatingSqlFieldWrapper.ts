/*
 * Ties each property of RatingType to a column of the rating table and hands the map to
 * LabelledFields; a property without a column doesn't compile.
 */
import type { RatingType } from "@/core/shared/RatingType";
import { LabelledFields } from "../queries/LabelledFields";
import { ALIAS } from "../schema/ALIAS";

const { RATING } = ALIAS;

const FIELDS: Record<keyof RatingType, string> = {
  id: RATING.ID,
  type: RATING.ENTITY_TYPE,
  entityId: RATING.ENTITY_ID,
  average: RATING.AVERAGE,
  count: RATING.COUNT,
  comment: RATING.COMMENT,
  rated: RATING.RATED,
};

export class RatingSqlFieldWrapper extends LabelledFields {
  constructor() {
    super(FIELDS);
  }
}
