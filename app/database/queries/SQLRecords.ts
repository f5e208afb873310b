import type { SelectBuilder } from "../sql/SelectBuilder";
import { SQL, type SqlFieldWrapper } from "./SQL";

export interface CommonConditions {
  idsOnly?: boolean;
  limit?: number;
}

/** Base of the queries that read whole records, or their ids alone. */
// biome-ignore lint/suspicious/noExplicitAny: queries that don't say it yet
export abstract class SQLRecords<Row = any> extends SQL<Row> {
  constructor(protected readonly commonConditions: CommonConditions = {}) {
    super();
  }

  /** A field wrapper set from outside takes the place of the usual one. */
  protected addCommon(query: SelectBuilder, id: string, usual: SqlFieldWrapper): SelectBuilder {
    const { idsOnly, limit } = this.commonConditions;
    if (limit) query.limit(limit);
    return idsOnly ? query.field(id, "id") : (this.fieldWrapper ?? usual).addFields(query);
  }
}
