import type { ApiParams } from "@/api/ApiParams";
import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import { DatabaseToolsFactory } from "@/database/DatabaseToolsFactory";
import { SettingsSaver } from "@/learning/SettingsSaver";
import { forgetSettings } from "@/preferences/unsentSettings";
import { ApiAccessUser } from "@/sync/requests/ApiAccessUser";
import type { UserDataResponse } from "@/sync/requests/UserDataResponse";
import { takeOverUserData } from "@/sync/userData/takeOverUserData";
import { UserSaver } from "@/sync/userData/UserSaver";

/** Sends settings to the server, and saves the user data that it returns. */
export class SyncUserDataManager {
  constructor(private readonly settings: ApiParams = {}) {}

  /**
   * Without settings, it only loads the user data. Resolves before the returned settings are
   * applied.
   */
  async sync(): Promise<UserDataResponse | undefined> {
    const response = Object.keys(this.settings).length
      ? await ApiAccessUser.setUserSettings(this.settings)
      : await ApiAccessUser.getUserData();
    forgetSettings(this.settings);
    if (!response) return;
    const { inserter } = await DatabaseToolsFactory.getAllTools();
    await takeOverUserData(response, new UserSaver(inserter), (told) => {
      if (told.serverSettings)
        inBackground(new SettingsSaver().saveUserServerSettings(told), [LogTag.SETTINGS]);
    });
    return response;
  }
}
