/*
 * Creates the units for shared content, each from the context that `SyncUnitFactory` passes in.
 * `UNITS` spreads this object into its own table, so lookups go through there and not through this
 * object. The import of `Units` in the other direction is only a type, so the two modules don't
 * depend on each other in a circle at runtime. `satisfies` keeps the exact keys: with a `Units`
 * annotation they would all be optional, and the completeness check in `UNITS` would fail.
 */
import { CaptionsFetcher } from "@/database/captions/CaptionsFetcher";
import { OfflineContentFetcher } from "@/database/changeLog/OfflineContentFetcher";
import { FlashcardsFetcher } from "@/database/flashcards/FlashcardsFetcher";
import { DefinitionSaver } from "../archives/DefinitionSaver";
import { DefinitionSyncUnit } from "../archives/DefinitionSyncUnit";
import { FileDownloader } from "../archives/FileDownloader";
import { Unarchiver } from "../archives/Unarchiver";
import { CoursesListSyncUnit, CoursesSaver } from "../catalogue/CoursesListSyncUnit";
import { CTRSaver, CTRSyncUnit } from "../catalogue/CTRSyncUnit";
import { TopicSaver, TopicSyncUnit } from "../catalogue/TopicSyncUnit";
import { CaptionSaver } from "../content/CaptionSaver";
import { ContentListSyncUnit } from "../content/ContentListSyncUnit";
import { ContentSaver } from "../content/ContentSaver";
import { ContentTopicsSaver } from "../content/ContentTopicsSaver";
import { LearningContentSaver } from "../content/LearningContentSaver";
import {
  AlternativeWordsSaver,
  AlternativeWordsSyncUnit,
} from "../dictionary/AlternativeWordsSyncUnit";
import { ComprehensibleSaver, ComprehensibleSyncUnit } from "../dictionary/ComprehensibleSyncUnit";
import { ExamplesSaver } from "../dictionary/ExamplesSaver";
import { ExamplesSyncUnit } from "../dictionary/ExamplesSyncUnit";
import {
  JapaneseMappingSaver,
  JapaneseMappingSyncUnit,
} from "../dictionary/JapaneseMappingSyncUnit";
import { WordItemSaver, WordItemSyncUnit } from "../dictionary/WordItemSyncUnit";
import { FlashcardListSyncUnit } from "../flashcards/FlashcardListSyncUnit";
import { FlashcardSaver } from "../flashcards/FlashcardSaver";
import {
  CoursesListRefresherSyncListener,
  ExploreListRefresherSyncListener,
  MyContentRefresherSyncListener,
} from "../listeners/listRefreshers";
import { RatingSaver } from "../ratings/RatingSaver";
import { RecombeeSyncUnit } from "../recommendations/RecombeeSyncUnit";
import { SyncUnit } from "../SyncUnit";
import { SearchCacheFlusher } from "../searchCache/SearchCacheFlusher";
import type { Units } from "./UNITS";

/** Units for the catalog, the dictionary and recommendations. */
export const CATALOGUE_UNITS = {
  // The saver gets its helpers from the context, so it writes to the target's database without
  // being given the database itself. Several entries below follow this pattern.
  [SyncUnit.ALTERNATIVE_WORDS]: ({ dates, inserter, remover }) =>
    new AlternativeWordsSyncUnit(dates, new AlternativeWordsSaver(inserter, remover)),

  [SyncUnit.COMPREHENSIBLE]: ({ dates, inserter, remover }) =>
    new ComprehensibleSyncUnit(dates, new ComprehensibleSaver(inserter, remover)),

  [SyncUnit.CTR_SORT]: ({ dates, inserter, remover }) =>
    new CTRSyncUnit(dates, new CTRSaver(inserter, remover)),

  // The downloader and the unarchiver take nothing from the context; of the tools passed here,
  // only the saver has access to the database.
  [SyncUnit.DEFINITIONS]: ({ dates, inserter, remover }) =>
    new DefinitionSyncUnit(
      dates,
      new FileDownloader(),
      new Unarchiver(),
      new DefinitionSaver(inserter, remover),
    ),

  // Here the remover goes to the unit and not to the saver, which is created without tools.
  [SyncUnit.EXAMPLES]: ({ dates, remover }) =>
    new ExamplesSyncUnit(dates, new ExamplesSaver(), remover),

  [SyncUnit.JAPANESE_MAPPING]: ({ dates, inserter, remover }) =>
    new JapaneseMappingSyncUnit(dates, new JapaneseMappingSaver(inserter, remover)),

  // `ContentSaver` delegates to four smaller savers. They must share the inserter and remover of
  // this context, so that everything from one response is written in the same transaction, or not
  // at all if one part fails. `RatingSaver` also gets the database here, unlike in the `RATING`
  // entry of `UNITS`.
  [SyncUnit.LIST_CONTENT]: ({ database, dates, inserter, remover, tableManager }) =>
    new ContentListSyncUnit(
      dates,
      new OfflineContentFetcher(database),
      new ContentSaver({
        captionsSaver: new CaptionSaver(new CaptionsFetcher(database), inserter, remover),
        contentTopicSaver: new ContentTopicsSaver(inserter, remover),
        insertHelper: inserter,
        learningSaver: new LearningContentSaver(inserter, remover, database),
        ratingSaver: new RatingSaver(inserter, database),
        removeHelper: remover,
      }),
      new SearchCacheFlusher(tableManager),
      [new ExploreListRefresherSyncListener()],
    ),

  // Listeners are passed as an array, so another one can be added without changing the
  // constructor.
  [SyncUnit.LIST_COURSES]: ({ dates, inserter, remover }) =>
    new CoursesListSyncUnit(dates, new CoursesSaver(inserter, remover), [
      new CoursesListRefresherSyncListener(),
    ]),

  // Besides inserting and removing, this saver gets the updater and the database.
  [SyncUnit.LIST_FLASHCARDS]: ({ database, dates, inserter, remover, updater }) =>
    new FlashcardListSyncUnit(
      dates,
      new OfflineContentFetcher(database),
      new FlashcardsFetcher(database),
      new FlashcardSaver(inserter, remover, updater, database),
      [new MyContentRefresherSyncListener()],
    ),

  // The only entry here that takes no database tools. The language is that of the target, which
  // may not be the current one.
  [SyncUnit.RECOMBEE]: ({ dates, language, userId }) =>
    new RecombeeSyncUnit(dates, userId, language),

  [SyncUnit.TOPICS]: ({ dates, inserter }) => new TopicSyncUnit(dates, new TopicSaver(inserter)),

  [SyncUnit.WORD_ITEM]: ({ dates, inserter, remover }) =>
    new WordItemSyncUnit(dates, new WordItemSaver(inserter, remover)),
} satisfies Units;
