import { SQLInserter } from "../queries/SQLInserter";
import { SQLInserterDuplicateBehavior } from "../queries/SQLInserterDuplicateBehavior";
import { TABLES } from "../schema/TABLES";

/** An object stands in its queue once, with the time of its last change. */
export class SQLAddOfflineConnectionRecord extends SQLInserter {
  constructor(
    private readonly objectId: number,
    private readonly date: number,
    private readonly queue: string,
  ) {
    super();
  }

  override getInsertSQL() {
    return this.createSQL(SQLInserterDuplicateBehavior.REPLACE)
      .into(TABLES.OFFLINE_CONNECTION)
      .setFields({ DATE: this.date, OBJ_ID: this.objectId, TYPE: this.queue });
  }
}
