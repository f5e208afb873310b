import type { SelectBuilder } from "../sql/SelectBuilder";
import { SQL } from "./SQL";

/** How many rows another query gives: none of them has to be read for it. */
export class SQLCount extends SQL {
  constructor(private readonly counted: SQL) {
    super();
  }

  override getSQL(): SelectBuilder {
    return this.createSQL().from(this.counted.getSQL()).field("COUNT(*)");
  }
}
