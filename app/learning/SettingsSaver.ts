/*
 * Spreads one server response over the settings objects, the daily goal and the points total.
 * Account settings come first, then the goal, the total and the optional server settings, and the
 * typing questions are updated last. A missing or null value generally leaves what is stored on
 * the device.
 */
import { read } from "@/api/responseReaders";
import { takeOverSettings } from "@/preferences/accountSettings";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { TypingQuestionsSettingsManager } from "@/preferences/TypingQuestionsSettingsManager";
import type { ApiServerSettingsType, UserDataResponse } from "@/sync/requests/UserDataResponse";
import { DailyGoalManager } from "./dailyGoal/DailyGoalManager";
import { dailyGoalSettings } from "./dailyGoal/DailyGoalSettings";
import { EarnPointsManager } from "./dailyGoal/EarnPointsManager";

const readNumber = read.optional(read.number);

/** The server may send null for values that aren't set. */
const withoutNulls = <Fields extends object>(fields: Fields) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== null)) as Fields;

/**
 * Maps the names of the quiz limits on this device to the server's field names.
 */
const SERVER_LIMITS = {
  new: "maxNewPerSession",
  review: "maxRfrPerSession2",
  reviewWithNew: "maxRfrPerSession1",
  oneByOne: "maxOneByOnePerSession",
} as const;

/** Saves the settings, daily goal and points that the server returns. */
export class SettingsSaver {
  async saveUserServerSettings({ userData, serverSettings }: UserDataResponse): Promise<void> {
    takeOverSettings(userData);
    // The points manager is passed along so that a changed goal also clears the earned points, as
    // when 500 becomes 1000.
    await dailyGoalSettings().saveCurrentGoalPoints(
      readNumber(userData.daily_goal),
      EarnPointsManager.getInstance(),
    );
    const points = readNumber(userData.daily_goal_points);
    // Compared with undefined because 0 is a valid total. The manager adds unsent points: 300 from
    // the server and 20 unsent give 320.
    if (points !== undefined) await new DailyGoalManager().refreshTotalUserPoints(points);
    if (serverSettings) await this.saveServerSettings(serverSettings);
    // Runs after the limits have been written to the quiz settings, and also when the response has
    // no server settings.
    new TypingQuestionsSettingsManager(SettingsFactory.quizSettings()).updateSettings();
  }

  async saveServerSettings(settings?: ApiServerSettingsType): Promise<void> {
    if (!settings) return;
    const {
      srs_settings: srs,
      daily_goal_points_settings: goals,
      daily_goal_vars: vars,
    } = withoutNulls(settings);
    if (srs) {
      this.saveLimits(srs);
      SettingsFactory.srsSettings().saveFromServer(srs);
    }
    // Called even without a list. Null has become undefined by now.
    dailyGoalSettings().setAvailableList(goals);
    if (vars) {
      SettingsFactory.encouragementsSettings().saveFromServer(vars);
      SettingsFactory.streakFreezeSettings().saveFromServer(vars);
    }
  }

  /**
   * Saves the quiz limits, which may arrive as text. Limits that the server leaves out don't
   * change.
   */
  private saveLimits(srs: Record<string, unknown>): void {
    const quizSettings = SettingsFactory.quizSettings();
    // A missing or null field turns into the text "undefined" or "null", which parses to NaN and
    // is dropped. The text "3" gives 3, and 0 is kept.
    const limits = Object.entries(SERVER_LIMITS)
      .map(([limit, name]) => [limit, Number.parseInt(String(srs[name]), 10)] as const)
      .filter(([, value]) => !Number.isNaN(value));
    // The stored limits are spread first so that the server's win. With new 5 and review 20
    // stored, a response with only new 3 gives new 3 and review 20.
    quizSettings.setSettings({
      limits: { ...quizSettings.getSettings().limits, ...Object.fromEntries(limits) },
    });
  }
}
