/*
 * Builds the query that lists formats with their ID and name, sorted by the `ordering` column. It
 * can be limited to certain IDs.
 */
import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { FIELDS } from "../schema/FIELDS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";

const { FORMAT } = ALIAS;

export class SqlGetFormats extends SQL {
  constructor(private readonly formatIDs: readonly number[] = []) {
    super();
  }

  override getSQL(): SelectBuilder {
    const query = this.createSQL()
      .from(TABLES.FORMAT, FORMAT.TABLE)
      .field(FIELDS.ID, "id")
      .field(FORMAT.NAME, "name")
      .order("ordering");
    // An empty list, which is the default, returns all formats.
    return this.formatIDs.length > 0 ? query.where(`${FORMAT.ID} IN (?)`, this.formatIDs) : query;
  }
}
