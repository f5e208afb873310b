/** Codes of hints that are never shown again once they are in the learner's list of trails. */
export const USER_TRAILS = {
  COMMON: { RATE_APP_DATA: "REVIEWCQC" },
  /** The stored trail is the pair's code followed by this one. */
  QUIZ: { DISABLE_TYPING_SETTINGS_QUESTION_POPUP: "DTPQ" },
} as const;
