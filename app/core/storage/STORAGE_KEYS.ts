/** Keys that several areas share. A sign-out removes values without a user or language scope. */
export const STORAGE_KEYS = {
  COMMON: { RATE_APP_DATA: "userRateAppData" },
  DEV_TOOLS: { CURRENT_REVISION: "dev_tools_current_revision" },
  EVENTS: { LATEST_RECOMBEE_ID: "events_latest_recombee_id" },
  LANGUAGE: {
    CURRENT_CODE: "language_current_code",
    LIST: "userRawLanguagesListData",
    /** The learner's choice, until it has been sent to the server. */
    UNSENT_CODE: "language_unsent_code",
  },
  LIBRARIES: { INSTABUG: { WELCOME_SHOWN: "libraries_instabug_was_shown" } },
  NOTIFICATIONS: {
    ID_DAILY_GOAL_POINTS: "notifications_id_daily_goal_points",
    ID_DAILY_GOAL_LOSE: "notifications_id_daily_goal_lose",
  },
  PROMOTIONAL: {
    TYPING_QUESTION_DECLINES_COUNT: "UserTypingQuestionsPromotionalDeclinesCount",
  },
  QUIZ: { USE_BLOCKS_IN_WQ_25: "quiz_use_blocks_in_wq_25" },
  SETTINGS: {
    DAILY_GOAL: {
      LIST: "settings_dailygoal_list",
      EARNED_POINTS: "settings_dailygoal_earned_points",
      EARNED_POINTS_DATE: "settings_dailygoal_earned_points_date",
      LAST_PROGRESS: "settings_dailygoal_last_progress",
      LAST_PROGRESS_DATE: "settings_dailygoal_last_progress_date",
      TODAY_POINTS: "settings_dailygoal_today_points",
      TODAY_POINTS_DATE: "settings_dailygoal_today_points_date",
    },
    DISPLAY: {
      USE_TRADITIONAL: "settings_display_use_traditional",
      USE_FURIGANA: "settings_display_use_furigana",
    },
    ENCOURAGEMENTS: "settings_encouragements",
    QUIZ: {
      COMMON: "settings_quiz_common",
      TIME_TO_ALLOW_SPEAKING_QUESTIONS: "settings_quiz_time_to_allow_speaking_questions",
    },
    REMINDERS: { ENABLED: "settings_reminders_enabled", TIME: "settings_reminders_time" },
    RFR: "settings_rfr",
    SOUND: {
      AUTOPLAY: "settings_sound_autoplay_1",
      EFFECTS_ENABLED: "settings_sound_enabled_1",
      EFFECTS_VOLUME: "settings_sound_effects_volume",
    },
    STREAK_FREEZE: "settings_streak_freeze",
    UNSENT: "settings_unsent",
    USER_TRAILS: "settings_user_trails_list",
  },
  SYNC: { LAST: "last_syncing_date" },
  TEMPORARY: {
    DEV_TOOLS_TMP_USER: "dev_tools_tmp_user",
    IS_NEED_TO_SHOW_VIDEO_PICKER_PAGE: "is_need_to_show_video_picker_page",
    FORGOT_PASSWORD_EMAIL: "forgot_password_email",
  },
  TOKEN: {
    ACCESS: "access_token",
    REFRESH: "refresh_token",
    EXPIRE_TIMESTAMP: "expire_timestamp",
    EXPIRE_REFRESH_TIMESTAMP: "expire_refresh_timestamp",
  },
  USER: { ID: "authorized_user_id", TMP_DATA: "user_server_tmp_data" },
} as const;
