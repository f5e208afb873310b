import { DailyGoalManager } from "@/learning/dailyGoal/DailyGoalManager";
import { SettingsSaver } from "@/learning/SettingsSaver";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { FluencySyncPreparator } from "@/quiz/rounds/FluencySyncPreparator";
import { QuizRoundCalculator } from "@/quiz/rounds/QuizRoundCalculator";
import { connectSync } from "@/sync/services";

/** Call it before the first sync, which passes the server's data to these areas. */
export const connectSyncToItsNeighbours = () =>
  connectSync({
    dailyGoalManager: () => new DailyGoalManager(),
    fluencyPreparator: () =>
      new FluencySyncPreparator(
        new QuizRoundCalculator(SettingsFactory.quizSettings().getSettings()),
      ),
    settingsSaver: () => new SettingsSaver(),
  });
