/** Occasions to sync. `spots/spots.ts` defines which units each of them runs. */
export enum SyncSpot {
  /**
   * Each value is the enum's name followed by the member's name, so the bare string still tells
   * which occasion it belongs to. Keep the values distinct when adding members.
   */
  All = "SyncSpotAll",
  BEFORE_LANGUAGE_CHANGE = "SyncSpotBEFORE_LANGUAGE_CHANGE",
  CHANGE_LANGUAGE = "SyncSpotCHANGE_LANGUAGE",
  CONTENT = "SyncSpotCONTENT",
  DAILY_GOAL = "SyncSpotDAILY_GOAL",
  FIRST_ENTRANCE_LOGIN = "SyncSpotFIRST_ENTRANCE_LOGIN",
  FIRST_ENTRANCE_SIGNUP = "SyncSpotFIRST_ENTRANCE_SIGNUP",
  FOREGROUND_CRITICAL = "SyncSpotFOREGROUND_CRITICAL",
  FOREGROUND = "SyncSpotFOREGROUND",
  LOGIN = "SyncSpotLOGIN",
  LOGOUT = "SyncSpotLOGOUT",
  QUIZ_COMPLETED = "SyncSpotQUIZ_COMPLETED",
  SIGNUP = "SyncSpotSIGNUP",
  START = "SyncSpotSTART",
}
