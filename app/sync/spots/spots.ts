/*
 * Decides which units a sync runs at each moment of the app's use, such as a login, a finished
 * quiz or a return to the foreground. Each spot class overrides `unitTypes` and sometimes a flag
 * of the parent class. `createSpot` builds a new object and then calls `setOptions`, which may
 * append units to that object's own list, so lists from shared constants are copied first.
 * `LogoutSpot` differs: it completes its list later, in `getUnitTypes`, depending on what is
 * waiting to be sent.
 */
import { OfflineContentFetcher } from "@/database/changeLog/OfflineContentFetcher";
import { SyncSpot } from "../SyncSpot";
import { LOGIN_SYNC_UNITS, SyncUnit } from "../SyncUnit";
import { AbstractParentSyncSpot, type SyncSpotOptions } from "./AbstractParentSyncSpot";

/**
 * `JAPANESE_MAPPING` and `ASSIGNMENTS` aren't listed, because they depend on the learner.
 * `AllSpot` gets them from `setOptions`: its 24 units become 26 for a student who learns Japanese.
 */
const ALL_SYNC_UNITS: readonly SyncUnit[] = [
  SyncUnit.USER_DATA_AND_SETTINGS,
  SyncUnit.ALTERNATIVE_WORDS,
  SyncUnit.COMPREHENSIBLE,
  SyncUnit.CONTENT_STATUS,
  SyncUnit.CONTENT_VIEWS,
  SyncUnit.CTR_SORT,
  SyncUnit.DAILY_GOAL,
  SyncUnit.DEFINITIONS,
  SyncUnit.EXAMPLES,
  SyncUnit.FLUENCY,
  SyncUnit.LINGUISTIC,
  SyncUnit.LIST_CONTENT,
  SyncUnit.LIST_COURSES,
  SyncUnit.LIST_FLASHCARDS,
  SyncUnit.PROGRESS,
  SyncUnit.PLAYLISTS,
  SyncUnit.RATING,
  SyncUnit.RECOMBEE,
  SyncUnit.SCHOOL_PROGRESS,
  SyncUnit.TOPICS,
  SyncUnit.USER_ACHIEVEMENTS,
  SyncUnit.USER_FLASHCARD,
  SyncUnit.VOCAB,
  SyncUnit.WORD_ITEM,
];

/** Adds units for learners of Japanese and for students. */
abstract class SpotWithOptions extends AbstractParentSyncSpot {
  /**
   * Appends to the list in place, so a second call on the same spot would add the units twice.
   * Returns the spot itself, because `createSpot` passes on the result of this call.
   */
  override setOptions({ isJapanese, isStudent }: SyncSpotOptions): this {
    if (isJapanese) this.unitTypes.push(SyncUnit.JAPANESE_MAPPING);
    if (isStudent) this.unitTypes.push(SyncUnit.ASSIGNMENTS);
    return this;
  }
}

class AllSpot extends SpotWithOptions {
  /**
   * The spread gives each spot its own array. Without the copy, the pushes in `setOptions` would
   * end up in the shared constant and so in later spots.
   */
  protected override unitTypes = [...ALL_SYNC_UNITS];
}

class BeforeLanguageChangeSpot extends AbstractParentSyncSpot {
  /**
   * Set here and in `LogoutSpot`, the two spots that run before the learner leaves a language or
   * an account.
   */
  protected override isFarewell = true;
  protected override unitTypes = [...LOGIN_SYNC_UNITS];
}

class ChangeLanguageSpot extends SpotWithOptions {
  /**
   * `JAPANESE_MAPPING` isn't listed, but `setOptions` adds it if the options say that the learner
   * learns Japanese.
   */
  protected override unitTypes = [
    SyncUnit.CONTENT_STATUS,
    SyncUnit.DAILY_GOAL,
    SyncUnit.FLUENCY,
    SyncUnit.PLAYLISTS,
    SyncUnit.USER_ACHIEVEMENTS,
    SyncUnit.USER_FLASHCARD,
    SyncUnit.VOCAB,
  ];
}

class ContentSpot extends AbstractParentSyncSpot {
  protected override unitTypes = [
    SyncUnit.LIST_CONTENT,
    SyncUnit.LIST_COURSES,
    SyncUnit.LIST_FLASHCARDS,
  ];
}

