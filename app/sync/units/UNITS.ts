/*
 * Builds the sync unit for a given code, with savers, fetchers and services wired to one database.
 * `SyncUnitFactory.getUnit` looks up a function here, loads the tools and services, and passes
 * them in as a single context. The function only constructs objects; the unit does its work later,
 * when `start` is called on it. Since the entries are functions, loading this module creates no
 * units, and each lookup gives the caller a fresh one.
 */
import { OfflineContentFetcher } from "@/database/changeLog/OfflineContentFetcher";
import type { DatabaseAccess } from "@/database/DatabaseAccess";
import type { DatabaseTools } from "@/database/DatabaseToolsFactory";
import { FluencyFetcher } from "@/database/fluency/FluencyFetcher";
import { PlaylistsFetcher } from "@/database/playlists/PlaylistsFetcher";
import { SystemFlashcardsRefresher } from "@/database/review/SystemFlashcardsRefresher";
import { VocabFetcher } from "@/database/vocabulary/VocabFetcher";
import type { Language } from "@/i18n/Language";
import { DailyGoalSaver } from "../dailyGoal/DailyGoalSaver";
import { DailyGoalSyncUnit } from "../dailyGoal/DailyGoalSyncUnit";
import { DailyPointsSaver } from "../dailyGoal/DailyPointsSaver";
import { PointsFetcher } from "../dailyGoal/PointsFetcher";
import {
  UserAchievementsSaver,
  UserAchievementsSyncUnit,
} from "../dailyGoal/UserAchievementsSyncUnit";
import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { LinguisticSaver, LinguisticSyncUnit } from "../dictionary/LinguisticSyncUnit";
import { UserFlashcardSaver, UserFlashcardSyncUnit } from "../flashcards/UserFlashcardSyncUnit";
import { AnswerLog } from "../fluency/AnswerLog";
import { FluencySaver } from "../fluency/FluencySaver";
import { FluencySyncUnit } from "../fluency/FluencySyncUnit";
import { ProgressRefresher } from "../listeners/ProgressRefresher";
import { UserDataSyncChangeLanguageListener } from "../listeners/UserDataSyncChangeLanguageListener";
import { PlaylistSaver } from "../playlists/PlaylistSaver";
import { PlaylistSyncUnit } from "../playlists/PlaylistSyncUnit";
import { ProgressSaver, ProgressSyncUnit } from "../progress/ProgressSyncUnit";
import { RatingSaver } from "../ratings/RatingSaver";
import { RatingSyncUnit } from "../ratings/RatingSyncUnit";
import { SyncUnit } from "../SyncUnit";
import { AssignmentsSaver, AssignmentsSyncUnit } from "../school/AssignmentsSyncUnit";
import { SchoolProgressFetcher, SchoolProgressSyncUnit } from "../school/SchoolProgressSyncUnit";
import type { SyncServices } from "../services";
import { UserDataSyncUnit } from "../userData/UserDataSyncUnit";
import { UserSaver } from "../userData/UserSaver";
import { VocabSaver } from "../vocabulary/VocabSaver";
import { VocabSyncUnit } from "../vocabulary/VocabSyncUnit";
import { ContentStatusFetcher } from "../watching/ContentStatusFetcher";
import { ContentStatusSaver } from "../watching/ContentStatusSaver";
import { ContentStatusSyncUnit } from "../watching/ContentStatusSyncUnit";
import { ContentViewsFetcher } from "../watching/ContentViewsFetcher";
import { ContentViewsSaver, ContentViewsSyncUnit } from "../watching/ContentViewsSyncUnit";
import type { AbstractParentSyncUnit } from "./AbstractParentSyncUnit";
import { CATALOGUE_UNITS } from "./catalogueUnits";

/** The data and tools for creating a unit. All of them belong to the same learner and language. */
interface UnitContext extends DatabaseTools {
  /**
   * Comes from `dates.target`, and the helpers are made for it as well. `takeOver` opens its
   * transaction on that same database, so a tool for another one would write outside the
   * transaction.
   */
  database: DatabaseAccess;
  /**
   * Passed to every unit, which finds its target through it: the database, the language and
   * whether the target has been left.
   */
  dates: SyncDatesManger;
  /**
   * Read from the current user when the unit is created, after the tools have loaded.
   */
  userId: number;
  /**
   * The language of the target. Use it instead of the current language, which can differ if the
   * target isn't the one shown.
   */
  language: Language;
  /**
   * Already awaited by `getUnit`, so the functions below can stay synchronous.
   */
  services: SyncServices;
}

