/*
 * Builds the queries that list topics and formats as pairs of ID and name. Both take the same
 * steps: choose the table, name the two columns, sort, and filter by ID only if IDs were given.
 */
import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { FIELDS } from "../schema/FIELDS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";

const { FORMAT, TOPIC } = ALIAS;

/**
 * The column aliases in both queries must match these property names.
 */
export interface SimpleNamedObjectType {
  id: number;
  name: string;
}

/** Topics, most popular first. */
export class SqlGetTopics extends SQL<SimpleNamedObjectType> {
  constructor(private readonly topicIDs: readonly number[] = []) {
    super();
  }

  override getSQL(): SelectBuilder {
    const query = this.createSQL()
      .from(TABLES.TOPIC, TOPIC.TABLE)
      .field(FIELDS.ID, "id")
      .field(TOPIC.NAME, "name")
      .order("popularity", false);
    return this.topicIDs.length > 0 ? query.where(`${TOPIC.ID} IN (?)`, this.topicIDs) : query;
  }
}

export class SqlGetFormats extends SQL<SimpleNamedObjectType> {
  constructor(private readonly formatIDs: readonly number[] = []) {
    super();
  }

  override getSQL(): SelectBuilder {
    const query = this.createSQL()
      .from(TABLES.FORMAT, FORMAT.TABLE)
      .field(FIELDS.ID, "id")
      .field(FORMAT.NAME, "name")
      .order("ordering");
    // The whole array goes to the single placeholder. Without the length check, the default `[]`
    // would ask for formats whose ID is in an empty list.
    return this.formatIDs.length > 0 ? query.where(`${FORMAT.ID} IN (?)`, this.formatIDs) : query;
  }
}
