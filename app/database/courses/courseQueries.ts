/*
 * Holds the course queries. Courses and their units are rows of one table, told apart by their
 * type, and a second table links a course to its entities: units, content or flashcard sets. One
 * query finds the course of a level, one lists the units of some levels, and one reads the items
 * of given courses. That last one combines two tables, so its two field lists must match column by
 * column.
 */
import { type CommonConditions, LabelledFields, SQL, SQLRecords, textField } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import { VALUES } from "../schema/VALUES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import type { CourseItemType, CourseType } from "./CourseType";

const { CONTENT, COURSE, COURSE_ENTITY, FLASHCARD } = ALIAS;

/**
 * Maps each property of a course row to its SQL expression; the `Record` type makes a forgotten
 * one a compile error.
 */
const FIELDS: Record<keyof CourseType, string> = {
  id: COURSE.ID,
  title: COURSE.TITLE,
  description: COURSE.DESCRIPTION,
  entityType: textField(VALUES.COURSE),
  difficulty: COURSE.DIFFICULTY,
  itemsCount: COURSE.ITEMS_COUNT,
};

export class CourseSqlFieldWrapper extends LabelledFields {
  constructor() {
    super(FIELDS);
  }
}

export class SQLCourse<C extends CommonConditions = object> extends SQLRecords<
  CourseType,
  C,
  { ids?: readonly number[] }
> {
  override getSQL(): SelectBuilder {
    const { ids } = this.conditions;
    const query = this.createSQL().from(TABLES.COURSE, COURSE.TABLE);
    // Leaving `ids` out selects courses of all types and levels. An empty array isn't the same, as
    // it still adds the condition.
    if (ids) query.where(`${COURSE.ID} IN (?)`, ids);
    return this.addCommon(query, COURSE.ID, new CourseSqlFieldWrapper());
  }
}

/**
 * Selects the units of a course. Excludes the other types instead of requiring the type of units,
 * because some units have no type.
 */
const IS_UNIT = `${COURSE.ID} = ${COURSE_ENTITY.ENTITY_ID} AND IFNULL(${COURSE_ENTITY.ENTITY_TYPE}, '') NOT IN (?)`;

/** The units of the courses for these levels. Learners see each unit as a course of its own. */
export class SQLCoursesList<C extends CommonConditions = object> extends SQLRecords<CourseType, C> {
  constructor(
    private readonly difficulties: readonly number[],
    commonConditions?: C,
  ) {
    super(commonConditions);
  }

  override getSQL(): SelectBuilder {
    // `IFNULL` is needed because `NULL NOT IN (...)` gives NULL, which would drop the units
    // without a type. If course 12 exists, a link to entity 12 without a type matches it, while a
    // link to content 12 doesn't. The grouping returns a unit once even if it has several links.
    const query = this.createSQL()
      .from(TABLES.COURSE, COURSE.TABLE)
      .join(TABLES.COURSE_ENTITY, COURSE_ENTITY.TABLE, IS_UNIT, [VALUES.CONTENT, VALUES.DECK])
      .where(`${COURSE.TYPE} = ?`, VALUES.COURSE_TYPE)
      .where(`${COURSE.DIFFICULTY} IN (?)`, this.difficulties)
      .group(COURSE.ID)
      .order(COURSE.DIFFICULTY)
      .order(COURSE_ENTITY.WEIGHT)
      .order(COURSE_ENTITY.DATE);
    return this.addCommon(query, COURSE.ID, new CourseSqlFieldWrapper());
  }
}

/** The course for a level. It contains the level's units. */
export class SQLParentCourseId extends SQL<{ id: number }> {
  constructor(private readonly difficulty: number) {
    super();
  }

  override getSQL(): SelectBuilder {
    return this.createSQL()
      .from(TABLES.COURSE, COURSE.TABLE)
      .field(COURSE.ID, "id")
      .where(`${COURSE.TYPE} = ?`, VALUES.COURSE)
      .where(`${COURSE.DIFFICULTY} = ?`, this.difficulty)
      .order(COURSE.ID)
      .limit(1);
  }
}

