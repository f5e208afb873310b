/** Seconds in each unit of time. */
export enum DateUnit {
  MINUTE = 60,
  HOUR = 3600,
  DAY = 86400,
  WEEK = 604800,
  SMALL_MONTH = 2592000,
  BIG_MONTH = 2678400,
  YEAR = 31536000,
}
