import { TypingQuestionsSettingsManager } from "@/preferences/TypingQuestionsSettingsManager";
import type { ApiServerSettingsType, UserDataAnswer } from "@/sync/requests/UserDataAnswer";
import { DailyGoalManager } from "./dailyGoal/DailyGoalManager";
import { EarnPointsManager } from "./dailyGoal/EarnPointsManager";
import { SettingsFactory } from "./SettingsFactory";

/** Limits come as numbers or as texts. */
const wholeNumber = (value: unknown) => Number.parseInt(String(value), 10);

const SERVER_LIMITS = {
  new: "maxNewPerSession",
  review: "maxRfrPerSession2",
  reviewWithNew: "maxRfrPerSession1",
  oneByOne: "maxOneByOnePerSession",
} as const;

/** Spreads what the server knows over the learner's settings. */
export class SettingsSaver {
  async saveUserServerSettings({ userData, serverSettings }: UserDataAnswer): Promise<void> {
    const { reminders, ios_mobile_help, daily_goal, daily_goal_points, use_traditional } = userData;
    if (reminders)
      SettingsFactory.reminderSettings().setReminderTimeFromServerData(reminders.daily_practice);
    if (ios_mobile_help !== undefined) SettingsFactory.userTrails().saveTrails(ios_mobile_help);
    await SettingsFactory.dailyGoalSettings().saveCurrentGoalPoints(
      daily_goal,
      EarnPointsManager.getInstance(),
    );
    if (daily_goal_points !== undefined)
      new DailyGoalManager().refreshTotalUserPoints(daily_goal_points);
    if (use_traditional !== undefined)
      SettingsFactory.displaySettings().setIsUseTraditional(use_traditional);
    if (serverSettings) await this.saveServerSettings(serverSettings);
    new TypingQuestionsSettingsManager(SettingsFactory.quizSettings()).updateSettings();
  }

  async saveServerSettings(settings?: ApiServerSettingsType): Promise<void> {
    if (!settings) return;
    const {
      srs_settings: srs,
      daily_goal_points_settings: goals,
      daily_goal_vars: vars,
    } = settings;
    if (srs) {
      this.saveLimits(srs);
      SettingsFactory.srsSettings().saveFromServer(srs);
    }
    SettingsFactory.dailyGoalSettings().setAvailableList(goals);
    if (vars) {
      SettingsFactory.encouragementsSettings().saveFromServer(vars);
      SettingsFactory.streakFreezeSettings().saveFromServer(vars);
    }
  }

  /** A limit that the server left out stays. */
  private saveLimits(srs: Record<string, unknown>): void {
    const quizSettings = SettingsFactory.quizSettings();
    const given = Object.entries(SERVER_LIMITS).filter(([, name]) => srs[name] !== undefined);
    const limits = Object.fromEntries(
      given.map(([limit, name]) => [limit, wholeNumber(srs[name])]),
    );
    quizSettings.setSettings({ limits: { ...quizSettings.getSettings().limits, ...limits } });
  }
}
