import type { AccountSettings } from "@/preferences/accountSettings";

/** The learner's account and settings on the server. */
export interface ApiUserDataType extends AccountSettings {
  user_id: number | string;
  username: string;
  email: string;
  /** Null until the learner has chosen one. */
  language_level: number | string | null;
  role_code: string;
  /** Seconds since the epoch. */
  created: number;
  /**
   * Code of the learner's current language pair, which all their devices share. New accounts may
   * have none yet.
   */
  primary_lang: string | null;
  daily_goal?: number;
  /** All points ever earned, minus those spent on freezes. */
  daily_goal_points?: number;
}

/** Settings that are the same for all learners. */
export interface ApiServerSettingsType {
  srs_settings?: Record<string, number | string>;
  daily_goal_points_settings?: { mins: number; points: number }[];
  daily_goal_vars?: Record<string, number>;
}

export interface UserDataResponse {
  userData: ApiUserDataType;
  serverSettings?: ApiServerSettingsType;
}
