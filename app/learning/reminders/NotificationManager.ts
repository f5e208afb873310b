import { inBackground } from "@/api/inBackground";
import { DateManager } from "@/core/helpers/DateManager";
import { LogFactory } from "@/core/logging/LogFactory";
import { NotificationPermissionManager } from "@/core/notifications/NotificationPermissionManager";
import { User } from "@/core/session/User";
import { DAILY_GOAL_LOSE_NOTIFICATION_HOURS_REMAINING } from "@/core/shared/constants";
import { LogTag } from "@/core/shared/LogTag";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { DailyGoalStore } from "@/core/stores/DailyGoalStore";
import { _ } from "@/i18n/_";
import { appState } from "@/platform/appState";
import { notifications } from "@/platform/notifications";
import type { LocalNotification } from "@/platform/notifications/types";
import { taskQueue } from "@/platform/taskQueue";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { EarnPointsManager } from "../dailyGoal/EarnPointsManager";
import { seenToday } from "../dailyGoal/seenToday";

const { ID_DAILY_GOAL_POINTS, ID_DAILY_GOAL_LOSE } = STORAGE_KEYS.NOTIFICATIONS;
const TITLE = "Qolvera";
const HOURS_A_DAY = 24;

/** Runs one update at a time. Two updates at the same time would both schedule a new reminder. */
const inTurn = taskQueue();

/** Replaces the pending reminder of this kind, whose ID is stored under `key`. */
async function replace(key: string, reminder?: LocalNotification): Promise<void> {
  const storage = StorageFactory.getDefault();
  const pending = storage.getString(key);
  if (pending) await notifications.cancel(pending);
  storage.remove(key);
  if (!reminder) return;
  storage.setString(key, await notifications.schedule(reminder));
  LogFactory.getOuter().log(`Reminder at ${reminder.time}: "${reminder.body}"`, [
    LogTag.DAILY_GOAL,
  ]);
}

/** Returns when the clock next shows this time. Skips today if `isTodayDone` is true. */
function nextTime(hour: number, minute: number, isTodayDone: boolean) {
  const dates = new DateManager();
  const time = dates.getDateFromHoursAndMinutes(hour, minute);
  const isToday = !isTodayDone && time.getTime() > dates.getNow();
  if (!isToday) time.setDate(time.getDate() + 1);
  return { time, isToday };
}

async function pointsOfToday() {
  const manager = EarnPointsManager.getInstance();
  const reached = Math.max(manager.getEarnedPoints(), await manager.getTodayEarnedPoints());
  const goal = await manager.getGoalPoints();
  return { reached, goal, isReached: reached >= goal };
}

async function pointsReminder(): Promise<LocalNotification> {
  const { reached, goal, isReached } = await pointsOfToday();
  const [hour, minute] = SettingsFactory.reminderSettings().getReminderTime();
  const { time, isToday } = nextTime(hour, minute, isReached);
  const missing = isToday ? goal - reached : goal;
  const body = _("{0} points to go to complete your daily goal", missing);
  return { title: TITLE, body, time };
}

/**
 * Returns a reminder for the next evening on which the learner can still save the streak, or
 * undefined if the streak ends earlier.
 */
async function streakReminder(): Promise<LocalNotification | undefined> {
  const { dailyGoalData, week } = DailyGoalStore.getState();
  const { streak, isFrozen } = dailyGoalData;
  if (streak <= 0) return undefined;
  const hoursLeft = DAILY_GOAL_LOSE_NOTIFICATION_HOURS_REMAINING;
  const { isReached } = await pointsOfToday();
  // A completed day stays completed, even if the learner has raised the goal since.
  const today = seenToday(week, isReached).find(({ isCurrent }) => isCurrent);
  const isCompleted = today?.status === "completed";
  const { time, isToday } = nextTime(HOURS_A_DAY - hoursLeft, 0, isCompleted);
  if (!isToday && !isCompleted && !isFrozen) return undefined;
  const body = _(
    "Hi champ, Only {0} hours left to reach your daily goal today to keep your {1}-day streak! Open Qolvera now to continue.",
    hoursLeft,
    streak,
  );
  return { title: TITLE, body, time };
}

/**
 * Schedules reminders of the daily goal and the streak, which also appear while the app is closed.
 */
export class NotificationManager {
  /**
   * Schedules the reminders again with current points and times, or cancels them if they are turned
   * off or not permitted.
   */
  static updateReminders(): Promise<void> {
    return inTurn(async () => {
      const isWanted =
        SettingsFactory.reminderSettings().isEnabled() &&
        (await new NotificationPermissionManager().isAllowed());
      await replace(ID_DAILY_GOAL_POINTS, isWanted ? await pointsReminder() : undefined);
      await replace(ID_DAILY_GOAL_LOSE, isWanted ? await streakReminder() : undefined);
    });
  }

  /**
   * Updates the reminders whenever the learner leaves the app, because the points in their texts
   * are those from when they were scheduled. Returns a function that removes the listener.
   */
  static watchLeaving(): () => void {
    return appState.watch((state) => {
      if (state === "background" && User.getCurrent().id > 0)
        inBackground(NotificationManager.updateReminders(), [LogTag.DAILY_GOAL]);
    });
  }

  static cancelReminders(): Promise<void> {
    return inTurn(async () => {
      await replace(ID_DAILY_GOAL_POINTS);
      await replace(ID_DAILY_GOAL_LOSE);
    });
  }
}
