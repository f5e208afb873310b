/*
 * Builds the query for courses, optionally only those with given ids. It doesn't look at the
 * course type, so units and the courses that hold them can both be found.
 */
import { type CommonConditions, SQLRecords } from "../queries/SQLRecords";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { CourseSqlFieldWrapper } from "./CourseSqlFieldWrapper";

const { COURSE } = ALIAS;

export class SQLCourse extends SQLRecords {
  constructor(
    commonConditions?: CommonConditions,
    private readonly conditions: { ids?: readonly number[] } = {},
  ) {
    super(commonConditions);
  }

  override getSQL(): SelectBuilder {
    const { ids } = this.conditions;
    const query = this.createSQL().from(TABLES.COURSE, COURSE.TABLE);
    // Without `ids` all courses match; an empty array still adds the condition.
    if (ids) query.where(`${COURSE.ID} IN (?)`, ids);
    return this.addCommon(query, COURSE.ID, new CourseSqlFieldWrapper());
  }
}
