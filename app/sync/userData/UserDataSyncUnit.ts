/*
 * Exchanges the learner's account data with the server in a fixed order: unsent settings go out
 * first, then the user data is requested, checked and saved. Saving passes through
 * takeOverUserData, which updates the learner's row, the current user and the settings. The
 * language listener is registered to run after that.
 */
import { attempt } from "@/core/logging/attempt";
import { User } from "@/core/session/User";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import type { SyncDatesManger } from "../dates/SyncDatesManger";
import type { UserDataSyncChangeLanguageListener } from "../listeners/UserDataSyncChangeLanguageListener";
import { ApiAccessUser } from "../requests/ApiAccessUser";
import type { UserDataResponse } from "../requests/UserDataResponse";
import { SyncUnit } from "../SyncUnit";
import type { SyncServices } from "../services";
import { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";
import { sendSettings } from "./sendSettings";
import { takeOverUserData } from "./takeOverUserData";
import type { UserSaver } from "./UserSaver";

/** Doesn't convert anything: numbers may still be strings. */
const readUserData = (response: unknown) => response as UserDataResponse;

/** Syncs the learner's account and settings, which may have changed on another device. */
export class UserDataSyncUnit extends AbstractParentSyncUnit {
  protected override syncUnit = SyncUnit.USER_DATA_AND_SETTINGS;

  constructor(
    dates: SyncDatesManger,
    private readonly userSaver: UserSaver,
    private readonly settingsSaver: ReturnType<SyncServices["settingsSaver"]>,
    private readonly listener: UserDataSyncChangeLanguageListener,
  ) {
    super(dates);
  }

  protected override async proceed(): Promise<void> {
    // Sent before the request below, so that its answer can already reflect these settings.
    await attempt("Sending the settings", () => sendSettings());
    const request = ApiAccessUser.getUserDataRequest();
    await this.exchange(request, readUserData, (response) => this.save(response));
  }

  private async save(response: UserDataResponse): Promise<void> {
    const { userData } = response;
    // The conversion matters, as the ID may be a string: "17" === 17 is false. Throwing here keeps
    // another account's data from being saved.
    if (Number(userData.user_id) !== User.getCurrent().id) throw new Error("Wrong user ID");
    // During a change of language, the server may already return the level for the new language.
    // Ignore it.
    const isOfThisLanguage = userData.primary_lang === LanguageFactory.getCurrent().code;
    // If the current level is 2 and the answer has level 5 for another language, 2 is kept.
    const user = isOfThisLanguage
      ? userData
      : { ...userData, language_level: User.getCurrent().level };
    await takeOverUserData({ ...response, userData: user }, this.userSaver, (told) =>
      this.settingsSaver.saveUserServerSettings(told),
    );
    // Passes on the server's data with its own level, not the adjusted copy that was saved.
    this.afterSaving(() => this.listener.runWithData(userData));
  }
}