class DailyGoalSpot extends AbstractParentSyncSpot {
  /**
   * In this module, `QuizCompletedSpot` is the only other spot that sets this flag.
   */
  protected override strictQueue = true;
  protected override unitTypes = [
    SyncUnit.DAILY_GOAL,
    SyncUnit.USER_ACHIEVEMENTS,
    SyncUnit.USER_DATA_AND_SETTINGS,
  ];
}

class FirstEntranceLoginSpot extends SpotWithOptions {
  /**
   * Has no unit in common with the `LOGIN_SYNC_UNITS` of syncUnitLists.ts, so the two lists
   * complement each other.
   */
  protected override unitTypes = [
    SyncUnit.ALTERNATIVE_WORDS,
    SyncUnit.COMPREHENSIBLE,
    SyncUnit.CONTENT_VIEWS,
    SyncUnit.DEFINITIONS,
    SyncUnit.EXAMPLES,
    SyncUnit.LINGUISTIC,
    SyncUnit.LIST_CONTENT,
    SyncUnit.LIST_COURSES,
    SyncUnit.LIST_FLASHCARDS,
    SyncUnit.PROGRESS,
    SyncUnit.RATING,
    SyncUnit.WORD_ITEM,
  ];
}

class FirstEntranceSignupSpot extends AbstractParentSyncSpot {
  /**
   * Unlike `FirstEntranceLoginSpot`, this list includes `USER_DATA_AND_SETTINGS`, since
   * `SignupSpot` runs no units that could cover it.
   */
  protected override unitTypes = [
    SyncUnit.USER_DATA_AND_SETTINGS,
    SyncUnit.CONTENT_VIEWS,
    SyncUnit.DEFINITIONS,
    SyncUnit.EXAMPLES,
    SyncUnit.LINGUISTIC,
    SyncUnit.LIST_CONTENT,
    SyncUnit.LIST_COURSES,
    SyncUnit.LIST_FLASHCARDS,
    SyncUnit.RATING,
  ];

  /**
   * Ignores `isStudent`, so students don't get `ASSIGNMENTS` here. Extending `SpotWithOptions`
   * instead would add that unit.
   */
  override setOptions({ isJapanese }: SyncSpotOptions): this {
    if (isJapanese) this.unitTypes.push(SyncUnit.JAPANESE_MAPPING);
    return this;
  }
}

class ForegroundCriticalSpot extends AbstractParentSyncSpot {
  /**
   * `ForegroundSpot` doesn't contain this unit, so on a return to the foreground it depends on
   * this spot.
   */
  protected override unitTypes = [SyncUnit.USER_DATA_AND_SETTINGS];
}

/**
 * Shared by `StartSpot` and `ForegroundSpot`: a unit added here runs in both. Units for the
 * foreground alone belong in the list of `ForegroundSpot`.
 */
const FOREGROUND_SYNC_UNITS: readonly SyncUnit[] = [
  SyncUnit.COMPREHENSIBLE,
  SyncUnit.CONTENT_VIEWS,
  SyncUnit.DAILY_GOAL,
  SyncUnit.DEFINITIONS,
  SyncUnit.EXAMPLES,
  SyncUnit.FLUENCY,
  SyncUnit.LIST_CONTENT,
  SyncUnit.LIST_COURSES,
  SyncUnit.LIST_FLASHCARDS,
  SyncUnit.PROGRESS,
  SyncUnit.PLAYLISTS,
  SyncUnit.RECOMBEE,
  SyncUnit.SCHOOL_PROGRESS,
  SyncUnit.VOCAB,
];

class ForegroundSpot extends AbstractParentSyncSpot {
  /**
   * The units after `FOREGROUND_SYNC_UNITS` send what was watched and which sets were marked as
   * favorites while offline, and fetch more changes from other devices. Flashcard sets that were
   * created on other devices only appear after `USER_FLASHCARD`.
   */
  protected override unitTypes = [
    ...FOREGROUND_SYNC_UNITS,
    SyncUnit.CONTENT_STATUS,
    SyncUnit.RATING,
    SyncUnit.USER_FLASHCARD,
    SyncUnit.USER_ACHIEVEMENTS,
  ];

