import type { AccountSettings } from "@/preferences/accountSettings";

/** The learner as the server knows them, with what they have set. */
export interface ApiUserDataType extends AccountSettings {
  user_id: number | string;
  username: string;
  email: string;
  /** Null until the learner has chosen one. */
  language_level: number | string | null;
  role_code: string;
  /** Seconds since the epoch. */
  created: number;
  /** Code of the language pair that they learn on all their devices. New accounts may have none yet. */
  primary_lang: string | null;
  daily_goal?: number;
  /** Points of all time. */
  daily_goal_points?: number;
}

/** How learning works for everybody. */
export interface ApiServerSettingsType {
  srs_settings?: Record<string, number | string>;
  daily_goal_points_settings?: { mins: number; points: number }[];
  daily_goal_vars?: Record<string, number>;
}

export interface UserDataAnswer {
  userData: ApiUserDataType;
  serverSettings?: ApiServerSettingsType;
}
