import { SelectBuilder } from "../sql/SelectBuilder";
import type { SqlQuery } from "../sql/SqlStatement";

/** Changes a query when it is rendered: a page of rows, a sorting, a filter. */
export type SqlInjector = (sql: SelectBuilder) => SelectBuilder;

export interface SqlFieldWrapper {
  addFields(sql: SelectBuilder): SelectBuilder;
}

/** Base of every query that reads; it says what its rows are. */
// biome-ignore lint/suspicious/noExplicitAny: queries that don't say it yet
export class SQL<Row = any> {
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
