/*
 * Builds the query for the items of several courses as one sorted list. Videos and audio are in
 * one table and flashcard sets in another, so each table gets its own half, which joins it to the
 * rows that place items in courses. A union puts the halves together, and an outer query sorts the
 * result.
 */
import { textField } from "../queries/LabelledFields";
import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import { VALUES } from "../schema/VALUES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import type { CourseItemType } from "./CourseType";

const { CONTENT, COURSE_ENTITY, FLASHCARD } = ALIAS;

/**
 * Fills the place of a column that one of the tables doesn't have, since both halves need the same
 * number of columns.
 */
const NONE = "NULL";
const PLACE = {
  courseId: COURSE_ENTITY.COURSE_ID,
  weight: COURSE_ENTITY.WEIGHT,
  date: COURSE_ENTITY.DATE,
};

/** Both halves of the union name their columns in this one order. */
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
 * A union matches columns by position, not by name, so the keys must stay in the order of
 * `CONTENT_FIELDS`. Flashcard sets count as downloaded in every row.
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

export class SQLCoursesItemsList extends SQL {
  constructor(private readonly courseIDs: readonly number[]) {
    super();
  }

  override getSQL(): SelectBuilder {
    const items = this.half(TABLES.CONTENT, CONTENT, VALUES.CONTENT, CONTENT_FIELDS).union(
      this.half(TABLES.FLASHCARD, FLASHCARD, VALUES.DECK, FLASHCARD_FIELDS),
    );
    // Sorting has to happen outside the union to mix both kinds. It uses the labels, as the table
    // aliases aren't visible here.
    return this.createSQL().from(items).order("weight").order("date");
  }

  private half(
    table: string,
    { TABLE, ID }: { TABLE: string; ID: string },
    kind: string,
    fields: Record<string, string>,
  ): SelectBuilder {
    // The type is needed because ids are unique only within a table: an entity id of 7 could mean
    // content 7 or flashcard set 7.
    const isItem = `${COURSE_ENTITY.ENTITY_ID} = ${ID} AND ${COURSE_ENTITY.ENTITY_TYPE} = ?`;
    const query = this.createSQL()
      .from(TABLES.COURSE_ENTITY, COURSE_ENTITY.TABLE)
      .join(table, TABLE, isItem, kind)
      .where(`${COURSE_ENTITY.COURSE_ID} IN (?)`, this.courseIDs);
    for (const [label, expression] of Object.entries(fields)) query.field(expression, label);
    return query;
  }
}
