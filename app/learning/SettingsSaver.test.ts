/*
 * Checks what is left on the device after SettingsSaver has handled a server response. Each test
 * signs in a learner on fake key-value storage, saves one or more responses and reads the results
 * back through the settings objects, EarnPointsManager and DailyGoalStore. The cases cover full,
 * null and invalid values. Playing an item earns 20 points unless the server sets another number,
 * and most expected totals build on that.
 */
import { DateUnit } from "@/core/helpers/DateManager";
import { DailyGoalStore } from "@/core/stores/DailyGoalStore";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { fakeKeyValues } from "@/platform/keyValue/index.node";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { QuizEventRoundType } from "@/quiz/events/QuizEventRoundType";
import type { UserDataResponse } from "@/sync/requests/UserDataResponse";
import { serverSettings } from "../../standin/endpoints/userData";
import { dailyGoalSettings } from "./dailyGoal/DailyGoalSettings";
import { EarnPointsManager } from "./dailyGoal/EarnPointsManager";
import { SettingsSaver } from "./SettingsSaver";
import { ANA, signInLearner } from "./testing/signedInLearner";

const userData = {
  ...ANA,
  reminders: { daily_practice: "7:15PM" },
  ios_mobile_help: "DTPQ|REVIEWCQC",
  daily_goal: 1000,
  daily_goal_points: 300,
  use_traditional: 0,
};

beforeEach(async () => {
  // Comes before the sign-in, so that whatever the sign-in stores lands in the fake storage.
  fakeKeyValues();
  await signInLearner(userData);
});
// Also runs after a failed test, so an open database isn't carried over to the next one.
afterEach(() => DatabaseFactory.forceCloseDatabase());

test("settings from the server replace the settings on the device", async () => {
  const points = EarnPointsManager.getInstance();
  // Sets a goal that differs from the server's 1000. The change of goal is what clears the earned
  // points further down.
  await dailyGoalSettings().saveCurrentGoalPoints(500);
  await points.contentStartPlay();
  await new SettingsSaver().saveUserServerSettings({ userData, serverSettings });
  // 7:15PM becomes hour 19 and minute 15.
  expect(SettingsFactory.reminderSettings().getReminderTime()).toEqual([19, 15]);
  expect(SettingsFactory.userTrails().isTrailed("REVIEWCQC")).toBe(true);
  expect(SettingsFactory.displaySettings().isUseTraditional()).toBe(false);
  // The server's 300 points plus the 20 that were earned here and haven't been sent.
  expect(DailyGoalStore.getState().statistic.points).toBe(320);
  expect(await dailyGoalSettings().getCurrentGoalPoints()).toBe(1000);
  // The goal went from 500 to 1000, so counting starts again. The total above still includes the
  // 20 points.
  expect(points.getEarnedPoints()).toBe(0);
  expect(SettingsFactory.srsSettings().getSettings()).toMatchObject({ i2: 4, unit: DateUnit.DAY });
  expect(SettingsFactory.quizSettings().getSettings()).toMatchObject({
    limits: { new: 5, oneByOne: 20, review: 20, reviewWithNew: 3 },
    typeQuestions: { learn: { tq2: true, tq3: true }, review: { tq2: false, tq3: false } },
  });
});

test("earned points aren't reset when the first daily goal arrives from the server", async () => {
  const points = EarnPointsManager.getInstance();
  points.reset();
  await points.contentStartPlay();
  await new SettingsSaver().saveUserServerSettings({ userData });
  expect(await dailyGoalSettings().getCurrentGoalPoints()).toBe(1000);
  expect(points.getEarnedPoints()).toBeGreaterThan(0);
});

test("settings from the server can be null", async () => {
  const points = EarnPointsManager.getInstance();
  // Stores real values first. Otherwise the checks below couldn't tell a kept value from a
  // default.
  await new SettingsSaver().saveUserServerSettings({ userData });
  points.reset();
  // Typed as unknown because TypeScript lets unknown be cast to the response type, even with nulls
  // and text in the fields.
  const response: unknown = {
    userData: {
      ...userData,
      daily_goal: "1000",
      daily_goal_points: null,
      ios_mobile_help: null,
      use_traditional: null,
    },
    serverSettings: {
      srs_settings: { I1: "3", maxNewPerSession: null },
      daily_goal_points_settings: null,
      daily_goal_vars: { points_content: "30", correct_wq_1: null },
    },
  };
  await points.contentStartPlay();
  await new SettingsSaver().saveUserServerSettings(response as UserDataResponse);
  await points.contentStartPlay();
  // 20 points before the save and 30 after it, because points_content arrived as the text 30. The
  // first 20 survive because the goal is still 1000.
  expect(points.getEarnedPoints()).toBe(50);
  expect(points.getPointsToEarn(QuizEventRoundType.SELECT, false)).toBe(20);
  // 300 from the first save, then 20 and 30. A null total leaves the stored one alone.
  expect(DailyGoalStore.getState().statistic.points).toBe(350);
  expect(SettingsFactory.userTrails().isTrailed("REVIEWCQC")).toBe(true);
  expect(SettingsFactory.displaySettings().isUseTraditional()).toBe(false);
  expect(SettingsFactory.srsSettings().getSettings().i1).toBe(3);
  expect(SettingsFactory.quizSettings().getSettings().limits.new).toBe(5);
  expect(dailyGoalSettings().getAvailableList()).toHaveLength(4);
});

test("a setting keeps its value if the server sends an invalid one", async () => {
  SettingsFactory.reminderSettings().setReminderTime(8, 30);
  const srs_settings = { maxNewPerSession: "3", unit: "minute" };
  await new SettingsSaver().saveUserServerSettings({
    userData: { ...userData, reminders: { daily_practice: "noon" } },
    serverSettings: { srs_settings },
  });
  expect(SettingsFactory.reminderSettings().getReminderTime()).toEqual([8, 30]);
  // The text 3 is accepted as a number. The review limit isn't in the response and stays at 20.
  expect(SettingsFactory.quizSettings().getSettings().limits).toMatchObject({ new: 3, review: 20 });
  expect(SettingsFactory.srsSettings().getSettings()).toMatchObject({ i1: 2, unit: 60 });
  expect(dailyGoalSettings().getAvailableList()).toHaveLength(4);
});
