import { DailyGoalManager } from "@/learning/dailyGoal/DailyGoalManager";
import { SettingsSaver } from "@/learning/SettingsSaver";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { FluencySyncPreparator } from "@/quiz/rounds/FluencySyncPreparator";
import { QuizRoundCalculator } from "@/quiz/rounds/QuizRoundCalculator";
import { connectSync } from "@/sync/services";

/** Before the first exchange with the server: it hands over what comes back to these areas. */
export const connectSyncToItsNeighbours = () =>
  connectSync({
    dailyGoalManager: () => new DailyGoalManager(),
    fluencyPreparator: () =>
      new FluencySyncPreparator(
        new QuizRoundCalculator(SettingsFactory.quizSettings().getSettings()),
      ),
    settingsSaver: () => new SettingsSaver(),
  });
