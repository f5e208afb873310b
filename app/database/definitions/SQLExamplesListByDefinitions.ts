/*
 * Builds the query for the example sentences of some definitions, sorted by their order column
 * over the whole result, not per definition.
 */
import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { ExampleSqlFieldWrapper } from "./ExampleSqlFieldWrapper";

const { EXAMPLE } = ALIAS;

export class SQLExamplesListByDefinitions extends SQL {
  constructor(private readonly definitionIds: readonly number[]) {
    super();
  }

  override getSQL(): SelectBuilder {
    const query = this.createSQL()
      .from(TABLES.EXAMPLE, EXAMPLE.TABLE)
      .where(`${EXAMPLE.DEFINITION_ID} IN (?)`, this.definitionIds)
      .order(EXAMPLE.ORDER);
    // A field wrapper that is already set wins; the usual example columns are only the fallback.
    return (this.fieldWrapper ?? new ExampleSqlFieldWrapper()).addFields(query);
  }
}
