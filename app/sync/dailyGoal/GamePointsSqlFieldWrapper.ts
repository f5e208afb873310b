import { LabelledFields } from "@/database/queries/LabelledFields";
import { ALIAS } from "@/database/schema/ALIAS";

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
