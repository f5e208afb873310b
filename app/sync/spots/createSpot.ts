/*
 * Turns a sync spot code into an object that is ready to use: the code picks a class from a table,
 * the class is built without arguments, and the options then adjust its units.
 */
import { SyncSpot } from "../SyncSpot";
import type { AbstractParentSyncSpot, SyncSpotOptions } from "./AbstractParentSyncSpot";
import * as spots from "./spots";

/**
 * `Record<SyncSpot, …>` makes the compiler demand an entry for each code, so a new spot can't be
 * added without a class.
 */
const SPOTS: Record<SyncSpot, new () => AbstractParentSyncSpot> = {
  [SyncSpot.All]: spots.AllSpot,
  [SyncSpot.BEFORE_LANGUAGE_CHANGE]: spots.BeforeLanguageChangeSpot,
  [SyncSpot.CHANGE_LANGUAGE]: spots.ChangeLanguageSpot,
  [SyncSpot.CONTENT]: spots.ContentSpot,
  [SyncSpot.DAILY_GOAL]: spots.DailyGoalSpot,
  [SyncSpot.FIRST_ENTRANCE_LOGIN]: spots.FirstEntranceLoginSpot,
  [SyncSpot.FIRST_ENTRANCE_SIGNUP]: spots.FirstEntranceSignupSpot,
  [SyncSpot.FOREGROUND_CRITICAL]: spots.ForegroundCriticalSpot,
  [SyncSpot.FOREGROUND]: spots.ForegroundSpot,
  [SyncSpot.LOGIN]: spots.LoginSpot,
  [SyncSpot.LOGOUT]: spots.LogoutSpot,
  [SyncSpot.QUIZ_COMPLETED]: spots.QuizCompletedSpot,
  [SyncSpot.SIGNUP]: spots.SignupSpot,
  [SyncSpot.START]: spots.StartSpot,
};

export const createSpot = (code: SyncSpot, options: SyncSpotOptions): AbstractParentSyncSpot =>
  new SPOTS[code]().setOptions(options);
