/*
 * Lets the learner pick one of the available daily goals. The stored goal is loaded first and
 * decides which row is selected. A press stores the new points and loads the goal again, so the
 * selection follows what is stored and not what was pressed.
 */
import { useState } from "react";
import { ErrorManager } from "@/api/ErrorManager";
import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import { SettingsPageLayout } from "@/core/ui/tables/SettingsPageLayout";
import { _ } from "@/i18n/_";
import { dailyGoalSettings } from "@/learning/dailyGoal/DailyGoalSettings";
import { EarnPointsManager } from "@/learning/dailyGoal/EarnPointsManager";
import { NotificationManager } from "@/learning/reminders/NotificationManager";
import { FailureMessage } from "@/scenes/shared/loading/PageMessage";
import { useLoaded } from "@/scenes/shared/loading/useLoaded";
import { useLeaving } from "./useLeaving";

export const SettingsDailyGoalPage = () => {
  // Kept in state, so reading and writing the goal use the same object in all renders.
  const [settings] = useState(() => dailyGoalSettings());
  const goal = useLoaded(() => settings.getCurrentGoalPoints(), [], LogTag.DAILY_GOAL);
  // Updates the reminders, because their text contains the number of points missing for the goal.
  useLeaving(() => inBackground(NotificationManager.updateReminders(), [LogTag.DAILY_GOAL]));

  const choose = async (points: number) => {
    try {
      await settings.setCurrentGoalPoints(points, EarnPointsManager.getInstance());
    } catch (error) {
      new ErrorManager(error).log([LogTag.DAILY_GOAL]).showToUser();
    }
    // Stands after the try block, so it runs after a failure too: the selection then shows the
    // goal that is really stored.
    goal.reload();
  };

  // Number lets the strict comparison work even if points is a text, as "50" === 50 would be
  // false.
  const rows = settings.getAvailableList().map(({ mins, points }) => ({
    title: _("{0} mins a day", mins),
    subtitle: _("{0} points", points),
    subtitleStyle: "LeftDetail" as const,
    higher: true,
    selected: Number(points) === goal.value,
    onPress: () => void choose(Number(points)),
  }));
  // The rows appear once a goal is known, even a goal of 0, since the check is against undefined.
  // Before that, data holds false in place of the section.
  return (
    <SettingsPageLayout
      title={_("Set a daily goal")}
      data={[goal.value !== undefined && { headerTitle: " ", data: rows }]}
      append={goal.failure && <FailureMessage failure={goal.failure} reload={goal.reload} />}
    />
  );
};
