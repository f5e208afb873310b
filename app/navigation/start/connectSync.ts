import { DailyGoalManager } from "@/learning/dailyGoal/DailyGoalManager";
import { SettingsSaver } from "@/learning/SettingsSaver";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { FluencySyncPreparator } from "@/quiz/rounds/FluencySyncPreparator";
import { QuizRoundCalculator } from "@/quiz/rounds/QuizRoundCalculator";
import { setSyncServices } from "@/sync/services";

/**
 * Connects sync with the managers that process the server's data. Call it before the first sync.
 */
export const connectSync = () =>
  setSyncServices({
    dailyGoalManager: () => new DailyGoalManager(),
    fluencyPreparator: () =>
      new FluencySyncPreparator(
        new QuizRoundCalculator(SettingsFactory.quizSettings().getSettings()),
      ),
    settingsSaver: () => new SettingsSaver(),
  });
