import type { DatabaseTools } from "@/database/DatabaseToolsFactory";
import { FluencyFetcher } from "@/database/fluency/FluencyFetcher";
import { SystemFlashcardsRefresher } from "@/database/review/SystemFlashcardsRefresher";
import { VocabFetcher } from "@/database/vocabulary/VocabFetcher";
import type { Language } from "@/i18n/Language";
import { DailyGoalSaver } from "../dailyGoal/DailyGoalSaver";
import { DailyGoalSyncUnit } from "../dailyGoal/DailyGoalSyncUnit";
import { DailyPointsSaver } from "../dailyGoal/DailyPointsSaver";
import { PointsFetcher } from "../dailyGoal/PointsFetcher";
import { UserAchievementsSaver } from "../dailyGoal/UserAchievementsSaver";
import { UserAchievementsSyncUnit } from "../dailyGoal/UserAchievementsSyncUnit";
import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { FluencySaver } from "../fluency/FluencySaver";
import { FluencySyncUnit } from "../fluency/FluencySyncUnit";
import { LinguisticSaver } from "../linguistic/LinguisticSaver";
import { LinguisticSyncUnit } from "../linguistic/LinguisticSyncUnit";
import { UserDataSyncChangeLanguageListener } from "../listeners/UserDataSyncChangeLanguageListener";
import { SyncUnit } from "../SyncUnit";
import type { SyncServices } from "../services";
import { UserDataSyncUnit } from "../userData/UserDataSyncUnit";
import { UserSaver } from "../userData/UserSaver";
import { VocabSaver } from "../vocabulary/VocabSaver";
import { VocabSyncUnit } from "../vocabulary/VocabSyncUnit";
import type { AbstractParentSyncUnit } from "./AbstractParentSyncUnit";

/** What a unit can be made of: all of it belongs to the learner and language pair of this moment. */
export interface UnitContext extends DatabaseTools {
  dates: SyncDatesManger;
  userId: number;
  language: Language;
  services: SyncServices;
}

type CreateUnit = (context: UnitContext) => AbstractParentSyncUnit;

export const UNITS: Partial<Record<SyncUnit, CreateUnit>> = {
  [SyncUnit.DAILY_GOAL]: ({ dates, services, userId, ...tools }) =>
    new DailyGoalSyncUnit(
      dates,
      new PointsFetcher(),
      new DailyGoalSaver(userId),
      services.dailyGoalManager(),
      {
        dailyPointsSaver: new DailyPointsSaver(),
        insert: tools.inserter,
        remove: tools.remover,
        tableManager: tools.tableManager,
        update: tools.updater,
      },
    ),

  [SyncUnit.FLUENCY]: ({ dates, inserter, remover, services, userId }) =>
    new FluencySyncUnit(dates, {
      fetcher: new FluencyFetcher(userId),
      fluencyPreparator: services.fluencyPreparator(),
      saver: new FluencySaver(inserter, remover),
      systemFlashcardsRefresher: new SystemFlashcardsRefresher(),
    }),

  [SyncUnit.LINGUISTIC]: ({ dates, inserter }) =>
    new LinguisticSyncUnit(dates, new LinguisticSaver(inserter)),

  [SyncUnit.USER_ACHIEVEMENTS]: ({ dates, services, updater }) =>
    new UserAchievementsSyncUnit(
      dates,
      new UserAchievementsSaver(updater),
      services.dailyGoalManager(),
    ),

  [SyncUnit.USER_DATA_AND_SETTINGS]: ({ dates, inserter, services }) =>
    new UserDataSyncUnit(
      dates,
      new UserSaver(inserter),
      services.settingsSaver(),
      new UserDataSyncChangeLanguageListener(),
    ),

  [SyncUnit.VOCAB]: ({ dates, inserter, userId }) =>
    new VocabSyncUnit(dates, {
      insertHelper: inserter,
      saver: new VocabSaver(),
      systemFlashcardsRefresher: new SystemFlashcardsRefresher(),
      userId,
      vocabFetcher: new VocabFetcher(),
    }),
};
