import { DateManager } from "@/core/helpers/DateManager";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import type { GamePointsType } from "./GamePointsSqlFieldWrapper";
import { SQLPointsForDateString } from "./SQLPointsForDateString";
import { SQLPointsNotSynced } from "./SQLPointsNotSynced";

export class PointsFetcher {
  async fetchEarnedTodayPointsSum(): Promise<number> {
    const query = new SQLPointsForDateString(new DateManager().getCurrentDateFormatted());
    return Number((await CurrentDatabase.getValue(query.toSqlString())) ?? 0);
  }

  fetchPointsToSync(): Promise<GamePointsType[]> {
    return CurrentDatabase.getList<GamePointsType>(new SQLPointsNotSynced().toSqlString());
  }
}
