import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { ApiAccessList } from "../requests/ApiAccessList";
import { SyncUnit } from "../SyncUnit";
import { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";
import type { CoursesAnswer, CoursesSaver } from "./CoursesSaver";

export class CoursesListSyncUnit extends AbstractParentSyncUnit {
  protected override syncUnit = SyncUnit.LIST_COURSES;
  protected override minimumIntervalBetweenSyncSEC = 259200;

  constructor(
    dates: SyncDatesManger,
    private readonly saver: CoursesSaver,
    private readonly listeners: readonly { run(): void }[],
  ) {
    super(dates);
  }

  protected override async proceed(): Promise<void> {
    const request = ApiAccessList.getCoursesRequest<CoursesAnswer>(
      [],
      this.lastSyncedTimestamp,
      await this.getLastBrowseSyncDate(),
    );
    await this.exchange(request, async (answer) => {
      const { wasChanged } = await this.saver.saveFromServer(answer);
      if (wasChanged) for (const listener of this.listeners) listener.run();
    });
  }
}
