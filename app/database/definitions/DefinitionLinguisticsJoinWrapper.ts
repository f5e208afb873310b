/*
 * Joins a definition query to the tables that hold the names of its grammatical properties, such
 * as tense or part of speech. The query must already read definitions under the alias used in
 * `DEFINITION`.
 */
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";

const { DEFINITION, LINGUISTIC } = ALIAS;

const JOINS = [
  [TABLES.LINGUISTIC_PART_OF_SPEECH, LINGUISTIC.PART_OF_SPEECH, DEFINITION.PART_OF_SPEECH_ID],
  [TABLES.LINGUISTIC_PERSON, LINGUISTIC.PERSON, DEFINITION.PERSON_ID],
  [TABLES.LINGUISTIC_QUANTITY, LINGUISTIC.QUANTITY, DEFINITION.QUANTITY_ID],
  [TABLES.LINGUISTIC_TENSE, LINGUISTIC.TENSE, DEFINITION.TENSE_ID],
  [TABLES.LINGUISTIC_STYLE, LINGUISTIC.STYLE, DEFINITION.STYLE_ID],
] as const;

export class DefinitionLinguisticsJoinWrapper {
  addJoins(query: SelectBuilder): SelectBuilder {
    // These are left joins so that a definition without, say, a tense stays in the result with
    // NULL for that name. The builder is changed in place.
    for (const [table, { TABLE, ID }, key] of JOINS)
      query.left_join(table, TABLE, `${key} = ${ID}`);
    return query;
  }
}
