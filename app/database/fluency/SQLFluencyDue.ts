/*
 * Builds the query for items whose due date has been reached, as full rows or as a count. Both
 * forms share the same conditions, so they agree for the same timestamp.
 */
import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { FluencySqlFieldWrapper } from "./FluencySqlFieldWrapper";

export type DueFluencyKind = "captions" | "definitions";

const { FLUENCY, VOCAB } = ALIAS;

/**
 * Checks for empty text as well as NULL, so both count as a missing ID.
 */
const isSet = (column: string) => `${column} IS NOT NULL AND ${column} <> ''`;

/** What is to be reviewed now and isn't marked as known. */
export class SQLFluencyDue extends SQL {
  constructor(
    private readonly type: DueFluencyKind,
    private readonly currentTimestamp: number,
    private readonly isCountOnly = false,
  ) {
    super();
  }

  override getSQL(): SelectBuilder {
    const query = this.createSQL()
      .from(TABLES.FLUENCY, FLUENCY.TABLE)
      .where(`${FLUENCY.DUE} IS NOT NULL AND ${FLUENCY.DUE} <= ?`, this.currentTimestamp);
    // Captions have the "known" mark in their own row, while definitions need the vocabulary for
    // it. A definition without a vocabulary row is left out, since `NULL <> 1` isn't true.
    if (this.type === "captions") {
      query.where(isSet(FLUENCY.CAPTION_ID)).where(`${FLUENCY.ALREADY_KNOWN} <> 1`);
    } else if (this.type === "definitions") {
      query
        .left_join(TABLES.VOCAB, VOCAB.TABLE, `${FLUENCY.DEFINITION_ID} = ${VOCAB.DEFINITION_ID}`)
        .where(isSet(FLUENCY.DEFINITION_ID))
        .where(`${VOCAB.ALREADY_KNOWN} <> 1`);
    }
    return this.isCountOnly
      ? query.field(`COUNT(${FLUENCY.ID})`)
      : new FluencySqlFieldWrapper().addFields(query);
  }
}
