/*
 * Applies added and removed courses from a server answer to the course table and the table of
 * course items. The two column maps translate the answer's field names, and the result tells the
 * caller how many courses the answer contained and whether there were any.
 */
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import type { DatabaseRemoveHelper } from "@/database/writing/DatabaseRemoveHelper";

interface ServerCourseItem {
  entity_id: number;
  entity: string;
  course_id: number;
  weight: number;
  date: number;
}

interface ServerCourse {
  id: number;
  type: string;
  title: string;
  short_description: string;
  description: string;
  difficulty: number;
  items_count: number;
  words_count: number;
  unique_words: number;
  duration: number;
  public: number;
  subscribers: number;
  entities: ServerCourseItem[];
}

export interface CoursesAnswer {
  actions: { courses: { add: ServerCourse[]; remove: number[] } };
}

const COURSE_COLUMNS = {
  id: "pk",
  type: "type",
  title: "title",
  short_description: "shortdescription",
  description: "description",
  difficulty: "difficulty",
  items_count: "items_count",
  words_count: "words_count",
  unique_words: "unique_words",
  duration: "duration",
  public: "public",
  subscribers: "subscribers",
};
/**
 * Mind the similar names: `entity_id` is stored in "entity", while `entity` is stored in
 * "entity_type".
 */
const ITEM_COLUMNS = {
  entity_id: "entity",
  entity: "entity_type",
  course_id: "course",
  weight: "weight",
  date: "date",
};

export class CoursesSaver {
  constructor(
    private readonly insertHelper: DatabaseInsertHelper,
    private readonly removeHelper: DatabaseRemoveHelper,
  ) {}

  async saveFromServer({ actions }: CoursesAnswer) {
    const { add, remove } = actions.courses;
    // Must run before the insertion. In the reverse order, a course in both lists would be lost.
    await this.removeHelper.removeWithIDs(TABLES.COURSE, remove);
    await this.removeItems(remove);
    await this.insertHelper.insertWithMap(TABLES.COURSE, COURSE_COLUMNS, add);
    // The old items have to go before the new ones are inserted, or they would remain next to
    // them. A course that arrives with an empty `entities` list ends up without items.
    await this.removeItems(add.map(({ id }) => id));
    const items = add.flatMap(({ entities }) => entities);
    await this.insertHelper.insertWithMap(TABLES.COURSE_ENTITY, ITEM_COLUMNS, items);
    const [added, deleted] = [add.length, remove.length];
    // `wasChanged` is also true if a course was sent again with the same data, because nothing is
    // compared with the stored rows.
    return { added, deleted, wasChanged: added + deleted > 0 };
  }

  private removeItems(courses: readonly number[]): Promise<void> {
    return this.removeHelper.removeWithFieldData(TABLES.COURSE_ENTITY, "course", courses);
  }
}
