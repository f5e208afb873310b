/**
 * Translates numeric player states into readable text. Numbers outside the table, such as -1, and
 * values that aren't numbers, such as undefined, count as `UNSTARTED`.
 */
export enum PLAYER_STATES {
  ENDED = "ended",
  PAUSED = "paused",
  PLAYING = "playing",
  UNSTARTED = "unstarted",
  BUFFERING = "buffering",
  VIDEO_CUED = "video cued",
}

const BY_NUMBER: Partial<Record<number, PLAYER_STATES>> = {
  0: PLAYER_STATES.ENDED,
  1: PLAYER_STATES.PLAYING,
  2: PLAYER_STATES.PAUSED,
  3: PLAYER_STATES.BUFFERING,
  5: PLAYER_STATES.VIDEO_CUED,
};

/** Converts the state numbers of the video website's player. */
export const playerStateOf = (number: unknown): PLAYER_STATES =>
  BY_NUMBER[Number(number)] ?? PLAYER_STATES.UNSTARTED;
