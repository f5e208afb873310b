import { ErrorManager } from "@/api/ErrorManager";
import { logErrors } from "@/api/inBackground";
import { QVAlert } from "@/api/QVAlert";
import { isSignInUnfinished } from "@/core/session/isSignInUnfinished";
import { LogTag } from "@/core/shared/LogTag";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { _ } from "@/i18n/_";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { ChooseLanguageManager } from "@/languages/ChooseLanguageManager";
import { SyncDatesManger } from "@/sync/dates/SyncDatesManger";
import { ApiAccessUser } from "@/sync/requests/ApiAccessUser";
import type { ApiUserDataType } from "@/sync/requests/UserDataResponse";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { SyncSpot } from "@/sync/SyncSpot";
import { SyncUnit } from "@/sync/SyncUnit";
import { AuthFactory } from "../AuthFactory";
import { missingLessonsMessage } from "../missingLessonsMessage";
import { loadCurrentUser } from "../user/loadCurrentUser";

const DOWNLOAD_SHARE = 50;
const SYNC_SHARE = 50;

/** Until all of these have been synced, the learner's lists may look empty. */
const UNITS_OF_LISTS = [
  SyncUnit.VOCAB,
  SyncUnit.LIST_CONTENT,
  SyncUnit.LIST_FLASHCARDS,
  SyncUnit.PLAYLISTS,
  SyncUnit.USER_FLASHCARD,
];

const shareOf = (percentage: number, share: number) => Math.round((percentage * share) / 100);

/**
 * Finishes a sign-in: downloads the database, makes the learner the current user and syncs their
 * data.
 */
export class LoginProgressController {
  /**
   * `onProgress` gets whole percentages. They may decrease, because parts of the sync run in
   * parallel.
   */
  constructor(private readonly onProgress: (percentage: number) => void) {}

  /**
   * Returns an error message for the learner if the sign-in fails. `run` can then be called again.
   */
  async run(): Promise<string | undefined> {
    this.onProgress(0);
    try {
      await this.enter();
    } catch (error) {
      new ErrorManager(error).log([LogTag.AUTH]);
      return missingLessonsMessage(error);
    }
    await this.runSynchronization();
    StorageFactory.getDefault().remove(STORAGE_KEYS.USER.TMP_DATA);
    this.onProgress(100);
  }

  /** Undoes the unfinished sign-in when the learner goes back to the login page after a failure. */
  leave(): void {
    AuthFactory.getLogoutManager().clearBaseUserData();
    StorageFactory.getDefault().remove(STORAGE_KEYS.USER.TMP_DATA);
  }

  createDatabaseProgressCallback(): (percentage: number) => void {
    return (percentage) => this.onProgress(shareOf(percentage, DOWNLOAD_SHARE));
  }

  createSyncProgressCallback(): (percentage: number) => void {
    return (percentage) => this.onProgress(DOWNLOAD_SHARE + shareOf(percentage, SYNC_SHARE));
  }

  /**
   * Syncs everything in parallel, which is faster on a slow network. Errors are logged, and the
   * next sync tries again. Learners only see a message if their lists may look empty.
   */
  async runSynchronization(): Promise<void> {
    const options = {
      with: SyncSpot.LOGIN,
      progressCallback: this.createSyncProgressCallback(),
    };
    const sync = () =>
      SynchronizeManager.getInstance().sync(SyncSpot.FIRST_ENTRANCE_LOGIN, options);
    await logErrors(sync, [LogTag.SYNC]);
    const dates = SyncDatesManger.getInstance();
    const isLacking = async (unit: SyncUnit) =>
      dates.failedUnits.has(unit) && !(await dates.getLastSyncDate(unit));
    if ((await Promise.all(UNITS_OF_LISTS.map(isLacking))).includes(true))
      QVAlert.show(
        _("Some of your words and lists haven't loaded yet. They will appear after the next sync."),
      );
  }

  private async enter(): Promise<void> {
    const storage = StorageFactory.getDefault();
    const code = storage.getString(STORAGE_KEYS.LANGUAGE.CURRENT_CODE);
    const language = LanguageFactory.getByCode(code) ?? LanguageFactory.getDefault();
    await new ChooseLanguageManager(language).setSystemLanguage(
      this.createDatabaseProgressCallback(),
    );
    // The learner is signed in already after a password reset, or if the disk was full at launch
    // and the database couldn't be opened.
    if (!isSignInUnfinished() && (await loadCurrentUser())) return;
    // If only the database was lost, no sign-in data is stored: load the user from the server.
    const user =
      storage.getAny<ApiUserDataType>(STORAGE_KEYS.USER.TMP_DATA) ??
      (await ApiAccessUser.getUserData())?.userData;
    if (!user) throw new Error("The server returned no user data");
    await AuthFactory.getUserAuthorizator({
      useTemporaryAuthorizationMethodForAndroid: false,
    }).authorize(user);
  }
}
