/*
 * Holds the common settings and builds the record that describes one learner to the app. userData
 * begins with settingsOf, which lays the account's saved settings over the usual ones. The
 * account's own fields and the sum from totalPoints come after that spread, so a saved setting
 * named "email" can't replace the real one.
 */
import type { Account } from "../state/Accounts";
import { totalPoints } from "../state/points";
import type { ServerState } from "../state/ServerState";

/** Settings of spaced repetition and the daily goal, which are the same for all learners. */
export const serverSettings = {
  srs_settings: {
    maxNewPerSession: 5,
    maxRfrPerSession2: 20,
    maxRfrPerSession1: 3,
    maxOneByOnePerSession: 20,
    initialEF: 3.5,
    I1: 2,
    I2: 4,
    L1: 1,
    L2: 0,
    L3: 0,
    L4: 6,
    maxEF: 500,
    maxInterval: 10000,
    minEF: 1,
    minQuality: 1,
    unit: "day",
  },
  daily_goal_points_settings: [
    { mins: 5, points: 500 },
    { mins: 10, points: 1000 },
    { mins: 30, points: 2000 },
    { mins: 50, points: 3000 },
  ],
  daily_goal_vars: {
    correct_correction_step: 20,
    correct_cq_1: 20,
    correct_cq_2: 20,
    correct_cq_3: 20,
    points_content: 20,
    correct_wq_1: 20,
    correct_wq_2: 20,
    correct_wq_3: 20,
    streak_freeze_cost: 1000,
    streak_recovery_from: 0,
    streak_recovery_period: 1,
  },
};

const USUAL_SETTINGS = {
  language_level: 1,
  reminders: { daily_practice: "7:00PM" },
  ios_mobile_help: "",
  daily_goal: 500,
  use_traditional: true,
};

/**
 * Merges only the top level into a new object. A saved daily_goal of 1000 replaces 500, but saved
 * reminders replace the whole reminders object, including daily_practice.
 */
export const settingsOf = ({ settings }: Account) => ({ ...USUAL_SETTINGS, ...settings });

/** The learner's data as the app gets it when signing in or saving settings. */
export const userData = (state: ServerState, account: Account) => ({
  role_code: "user",
  ...settingsOf(account),
  user_id: account.id,
  username: account.username,
  email: account.email,
  created: account.created,
  primary_lang: account.primaryPair,
  daily_goal_points: totalPoints(state, account.id),
});