/**
 * Stands in for a column that the other half of the union has, so that the positions still line
 * up.
 */
const NONE = "NULL";
/**
 * Where an item is in its course. Both field lists spread this object at the same position, which
 * keeps their order equal.
 */
const PLACE = {
  courseId: COURSE_ENTITY.COURSE_ID,
  weight: COURSE_ENTITY.WEIGHT,
  date: COURSE_ENTITY.DATE,
};

/**
 * The columns of videos and audio. A UNION joins them with those of flashcard sets, which must be
 * in the same order.
 */
const CONTENT_FIELDS: Record<keyof CourseItemType, string> = {
  id: CONTENT.ID,
  title: CONTENT.TITLE,
  type: CONTENT.TYPE,
  difficulty: CONTENT.DIFFICULTY,
  downloaded: CONTENT.IS_DOWNLOADED,
  startPosition: CONTENT.START_SEC,
  durationHMS: CONTENT.DURATION_HMS,
  duration: CONTENT.DURATION_SEC,
  youtubeId: CONTENT.YOUTUBE_ID,
  isOfficial: NONE,
  ...PLACE,
  entityType: textField(VALUES.CONTENT),
};
/**
 * Keep the keys in the order of `CONTENT_FIELDS`: a swapped pair would put values under the wrong
 * label without an error. `downloaded` is the constant 1 because the query has no such column for
 * flashcard sets.
 */
const FLASHCARD_FIELDS: Record<keyof CourseItemType, string> = {
  id: FLASHCARD.ID,
  title: FLASHCARD.NAME,
  type: textField(VALUES.FLASHCARD),
  difficulty: FLASHCARD.DIFFICULTY,
  downloaded: "1",
  startPosition: NONE,
  durationHMS: NONE,
  duration: NONE,
  youtubeId: NONE,
  isOfficial: FLASHCARD.IS_OFFICIAL,
  ...PLACE,
  entityType: textField(VALUES.FLASHCARD),
};

export class SQLCoursesItemsList extends SQL<CourseItemType> {
  constructor(private readonly courseIDs: readonly number[]) {
    super();
  }

  override getSQL(): SelectBuilder {
    // The links name flashcard sets by `VALUES.DECK`, but the rows returned are labelled with
    // `VALUES.FLASHCARD`. The two aren't interchangeable here.
    const items = this.half(TABLES.CONTENT, CONTENT, VALUES.CONTENT, CONTENT_FIELDS).union(
      this.half(TABLES.FLASHCARD, FLASHCARD, VALUES.DECK, FLASHCARD_FIELDS),
    );
    // The outer query sorts both kinds together by weight, then by date where weights are equal.
    // For content with weights 1 and 3 and a flashcard set with weight 2, the set comes between
    // them.
    return this.createSQL().from(items).order("weight").order("date");
  }

  /**
   * Builds one side of the union. `kind` is the entity type that the links use for this table, and
   * `fields` maps labels to expressions.
   */
  private half(
    table: string,
    { TABLE, ID }: { TABLE: string; ID: string },
    kind: string,
    fields: Record<string, string>,
  ): SelectBuilder {
    // Content and flashcard sets have separate ids, so the id alone could match an item of the
    // wrong kind.
    const isItem = `${COURSE_ENTITY.ENTITY_ID} = ${ID} AND ${COURSE_ENTITY.ENTITY_TYPE} = ?`;
    const query = this.createSQL()
      .from(TABLES.COURSE_ENTITY, COURSE_ENTITY.TABLE)
      .join(table, TABLE, isItem, kind)
      .where(`${COURSE_ENTITY.COURSE_ID} IN (?)`, this.courseIDs);
    // The columns are added in the order in which the keys were written, and the union depends on
    // that order.
    for (const [label, expression] of Object.entries(fields)) query.field(expression, label);
    return query;
  }
}
