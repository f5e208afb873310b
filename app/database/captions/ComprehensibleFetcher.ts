/*
 * Finds the captions that illustrate given definitions. The fetcher puts the definition IDs into a
 * query object, renders it to an SQL string and hands that to the current database. The field
 * wrapper ties each property of `ComprehensibleType` to its column.
 */
import { CurrentDatabase } from "../CurrentDatabase";
import { LabelledFields, SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";

/** A caption that the learner can understand, with the definition that it illustrates. */
export interface ComprehensibleType {
  id: number;
  captionId: number;
  definitionId: number;
  userId: number | null;
}

const { COMPREHENSIBLE } = ALIAS;

class ComprehensibleSqlFieldWrapper extends LabelledFields {
  constructor() {
    // The `Record` type demands a column for each property, so extending `ComprehensibleType`
    // without extending this map doesn't compile.
    const fields: Record<keyof ComprehensibleType, string> = {
      id: COMPREHENSIBLE.ID,
      captionId: COMPREHENSIBLE.CAPTION_ID,
      definitionId: COMPREHENSIBLE.DEFINITION_ID,
      userId: COMPREHENSIBLE.USER_ID,
    };
    super(fields);
  }
}

export class SQLComprehensibleByDefinitionIDs extends SQL<ComprehensibleType> {
  constructor(private readonly definitionIds: readonly number[]) {
    super();
  }

  override getSQL(): SelectBuilder {
    // One query covers all IDs. No order is set, so callers must group or sort the rows
    // themselves.
    const query = this.createSQL()
      .from(TABLES.COMPREHENSIBLE, COMPREHENSIBLE.TABLE)
      .where(`${COMPREHENSIBLE.DEFINITION_ID} IN (?)`, this.definitionIds);
    return new ComprehensibleSqlFieldWrapper().addFields(query);
  }
}

export class ComprehensibleFetcher {
  fetchByDefinitionIDs(definitionIds: readonly number[]): Promise<ComprehensibleType[]> {
    return CurrentDatabase.getList(
      new SQLComprehensibleByDefinitionIDs(definitionIds).toSqlString(),
    );
  }
}