  /**
   * Students get 19 units instead of 18. `isJapanese` has no effect on this spot.
   */
  override setOptions({ isStudent }: SyncSpotOptions): this {
    if (isStudent) this.unitTypes.push(SyncUnit.ASSIGNMENTS);
    return this;
  }
}

class StartSpot extends AbstractParentSyncSpot {
  protected override unitTypes = [...FOREGROUND_SYNC_UNITS];
}

class LoginSpot extends AbstractParentSyncSpot {
  protected override isFirst = true;
  protected override unitTypes = [...LOGIN_SYNC_UNITS];
}

/** Runs before a sign-out, which then deletes the learner's rows if all changes have been sent. */
class LogoutSpot extends AbstractParentSyncSpot {
  protected override isFarewell = true;
  /**
   * Units that also fetch the catalog don't belong here, but in `getUnitTypes`, where they can be
   * skipped.
   */
  protected override unitTypes = [
    SyncUnit.CONTENT_STATUS,
    SyncUnit.DAILY_GOAL,
    SyncUnit.FLUENCY,
    SyncUnit.PLAYLISTS,
    SyncUnit.SCHOOL_PROGRESS,
    SyncUnit.USER_ACHIEVEMENTS,
    SyncUnit.USER_FLASHCARD,
    SyncUnit.VOCAB,
  ];

  /**
   * `LIST_CONTENT` and `LIST_FLASHCARDS` also fetch the catalog, which is slow. So they only run if
   * they have changes to send.
   */
  protected override async getUnitTypes(): Promise<readonly SyncUnit[]> {
    // Reads the change log when the units are requested, not when the spot is built, so changes
    // that were logged in between still count. The result is a new array, so repeated calls don't
    // make `unitTypes` grow. With one waiting favorite video and no changed sets, for example, it
    // has the 8 fixed units plus `LIST_CONTENT`.
    const log = new OfflineContentFetcher();
    const lists: SyncUnit[] = [];
    if ((await log.getContent("content")).length) lists.push(SyncUnit.LIST_CONTENT);
    if ((await log.getContent("flashcard")).length) lists.push(SyncUnit.LIST_FLASHCARDS);
    return [...this.unitTypes, ...lists];
  }
}

class QuizCompletedSpot extends AbstractParentSyncSpot {
  protected override strictQueue = true;
  protected override unitTypes = [
    SyncUnit.VOCAB,
    SyncUnit.FLUENCY,
    SyncUnit.PROGRESS,
    SyncUnit.USER_ACHIEVEMENTS,
  ];

  override setOptions({ isStudent }: SyncSpotOptions): this {
    // Students get `SCHOOL_PROGRESS` here, not `ASSIGNMENTS` as in the other spots with a student
    // unit.
    if (isStudent) this.unitTypes.push(SyncUnit.SCHOOL_PROGRESS);
    return this;
  }
}

/** Runs no units, because new learners have nothing to sync yet. */
class SignupSpot extends AbstractParentSyncSpot {}

const SPOTS: Record<SyncSpot, new () => AbstractParentSyncSpot> = {
  [SyncSpot.All]: AllSpot,
  [SyncSpot.BEFORE_LANGUAGE_CHANGE]: BeforeLanguageChangeSpot,
  [SyncSpot.CHANGE_LANGUAGE]: ChangeLanguageSpot,
  [SyncSpot.CONTENT]: ContentSpot,
  [SyncSpot.DAILY_GOAL]: DailyGoalSpot,
  [SyncSpot.FIRST_ENTRANCE_LOGIN]: FirstEntranceLoginSpot,
  [SyncSpot.FIRST_ENTRANCE_SIGNUP]: FirstEntranceSignupSpot,
  [SyncSpot.FOREGROUND_CRITICAL]: ForegroundCriticalSpot,
  [SyncSpot.FOREGROUND]: ForegroundSpot,
  [SyncSpot.LOGIN]: LoginSpot,
  [SyncSpot.LOGOUT]: LogoutSpot,
  [SyncSpot.QUIZ_COMPLETED]: QuizCompletedSpot,
  [SyncSpot.SIGNUP]: SignupSpot,
  [SyncSpot.START]: StartSpot,
};

/**
 * The new object for each call matters, because `setOptions` changes the unit list of the spot.
 */
export const createSpot = (code: SyncSpot, options: SyncSpotOptions): AbstractParentSyncSpot =>
  new SPOTS[code]().setOptions(options);
