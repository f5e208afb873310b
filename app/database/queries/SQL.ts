import { SelectBuilder } from "../sql/SelectBuilder";
import type { SqlQuery } from "../sql/SqlStatement";

/** Changes a query when it is rendered: a page of rows, a sorting, a filter. */
export type SqlInjector = (sql: SelectBuilder) => SelectBuilder;

export interface SqlFieldWrapper {
  addFields(sql: SelectBuilder): SelectBuilder;
}

/** Base of every query that reads; it says what its rows are. */
export class SQL<Row> {
  protected injectors: SqlInjector[] = [];
  protected fieldWrapper: SqlFieldWrapper | undefined;

  createSQL(): SelectBuilder {
    return new SelectBuilder();
  }

  getSQL(): SelectBuilder {
    return this.createSQL();
  }

  setFieldWrapper(fieldWrapper: SqlFieldWrapper): this {
    this.fieldWrapper = fieldWrapper;
    return this;
  }

  getPlaceholders(list: readonly unknown[]): string {
    return list.map(() => "?").join(",");
  }

  injectSQL(injector: SqlInjector): this {
    this.injectors.push(injector);
    return this;
  }

  applyInjectors(sql: SelectBuilder): SelectBuilder {
    return this.injectors.reduce((built, injector) => injector(built), sql);
  }

  /** The same query; injectors appended to it leave this one as it is. */
  copy(): this {
    const copy = Object.assign(Object.create(Object.getPrototypeOf(this)), this);
    copy.injectors = [...this.injectors];
    return copy;
  }

  toSqlString(): SqlQuery<Row> {
    return this.applyInjectors(this.getSQL()).toStatement();
  }
}

export interface CommonConditions {
  idsOnly?: boolean;
  limit?: number;
}

type RecordOrId<Row, C> = C extends { idsOnly: true } ? { id: number } : Row;

/** Base of the queries that read whole records, or their ids alone. */
export abstract class SQLRecords<Row, C extends CommonConditions, Conditions = object> extends SQL<
  RecordOrId<Row, C>
> {
  constructor(
    protected readonly commonConditions?: C,
    /** Which records; without any all. */
    protected readonly conditions = {} as Conditions,
  ) {
    super();
  }

  /** A field wrapper set from outside takes the place of the usual one. */
  protected addCommon(query: SelectBuilder, id: string, usual: SqlFieldWrapper): SelectBuilder {
    const { idsOnly, limit } = this.commonConditions ?? {};
    if (limit) query.limit(limit);
    return idsOnly ? query.field(id, "id") : (this.fieldWrapper ?? usual).addFields(query);
  }
}

/** Base of the queries behind the explore lists: their fields come from a wrapper of their own. */
export abstract class SQLExploreAbstract<Row> extends SQL<Row> {
  getFieldWrapper(): SqlFieldWrapper | undefined {
    return undefined;
  }

  override toSqlString(): SqlQuery<Row> {
    const sql = this.getSQL();
    return this.applyInjectors(this.getFieldWrapper()?.addFields(sql) ?? sql).toStatement();
  }
}

/** How many rows another query gives: none of them has to be read for it. */
export class SQLCount extends SQL<{ count: number }> {
  constructor(private readonly counted: SQL<unknown>) {
    super();
  }

  override getSQL(): SelectBuilder {
    return this.createSQL().from(this.counted.getSQL()).field("COUNT(*)", "count");
  }
}

/** The columns of a record by its labels; rows come back under these labels. */
export abstract class LabelledFields implements SqlFieldWrapper {
  constructor(private readonly expressions: Readonly<Record<string, string>>) {}

  addFields(query: SelectBuilder): SelectBuilder {
    for (const [label, expression] of Object.entries(this.expressions)) {
      query.field(expression, label);
    }
    return query;
  }
}

/** A constant as a column: only texts of our own, never one from outside. */
export const textField = (text: string): string => `'${text}'`;
