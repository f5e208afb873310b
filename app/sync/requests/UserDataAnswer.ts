/** The learner as the server knows them. */
export interface ApiUserDataType {
  user_id: number | string;
  username: string;
  email: string;
  language_level: number | string;
  role_code: string;
  /** Seconds since the epoch. */
  created: number;
  /** Code of the language pair that they learn on all their devices. */
  primary_lang: string;
  reminders?: { daily_practice: string };
  /** Codes of the hints that they have seen, with bars between. */
  ios_mobile_help?: string;
  daily_goal?: number;
  /** Points of all time. */
  daily_goal_points?: number;
  use_traditional?: boolean | number;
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
