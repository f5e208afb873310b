/*
 * Builds the query for the units of the given levels, sorted by level and then by their place in
 * the course. The place comes from the rows that link courses to their entities, so a unit needs
 * such a row to be listed.
 */
import { type CommonConditions, SQLRecords } from "../queries/SQLRecords";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import { VALUES } from "../schema/VALUES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { CourseSqlFieldWrapper } from "./CourseSqlFieldWrapper";

const { COURSE, COURSE_ENTITY } = ALIAS;

/** The units of the courses of some levels: what learners know as courses. */
export class SQLCoursesList extends SQLRecords {
  constructor(
    private readonly difficulties: readonly number[],
    commonConditions?: CommonConditions,
  ) {
    super(commonConditions);
  }

  override getSQL(): SelectBuilder {
    // The left join keeps courses without a link, but the test for a non-null link id then removes
    // them. Grouping by course id returns a course once even if several links match it.
    const query = this.createSQL()
      .from(TABLES.COURSE, COURSE.TABLE)
      .left_join(
        TABLES.COURSE_ENTITY,
        COURSE_ENTITY.TABLE,
        `${COURSE.ID} = ${COURSE_ENTITY.ENTITY_ID}`,
      )
      .where(`${COURSE.TYPE} = ?`, VALUES.COURSE_TYPE)
      .where(`${COURSE.DIFFICULTY} IN (?)`, this.difficulties)
      .where(`${COURSE_ENTITY.ID} IS NOT NULL`)
      .group(COURSE.ID)
      .order(COURSE.DIFFICULTY)
      .order(COURSE_ENTITY.WEIGHT)
      .order(COURSE_ENTITY.DATE);
    return this.addCommon(query, COURSE.ID, new CourseSqlFieldWrapper());
  }
}
