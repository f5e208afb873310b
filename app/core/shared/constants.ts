/** In points. Applies until the learner chooses a different goal. */
export const DEFAULT_DAILY_GOAL = 100;

/** The streak reminder appears this many hours before midnight. */
export const DAILY_GOAL_LOSE_NOTIFICATION_HOURS_REMAINING = 5;

export const DEFAULT_LANGUAGE_BCP = "en-US";
export const DEFAULT_LANGUAGE_ACTIVE = "en";
export const DEFAULT_LANGUAGE_LOCALE = "en";
export const DEFAULT_LANGUAGE_NAME = "English";

export const DEFAULT_SOUND_EFFECTS_VOLUME = 0.3;

/** Flashcard sets with at least this ID were created on the device and have no server ID yet. */
export const FLASHCARD_ALIAS_TEMP_VALUE_MIN = 10_000_000;

export const SKELETON_BORDER_RADIUS = 10;

export const TIME_TO_DISALLOW_SPEAKING_QUESTIONS_SEC = 3600;
