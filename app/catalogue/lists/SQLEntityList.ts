import type { EntityRowType } from "@/database/entities/EntityRowType";
import { SQL } from "@/database/queries/SQL";
import { FIELDS } from "@/database/schema/FIELDS";
import type { SelectBuilder } from "@/database/sql/SelectBuilder";

interface ListOptions {
  /** Sorts by the dates of the rows. */
  order?: "newest first" | "oldest first";
  limit?: number;
  /** All columns by default. */
  columns?: readonly string[];
}

/**
 * A query for a list of items of any kind, built from the rows in `entityRows.ts`. Filters and sort
 * orders are added with `injectSQL`: they can only use column labels (`FIELDS`), and the list's own
 * order takes precedence.
 */
export class SQLEntityList extends SQL<EntityRowType> {
  constructor(
    private readonly members: readonly SelectBuilder[],
    private readonly options: ListOptions = {},
  ) {
    super();
  }

  override getSQL(): SelectBuilder {
    const [first, ...others] = this.members;
    const { order, limit, columns = [] } = this.options;
    const query = this.createSQL();
    for (const column of columns) query.field(column);
    if (first) query.from(others.reduce((union, member) => union.union(member), first));
    if (order) query.order(FIELDS.ADD_DATE, order === "oldest first");
    return limit === undefined ? query : query.limit(limit);
  }
}
