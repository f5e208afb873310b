/*
 * Runs the reminder scheduling against a fake clock, key-value storage, app state and notification
 * list, with a real database and a signed-in learner. Before each test, the clock is set to noon,
 * the goal to 50 points and the streak to 3 days. The tests then earn points, change settings or
 * move the clock, have the reminders updated, and compare the texts and times that are left in the
 * list of pending notifications. The order of the set-up matters, as settings and goals are stored
 * after the sign-in.
 */
import { DateManager } from "@/core/helpers/DateManager";
import { DailyGoalStore } from "@/core/stores/DailyGoalStore";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { fakeAppState } from "@/platform/appState/index.node";
import { fakeClock } from "@/platform/clock/index.node";
import { fakeKeyValues } from "@/platform/keyValue/index.node";
import {
  fakeNotificationPermission,
  pendingNotifications,
} from "@/platform/notifications/index.node";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { DailyGoalManager } from "../dailyGoal/DailyGoalManager";
import { dailyGoalSettings } from "../dailyGoal/DailyGoalSettings";
import { EarnPointsManager } from "../dailyGoal/EarnPointsManager";
import { signInLearner } from "../testing/signedInLearner";
import { NotificationManager } from "./NotificationManager";

/**
 * Months count from 0 in this constructor, so 2 is March and the reminders of the same day start
 * with 03/07/27.
 */
const NOON = new Date(2027, 2, 7, 12).getTime();

/** Returns the scheduled reminders in chronological order. */
async function reminders() {
  // Each call replaces the pending reminders, so a test can call this again after a change and
  // sees no leftovers from the call before.
  await NotificationManager.updateReminders();
  return [...pendingNotifications.values()]
    .sort((first, second) => first.time.getTime() - second.time.getTime())
    .map(({ body, time }) => [new DateManager().getSyncDateString(time.getTime() / 1000), body]);
}

beforeEach(async () => {
  fakeKeyValues();
  pendingNotifications.clear();
  fakeClock(() => NOON);
  await signInLearner();
  SettingsFactory.reminderSettings().setIsEnabled(true).setReminderTime(18, 30);
  DailyGoalStore.getState().clear();
  // The streak must be above 0, or no streak reminder is created at all.
  DailyGoalStore.getState().setDailyGoalData({ streak: 3 });
  await dailyGoalSettings().saveCurrentGoalPoints(50);
});
afterEach(() => DatabaseFactory.forceCloseDatabase());

test("reminders come tomorrow if today's goal is reached", async () => {
  const points = EarnPointsManager.getInstance();
  await points.contentStartPlay();
  expect(await reminders()).toEqual([
    ["03/07/27, 06:30 pm", "30 points to go to complete your daily goal"],
    ["03/07/27, 07:00 pm", expect.stringContaining("keep your 3-day streak")],
  ]);
  // One play earned 20 points, which left 30 of 50. Two more make 60, so the goal is reached: both
  // reminders move to the next day, and the first shows the full 50 points again.
  for (let round = 0; round < 2; round++) await points.contentStartPlay();
  expect(await reminders()).toEqual([
    ["03/08/27, 06:30 pm", "50 points to go to complete your daily goal"],
    ["03/08/27, 07:00 pm", expect.anything()],
  ]);
});

const TOMORROW = "03/08/27, 07:00 pm";

test.each([
  ["no streak reminder is scheduled if the streak ends at midnight", async () => {}, []],
  [
    "the streak reminder is scheduled for tomorrow if a freeze keeps the streak",
    async () => DailyGoalStore.getState().setDailyGoalData({ isFrozen: true }),
    [TOMORROW],
  ],
  [
    "the streak reminder is scheduled for tomorrow if the learner reached the goal and then raised it",
    async () => {
      const points = EarnPointsManager.getInstance();
      // Three plays earn 60 points and reach the goal of 50. After the goal is raised to 3000, the
      // points alone no longer count as reached, so the reminder depends on the day being recorded
      // as completed before that.
      for (let round = 0; round < 3; round++) await points.contentStartPlay();
      await new DailyGoalManager().showToday();
      await dailyGoalSettings().saveCurrentGoalPoints(3000);
    },
    [TOMORROW],
  ],
])("at 20:00, %s", async (_case, prepare, expected) => {
  EarnPointsManager.getInstance().reset();
  await prepare();
  // Eight hours after noon it is 20:00. The streak reminder's time, 19:00, has passed, so it can
  // only be scheduled for tomorrow or left out.
  fakeClock(() => NOON + 8 * 3_600_000);
  // The points reminder is pending as well, but its text doesn't contain "streak".
  const times = (await reminders()).flatMap(([time, body]) =>
    body?.includes("streak") ? [time] : [],
  );
  expect(times).toEqual(expected);
});

test("leaving the app updates the missing points in the reminders", async () => {
  const endWatch = NotificationManager.watchLeaving();
  EarnPointsManager.getInstance().reset();
  await EarnPointsManager.getInstance().contentStartPlay();
  fakeAppState("background");
  const bodies = () => [...pendingNotifications.values()].map(({ body }) => body);
  // The listener starts the update in the background and nothing here can await it, so check
  // repeatedly. The points reminder comes first because it is scheduled before the streak
  // reminder.
  await vi.waitFor(() => expect(bodies()[0]).toContain("30 points to go"));
  endWatch();
  fakeAppState();
});

test.each([
  ["has turned them off", () => SettingsFactory.reminderSettings().setIsEnabled(false)],
  ["has withdrawn the permission", () => fakeNotificationPermission("denied")],
])("no reminders are left after the learner %s", async (_way, change) => {
  // Make sure that both reminders are pending first. Otherwise, the empty list below wouldn't
  // prove that they were cancelled.
  expect(await reminders()).toHaveLength(2);
  change();
  expect(await reminders()).toEqual([]);
  fakeNotificationPermission();
});
