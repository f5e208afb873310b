/** Codes of hints and questions. Those in `UserTrailSettings` aren't shown again. */
export const USER_TRAILS = {
  COMMON: { RATE_APP_DATA: "REVIEWCQC" },
  /** Stored with the code of the language pair in front. */
  QUIZ: { DISABLE_TYPING_SETTINGS_QUESTION_POPUP: "DTPQ" },
} as const;
