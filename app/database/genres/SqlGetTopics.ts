/*
 * Builds the query for the IDs and names of topics, sorted by descending popularity, either for
 * the given IDs or for the whole table.
 */
import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { FIELDS } from "../schema/FIELDS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";

const { TOPIC } = ALIAS;

/** The most popular first. */
export class SqlGetTopics extends SQL {
  constructor(private readonly topicIDs: readonly number[] = []) {
    super();
  }

  override getSQL(): SelectBuilder {
    const query = this.createSQL()
      .from(TABLES.TOPIC, TOPIC.TABLE)
      .field(FIELDS.ID, "id")
      .field(TOPIC.NAME, "name")
      .order("popularity", false);
    // An empty list means no filter, so a caller whose selection is empty gets all topics, not
    // none.
    return this.topicIDs.length > 0 ? query.where(`${TOPIC.ID} IN (?)`, this.topicIDs) : query;
  }
}
