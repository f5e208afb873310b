import { SelectBuilder } from "../sql/SelectBuilder";
import type { SqlQuery } from "../sql/SqlStatement";

/** Changes a query before it is run, for example to sort or filter it, or to load only one page. */
export type SqlInjector = (sql: SelectBuilder) => SelectBuilder;

export interface SqlFieldWrapper {
  addFields(sql: SelectBuilder): SelectBuilder;
}

/** The base class of all queries. `Row` is the type of the rows that they return. */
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

  /** Returns a copy. Injectors that are added to it don't change the original query. */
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

/** The base class of queries that return either whole records or only their IDs. */
export abstract class SQLRecords<Row, C extends CommonConditions, Conditions = object> extends SQL<
  RecordOrId<Row, C>
> {
  constructor(
    protected readonly commonConditions?: C,
    /** Limits which records are returned. By default, all of them. */
    protected readonly conditions = {} as Conditions,
  ) {
    super();
  }

  /**
   * Adds the limit and the fields. `usual` defines the fields unless `setFieldWrapper` was called.
   */
  protected addCommon(query: SelectBuilder, id: string, usual: SqlFieldWrapper): SelectBuilder {
    const { idsOnly, limit } = this.commonConditions ?? {};
    if (limit) query.limit(limit);
    return idsOnly ? query.field(id, "id") : (this.fieldWrapper ?? usual).addFields(query);
  }
}

/** The base class of queries that get their fields from `getFieldWrapper`. */
export abstract class SQLExploreAbstract<Row> extends SQL<Row> {
  getFieldWrapper(): SqlFieldWrapper | undefined {
    return undefined;
  }

  override toSqlString(): SqlQuery<Row> {
    const sql = this.getSQL();
    return this.applyInjectors(this.getFieldWrapper()?.addFields(sql) ?? sql).toStatement();
  }
}

/** Counts the rows that another query would return without its injectors. Doesn't load them. */
export class SQLCount extends SQL<{ count: number }> {
  constructor(private readonly counted: SQL<unknown>) {
    super();
  }

  override getSQL(): SelectBuilder {
    return this.createSQL().from(this.counted.getSQL()).field("COUNT(*)", "count");
  }
}

/** Adds columns or expressions to a query, under the labels that the returned rows will have. */
export abstract class LabelledFields implements SqlFieldWrapper {
  constructor(private readonly expressions: Readonly<Record<string, string>>) {}

  addFields(query: SelectBuilder): SelectBuilder {
    for (const [label, expression] of Object.entries(this.expressions)) {
      query.field(expression, label);
    }
    return query;
  }
}

/** Turns a constant text into a column. It isn't escaped, so never pass text from outside. */
export const textField = (text: string): string => `'${text}'`;
