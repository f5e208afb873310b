import { DateManager } from "@/core/helpers/DateManager";
import { DEFAULT_DAILY_GOAL } from "@/core/shared/constants";
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import type { DatabaseRemoveHelper } from "@/database/writing/DatabaseRemoveHelper";
import type { DatabaseTableManager } from "@/database/writing/DatabaseTableManager";
import type { DatabaseUpdateHelper } from "@/database/writing/DatabaseUpdateHelper";
import type { DailyGoalResponse } from "../services";
import type { DailyPointsSaver } from "./DailyPointsSaver";
import type { GamePointsType } from "./PointsFetcher";

export interface DailyGoalTools {
  dailyPointsSaver: DailyPointsSaver;
  insert: DatabaseInsertHelper;
  remove: DatabaseRemoveHelper;
  tableManager: DatabaseTableManager;
  update: DatabaseUpdateHelper;
}

const CALENDAR_COLUMNS = {
  date: "date",
  isCurrent: "is_current",
  name: "name",
  status: "status",
};

/** Matches the part of a server date that is stored with points, such as "2025-03-07". */
const DAY = /^\d{4}-\d\d-\d\d/;

export class DailyGoalSaver {
  constructor(private readonly userId: number) {}

  /**
   * Saves the server's data. The total for the server's current day replaces the synced points of
   * that day, which may already be over on this device. Points earned since the request are kept
   * for the next sync.
   */
  async saveFromServer(
    data: DailyGoalResponse,
    sent: readonly GamePointsType[],
    syncTime: number,
    { dailyPointsSaver, insert, remove, tableManager, update }: DailyGoalTools,
  ): Promise<void> {
    const columns = ["gamepoints", "streak_days", "is_freeze_enabled"];
    const values = [data.total_points, data.streakDaysCount, data.freeze_already_bought];
    await update.updateTableWithFieldsData(TABLES.USER, columns, values, [this.isOwnRow()]);
    await tableManager.clearTable(TABLES.DAILY_GOAL_CALENDAR);
    await insert.insertWithMap(TABLES.DAILY_GOAL_CALENDAR, CALENDAR_COLUMNS, data.calendar);
    await this.markAsSynced(sent, update);
    const today = data.calendar.find(({ isCurrent }) => isCurrent);
    const date = DAY.exec(today?.date ?? "")?.[0] ?? new DateManager().getDateFormatted(syncTime);
    const ofThatDay = { date: "datestring", isSynced: "is_synced" };
    await remove.removeWithMap(TABLES.GAME_POINTS, ofThatDay, [{ date, isSynced: 1 }]);
    await dailyPointsSaver.saveFromServer(data.points, date, syncTime, insert);
  }

  async saveGoal(goal: number | undefined, update: DatabaseUpdateHelper): Promise<void> {
    const value = goal ?? DEFAULT_DAILY_GOAL;
    await update.updateTableWithFieldsData(TABLES.USER, ["dailygoal"], [value], [this.isOwnRow()]);
  }

  /**
   * Marks all points up to the last sent ones as synced. Points earned later have a higher
   * timestamp, even within the same second.
   */
  private async markAsSynced(
    sent: readonly GamePointsType[],
    update: DatabaseUpdateHelper,
  ): Promise<void> {
    const latest = Math.max(...sent.map(({ timestamp }) => timestamp));
    const isSent = { text: "timestamp <= ?", values: [latest] };
    if (sent.length)
      await update.updateTableWithFieldsData(TABLES.GAME_POINTS, ["is_synced"], [1], [isSent]);
  }

  private isOwnRow() {
    return { text: "pk = ?", values: [this.userId] };
  }
}
