import { ALIAS } from "@/database/schema/ALIAS";
import type { SelectBuilder } from "@/database/sql/SelectBuilder";

const { POINTS, DATE_STRING, DATE, IS_SYNCED } = ALIAS.GAME_POINTS;

/** Points that the learner earned, as they travel. */
export interface GamePointsType {
  points: number;
  /** The learner's day, as in "2025-03-07". */
  date: string;
  /** When they were earned; no two rows share it, so that none counts twice. */
  timestamp: number;
  is_synced: number;
}

export class GamePointsSqlFieldWrapper {
  addFields(query: SelectBuilder): SelectBuilder {
    return query
      .field(POINTS, "points")
      .field(DATE_STRING, "date")
      .field(DATE, "timestamp")
      .field(IS_SYNCED, "is_synced");
  }
}
