import { groupBy } from "@/core/helpers/groupBy";
import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { CoursesFetcher } from "@/database/courses/CoursesFetcher";
import type { Entity } from "@/database/entities/Entity";
import { EntityCreator } from "@/database/entities/EntityCreator";

/** A course with its items, in the order in which they are learned. */
export interface CourseUnit {
  course: Entity;
  /** Position among the courses that are shown, starting at 0. */
  index: number;
  data: Entity[];
}

/** Loads the courses of certain levels. */
export class CoursesDisplayController {
  private readonly fetcher: CoursesFetcher;

  constructor(difficulties: readonly number[]) {
    this.fetcher = new CoursesFetcher(difficulties);
  }

  /** Leaves out courses without items. */
  async loadData(): Promise<CourseUnit[]> {
    const courses = await this.fetcher.getCoursesList();
    const items = await this.fetcher.getCoursesEntities(courses.map(({ id }) => id));
    const byCourse = groupBy(items, ({ courseId }) => courseId);
    const units: CourseUnit[] = [];
    for (const record of courses) {
      const data = EntityCreator.getListWithObjects(byCourse.get(record.id) ?? []);
      if (data.length > 0) {
        units.push({ course: EntityCreator.getWithObject(record), index: units.length, data });
        continue;
      }
      const message = `Course has no items inside: ${JSON.stringify(record)}`;
      LogFactory.getOuter().warning(message, [LogTag.EXPLORE]);
    }
    return units;
  }
}
