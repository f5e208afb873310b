import { ErrorManager } from "@/api/ErrorManager";
import { orLog } from "@/api/inBackground";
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
import type { ApiUserDataType } from "@/sync/requests/UserDataAnswer";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { SyncSpot } from "@/sync/SyncSpot";
import { SyncUnit } from "@/sync/SyncUnit";
import { AuthFactory } from "../AuthFactory";
import { missingLessonsMessage } from "../missingLessonsMessage";
import { loadCurrentUser } from "../user/loadCurrentUser";

const DOWNLOAD_SHARE = 50;
const SYNC_SHARE = 50;

/** Without them, the learner's lists look as if nothing had ever been in them. */
const UNITS_OF_LISTS = [
  SyncUnit.VOCAB,
  SyncUnit.LIST_CONTENT,
  SyncUnit.LIST_FLASHCARDS,
  SyncUnit.PLAYLISTS,
  SyncUnit.USER_FLASHCARD,
];

const shareOf = (percentage: number, share: number) => Math.round((percentage * share) / 100);

/** Finishes each way in: the database comes, the learner becomes current, their data follows. */
export class LoginProgressController {
  /** Gets whole percentages. They may step back: parts of a synchronization run side by side. */
  constructor(private readonly onProgress: (percentage: number) => void) {}

  /** The result is what the learner reads when it broke off; it may then be run again. */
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

  /** After a failure, for a learner who goes back to the sign-in page: nobody is signed in halfway. */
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
   * All at once: on a slow network, the learner would wait for one after the other. What fails is logged
   * and left for the next synchronization; the learner hears of it where lists stay empty.
   */
  async runSynchronization(): Promise<void> {
    const options = {
      with: SyncSpot.LOGIN,
      progressCallback: this.createSyncProgressCallback(),
    };
    const sync = () =>
      SynchronizeManager.getInstance().sync(SyncSpot.FIRST_ENTRANCE_LOGIN, options);
    await orLog(sync, [LogTag.SYNC]);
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
    // Who has just chosen a new password is in already, as is who had no space to open the database before.
    if (!isSignInUnfinished() && (await loadCurrentUser())) return;
    // Who has only lost the database signed in long ago.
    const user =
      storage.getAny<ApiUserDataType>(STORAGE_KEYS.USER.TMP_DATA) ??
      (await ApiAccessUser.getUserData())?.userData;
    if (!user) throw new Error("The server tells nothing of the learner");
    await AuthFactory.getUserAuthorizator({
      useTemporaryAuthorizationMethodForAndroid: false,
    }).authorize(user);
  }
}
