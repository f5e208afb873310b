import { DateManager } from "@/core/helpers/DateManager";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { LabelledFields, SQL } from "@/database/queries/SQL";
import { ALIAS } from "@/database/schema/ALIAS";
import { TABLES } from "@/database/schema/TABLES";

const { POINTS, DATE_STRING, DATE, IS_SYNCED } = ALIAS.GAME_POINTS;

/** Points that the learner has earned. */
export interface GamePointsType {
  points: number;
  /** The learner's day, such as "2025-03-07". */
  date: string;
  /**
   * When the points were earned, in seconds. Unsent rows have different timestamps, so that no
   * points are counted twice. Only earlier versions of the app stored 0.
   */
  timestamp: number;
  is_synced: number;
}

const FIELDS: Record<keyof GamePointsType, string> = {
  points: POINTS,
  date: DATE_STRING,
  timestamp: DATE,
  is_synced: IS_SYNCED,
};

export class GamePointsSqlFieldWrapper extends LabelledFields {
  constructor() {
    super(FIELDS);
  }
}

/** Selects the total points of one day. `date` has the format "2025-03-07". */
export class SQLPointsForDateString extends SQL<{ points: number | null }> {
  constructor(private readonly date: string) {
    super();
  }

  override getSQL() {
    return this.createSQL()
      .from(TABLES.GAME_POINTS, ALIAS.GAME_POINTS.TABLE)
      .field(`SUM(${ALIAS.GAME_POINTS.POINTS})`, "points")
      .where(`${ALIAS.GAME_POINTS.DATE_STRING} = ?`, this.date);
  }
}

export class SQLPointsNotSynced extends SQL<GamePointsType> {
  override getSQL() {
    const query = this.createSQL()
      .from(TABLES.GAME_POINTS, ALIAS.GAME_POINTS.TABLE)
      .where(`${ALIAS.GAME_POINTS.IS_SYNCED} IS NOT ?`, 1);
    return (this.fieldWrapper ?? new GamePointsSqlFieldWrapper()).addFields(query);
  }
}

export class PointsFetcher {
  constructor(private readonly database = CurrentDatabase) {}

  async fetchEarnedTodayPointsSum(): Promise<number> {
    const query = new SQLPointsForDateString(new DateManager().getCurrentDateFormatted());
    return Number((await this.database.getValue(query.toSqlString())) ?? 0);
  }

  fetchPointsToSync(): Promise<GamePointsType[]> {
    return this.database.getList(new SQLPointsNotSynced().toSqlString());
  }
}
