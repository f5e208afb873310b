/*
 * Downloads course changes and stores the courses together with their items. `proceed` creates the
 * request from the dates of earlier syncs, and `readCourses` defines the shape of the response
 * that `CoursesSaver` then writes to two tables. The saver reports whether anything changed, which
 * decides whether the listeners run.
 */
import { type Infer, read } from "@/api/responseReaders";
import { DateUnit } from "@/core/helpers/DateManager";
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import type { DatabaseRemoveHelper } from "@/database/writing/DatabaseRemoveHelper";
import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { ApiAccessList } from "../requests/ApiAccessList";
import { SyncUnit } from "../SyncUnit";
import { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";

const readItem = read.record(
  { entity_id: read.number, course_id: read.number },
  { entity: read.text, weight: read.number, date: read.plain },
);
const readCourse = read.record(
  { id: read.number, entities: read.list(readItem) },
  {
    type: read.plain,
    title: read.plain,
    short_description: read.plain,
    description: read.plain,
    difficulty: read.number,
    items_count: read.number,
    words_count: read.number,
    unique_words: read.number,
    duration: read.number,
    public: read.plain,
    subscribers: read.number,
  },
);
const readCourses = read.record({
  actions: read.record({
    courses: read.record({ add: read.list(readCourse), remove: read.list(read.number) }),
  }),
});

/**
 * The keys are fields of the response, the values are database columns. `entities` isn't listed,
 * because the items go to their own table.
 */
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
 * There is no primary key among these columns, so a newly inserted item doesn't replace its old
 * row. The saver has to delete the old rows first.
 */
const ITEM_COLUMNS = {
  entity_id: "entity",
  entity: "entity_type",
  course_id: "course",
  weight: "weight",
  date: "date",
};

export class CoursesListSyncUnit extends AbstractParentSyncUnit {
  protected override syncUnit = SyncUnit.LIST_COURSES;
  protected override minimumIntervalBetweenSyncSEC = 3 * DateUnit.DAY;

  constructor(
    dates: SyncDatesManger,
    private readonly saver: CoursesSaver,
    private readonly listeners: readonly { run(): void }[],
  ) {
    super(dates);
  }

  protected override async proceed(): Promise<void> {
    const browseDate = await this.getLastBrowseSyncDate();
    const request = ApiAccessList.getCoursesRequest([], this.lastSyncedTimestamp, browseDate);
    await this.exchange(request, readCourses, async (response) => {
      const { wasChanged } = await this.saver.saveFromServer(response);
      // The listeners are handed to `afterSaving` one by one instead of being called here, where
      // saving is still part of the exchange. A response with two empty lists triggers none of
      // them.
      if (wasChanged) for (const listener of this.listeners) this.afterSaving(() => listener.run());
    });
  }
}

export class CoursesSaver {
  constructor(
    private readonly insertHelper: DatabaseInsertHelper,
    private readonly removeHelper: DatabaseRemoveHelper,
  ) {}

  async saveFromServer({ actions }: Infer<typeof readCourses>) {
    const { add, remove } = actions.courses;
    // Removals come before insertions, so a course that is in both lists ends up stored with its
    // new data.
    await this.removeHelper.removeWithIDs(TABLES.COURSE, remove);
    await this.removeItems(remove);
    await this.insertHelper.insertWithMap(TABLES.COURSE, COURSE_COLUMNS, add);
    // Clears the items of courses that are about to get new ones. If course 7 had the items 1, 2
    // and 3 and the response lists 1 and 3, all three rows are deleted and two are inserted, so
    // item 2 doesn't linger.
    await this.removeItems(add.map(({ id }) => id));
    // Flattening drops the nesting, so the link to the course comes from the `course_id` of the
    // item itself.
    const items = add.flatMap(({ entities }) => entities);
    await this.insertHelper.insertWithMap(TABLES.COURSE_ENTITY, ITEM_COLUMNS, items);
    const [added, deleted] = [add.length, remove.length];
    // The numbers count entries in the response, not affected rows. Two added courses and one
    // removed course give 2, 1 and true.
    return { added, deleted, wasChanged: added + deleted > 0 };
  }

  private removeItems(courses: readonly number[]): Promise<void> {
    return this.removeHelper.removeWithFieldData(TABLES.COURSE_ENTITY, "course", courses);
  }
}
