import { CurrentDatabase } from "../CurrentDatabase";
import type { CourseItemType, CourseType } from "./CourseType";
import { SQLCoursesItemsList, SQLCoursesList, SQLParentCourseId } from "./courseQueries";

/** Reads the courses of the given levels. */
export class CoursesFetcher {
  constructor(private readonly difficulties: readonly number[]) {}

  async isAnyCourseExists(): Promise<boolean> {
    return (await this.getCoursesIDsList()).length > 0;
  }

  getCoursesIDsList(): Promise<number[]> {
    const query = new SQLCoursesList(this.difficulties, { idsOnly: true });
    return CurrentDatabase.getColumn(query.toSqlString());
  }

  getCoursesList(): Promise<CourseType[]> {
    return CurrentDatabase.getList(new SQLCoursesList(this.difficulties).toSqlString());
  }

  /**
   * Returns the items of all these courses in one list. The `courseId` of each item tells which
   * course it belongs to.
   */
  getCoursesEntities(courseIDs: readonly number[]): Promise<CourseItemType[]> {
    return CurrentDatabase.getList(new SQLCoursesItemsList(courseIDs).toSqlString());
  }

  getParentCourseId(difficulty: number): Promise<number | undefined> {
    return CurrentDatabase.getValue(new SQLParentCourseId(difficulty).toSqlString());
  }
}
