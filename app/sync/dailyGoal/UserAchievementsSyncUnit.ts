import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { ApiAccessDailyGoal } from "../requests/ApiAccessDailyGoal";
import { SyncUnit } from "../SyncUnit";
import type { AchievementsAnswer, SyncServices } from "../services";
import { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";
import type { UserAchievementsSaver } from "./UserAchievementsSaver";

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
    const request = ApiAccessDailyGoal.getAchievementsRequest<AchievementsAnswer>();
    await this.exchange(request, async (answer) => {
      await this.saver.saveFromServer(answer);
      await this.manager.refreshAchievementsFromServer(answer);
    });
  }
}
