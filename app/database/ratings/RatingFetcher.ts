/*
 * Reads ratings from the rating table: the full list, the one for a single item, or just the row
 * IDs for a set of items. The first two go through query classes, where the query for one item
 * takes the unfiltered SELECT of its parent class and narrows it. Both take their columns from the
 * same field wrapper. The row ID lookup is plain SQL instead, and returns a map rather than
 * ratings.
 */
import type { RatingType } from "@/core/stores/RatingStore";
import { CurrentDatabase } from "../CurrentDatabase";
import { LabelledFields, SQLExploreAbstract, type SqlFieldWrapper } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";

const { RATING } = ALIAS;

/**
 * The Record type makes the compiler reject this map if a property of RatingType has no column
 * here.
 */
const FIELDS: Record<keyof RatingType, string> = {
  id: RATING.ID,
  type: RATING.ENTITY_TYPE,
  entityId: RATING.ENTITY_ID,
  average: RATING.AVERAGE,
  count: RATING.COUNT,
  comment: RATING.COMMENT,
  rated: RATING.RATED,
};

export class RatingSqlFieldWrapper extends LabelledFields {
  constructor() {
    super(FIELDS);
  }
}

export class SQLRatingAll extends SQLExploreAbstract<RatingType> {
  override getFieldWrapper(): SqlFieldWrapper {
    return new RatingSqlFieldWrapper();
  }

  override getSQL(): SelectBuilder {
    return this.createSQL().from(TABLES.RATING, ALIAS.RATING.TABLE);
  }
}

export class SQLRatingForEntity extends SQLRatingAll {
  constructor(
    private readonly type: string,
    private readonly id: number,
  ) {
    super();
  }

  /**
   * The ID alone isn't enough, because items of different types can share a number.
   */
  override getSQL(): SelectBuilder {
    return super
      .getSQL()
      .where(`${RATING.ENTITY_TYPE} = ?`, this.type)
      .where(`${RATING.ENTITY_ID} = ?`, this.id)
      .limit(1);
  }
}

export class RatingFetcher {
  constructor(private readonly database = CurrentDatabase) {}

  fetchAllRatingData(): Promise<RatingType[]> {
    return this.database.getList(new SQLRatingAll().toSqlString());
  }

  /**
   * Finds the ratings of the items with these IDs, whatever kind they are. Returns the IDs of the
   * database rows by item, such as "content 12".
   */
  async fetchRowIds(entities: readonly number[]): Promise<Map<string, number>> {
    // The IDs are bound as one JSON text, so the statement has a single "?" however many there
    // are. An empty list gives "[]" and therefore no rows. Only the entity is compared, so the ID
    // 12 can return both "content 12" and "course 12".
    const rows = await this.database.getList<{ id: number; item: string }>(
      `SELECT pk AS id, type || ' ' || entity AS item FROM ${TABLES.RATING}
       WHERE entity IN (SELECT value FROM json_each(?))`,
      [JSON.stringify(entities)],
    );
    // If two rows have the same type and entity, the later one replaces the earlier one in the
    // map.
    return new Map(rows.map(({ id, item }) => [item, id]));
  }

  fetchRatingForEntity(type: string, id: number): Promise<RatingType | undefined> {
    return this.database.getRow(new SQLRatingForEntity(type, id).toSqlString());
  }
}
