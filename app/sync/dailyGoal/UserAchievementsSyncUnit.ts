/*
 * Downloads the learner's best streak and counts of learned captions and words, and stores them in
 * the learner's row. The unit checks the response with `readResponse`, then hands the same object
 * to the saver and after that to the daily goal manager. `DATE_PLACES` has no entry for this unit,
 * so no sync date is stored for it.
 */
import { read } from "@/api/responseReaders";
import { User } from "@/core/session/User";
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseUpdateHelper } from "@/database/writing/DatabaseUpdateHelper";
import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { ApiAccessDailyGoal } from "../requests/ApiAccessDailyGoal";
import { SyncUnit } from "../SyncUnit";
import type { AchievementsResponse, SyncServices } from "../services";
import { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";

/**
 * A null count is read as 0, so the columns get a number.
 */
const readCount = read.nullAs(0, read.number);
const readResponse = read.record({
  data: read.record({
    bestStreak: read.record({ daysCount: readCount }),
    learned: read.record({ captions: readCount, words: readCount }),
  }),
});

export class UserAchievementsSyncUnit extends AbstractParentSyncUnit {
  protected override syncUnit = SyncUnit.USER_ACHIEVEMENTS;

  constructor(
    dates: SyncDatesManger,
    private readonly saver: UserAchievementsSaver,
    private readonly manager: ReturnType<SyncServices["dailyGoalManager"]>,
  ) {
    super(dates);
  }

  protected override async proceed(): Promise<void> {
    const request = ApiAccessDailyGoal.getAchievementsRequest();
    await this.exchange(request, readResponse, async (response) => {
      // The manager is called once the row is written. If the save fails, the manager isn't
      // called.
      await this.saver.saveFromServer(response);
      await this.manager.refreshAchievementsFromServer(response);
    });
  }
}

export class UserAchievementsSaver {
  constructor(private readonly update: DatabaseUpdateHelper) {}

  async saveFromServer({ data }: AchievementsResponse): Promise<void> {
    const columns = ["best_streak", "captions_learned", "words_learned"];
    // Must stay in the order of `columns`, as the two arrays are paired by position.
    const values = [data.bestStreak.daysCount, data.learned.captions, data.learned.words];
    const isOwnRow = { text: "pk = ?", values: [User.getCurrent().id] };
    await this.update.updateTableWithFieldsData(TABLES.USER, columns, values, [isOwnRow]);
  }
}
