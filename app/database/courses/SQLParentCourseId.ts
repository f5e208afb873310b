/*
 * Builds the query that finds the id of the course for one level. It asks for another type than
 * the list of units does, since both are rows of the same table.
 */
import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { FIELDS } from "../schema/FIELDS";
import { TABLES } from "../schema/TABLES";
import { VALUES } from "../schema/VALUES";
import type { SelectBuilder } from "../sql/SelectBuilder";

const { COURSE } = ALIAS;

/** The course of one level, which holds the units. */
export class SQLParentCourseId extends SQL {
  constructor(private readonly difficulty: number) {
    super();
  }

  override getSQL(): SelectBuilder {
    // If a level has several such courses, the lowest id wins, so the answer stays the same
    // between calls.
    return this.createSQL()
      .from(TABLES.COURSE, COURSE.TABLE)
      .field(COURSE.ID, FIELDS.ID)
      .where(`${COURSE.TYPE} = ?`, VALUES.COURSE)
      .where(`${COURSE.DIFFICULTY} = ?`, this.difficulty)
      .order(COURSE.ID)
      .limit(1);
  }
}