/**
 * Must return a new object on each call: a unit keeps the state of its run, such as `isCancelled`
 * and `hasEnded`, and can't be started again after an abort.
 */
type CreateUnit = (context: UnitContext) => AbstractParentSyncUnit;

/**
 * Partial, so a lookup may give undefined. `getUnit` checks for that and throws, for example for
 * `SyncUnit.UNDEFINED`, which has no entry.
 */
export type Units = Partial<Record<SyncUnit, CreateUnit>>;
/**
 * Used only for the check at the end of the table: a code that is added to `SyncUnit` without an
 * entry is then a compile error.
 */
type AllUnits = Record<Exclude<SyncUnit, SyncUnit.UNDEFINED>, CreateUnit>;

/**
 * The annotation makes callers handle a missing entry, while `satisfies` checks that none is
 * missing. The catalogue units are spread first, so an entry below with the same code would
 * replace theirs.
 */
export const UNITS: Units = {
  ...CATALOGUE_UNITS,

  [SyncUnit.ASSIGNMENTS]: ({ dates, inserter, remover }) =>
    new AssignmentsSyncUnit(dates, new AssignmentsSaver(inserter, remover)),

  [SyncUnit.CONTENT_STATUS]: ({ database, dates, inserter }) =>
    new ContentStatusSyncUnit(
      dates,
      new OfflineContentFetcher(database),
      new ContentStatusFetcher(database),
      new ContentStatusSaver(inserter),
    ),

  [SyncUnit.CONTENT_VIEWS]: ({ dates, inserter, remover }) =>
    new ContentViewsSyncUnit(
      dates,
      new ContentViewsFetcher(),
      new ContentViewsSaver(inserter, remover),
    ),

  // `tools` collects whatever isn't named before it, including `language`. Only the four helpers
  // are passed on, under the names this unit uses: `inserter` becomes `insert`, `remover` becomes
  // `remove`, and `updater` becomes `update`.
  [SyncUnit.DAILY_GOAL]: ({ database, dates, services, userId, ...tools }) =>
    new DailyGoalSyncUnit(
      dates,
      new PointsFetcher(database),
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

  // `AnswerLog` and `FluencySaver` share one inserter and one remover, so both write to the
  // database that the fetcher reads.
  [SyncUnit.FLUENCY]: ({ database, dates, inserter, remover, services, userId }) =>
    new FluencySyncUnit(dates, {
      answers: new AnswerLog(inserter, remover, database),
      fetcher: new FluencyFetcher(userId, database),
      fluencyPreparator: services.fluencyPreparator(),
      saver: new FluencySaver(inserter, remover),
      systemFlashcardsRefresher: new SystemFlashcardsRefresher(),
    }),

  [SyncUnit.LINGUISTIC]: ({ dates, inserter }) =>
    new LinguisticSyncUnit(dates, new LinguisticSaver(inserter)),

  // `PlaylistSaver` needs the database itself in addition to the three helpers.
  [SyncUnit.PLAYLISTS]: ({ database, dates, inserter, remover, tableManager }) =>
    new PlaylistSyncUnit(
      dates,
      new OfflineContentFetcher(database),
      new PlaylistsFetcher(database),
      new PlaylistSaver(inserter, remover, tableManager, database),
    ),

  [SyncUnit.PROGRESS]: ({ dates, inserter, tableManager }) =>
    new ProgressSyncUnit(dates, new ProgressSaver(inserter, tableManager), new ProgressRefresher()),

  [SyncUnit.RATING]: ({ dates, inserter }) => new RatingSyncUnit(dates, new RatingSaver(inserter)),

  // Gets a fetcher but no saver, so no insert or remove helper is taken from the context.
  [SyncUnit.SCHOOL_PROGRESS]: ({ database, dates }) =>
    new SchoolProgressSyncUnit(
      dates,
      new SchoolProgressFetcher(new OfflineContentFetcher(database)),
    ),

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

  [SyncUnit.USER_FLASHCARD]: ({ database, dates, inserter, remover }) =>
    new UserFlashcardSyncUnit(
      dates,
      new OfflineContentFetcher(database),
      new UserFlashcardSaver(inserter, remover),
    ),

  // `VocabSaver` is created without tools. The inserter goes to the unit itself, beside the saver.
  [SyncUnit.VOCAB]: ({ database, dates, inserter, userId }) =>
    new VocabSyncUnit(dates, {
      insertHelper: inserter,
      saver: new VocabSaver(),
      systemFlashcardsRefresher: new SystemFlashcardsRefresher(),
      userId,
      vocabFetcher: new VocabFetcher(database),
    }),
} satisfies AllUnits;
