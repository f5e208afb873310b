/*
 * Names the columns that a course query returns, so that its rows have the shape of `CourseType`.
 */
import { LabelledFields, textField } from "../queries/LabelledFields";
import { ALIAS } from "../schema/ALIAS";
import { VALUES } from "../schema/VALUES";
import type { CourseType } from "./CourseType";

const { COURSE } = ALIAS;

/**
 * `entityType` is the same constant text in every row; the others are columns.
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
