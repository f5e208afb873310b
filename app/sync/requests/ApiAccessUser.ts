/*
 * Reads and changes the learner's account. Apart from `getUserDataRequest`, the methods send their
 * request immediately. Those that change user data or settings also invalidate the responses of
 * the unit that syncs them.
 */
import type { ApiParams } from "@/api/ApiParams";
import { LONG_TIMEOUT } from "@/api/ApiRequest";
import { SyncUnit } from "../SyncUnit";
import { invalidateResponses } from "../units/responseOrder";
import { accessRequest } from "./accessRequest";
import type { UserDataResponse } from "./UserDataResponse";

/**
 * Passed to `finally`, so it also runs after a failure: a request that timed out may still have
 * changed the data on the server. The caller still gets the original result or error.
 */
const invalidateUserData = () => invalidateResponses(SyncUnit.USER_DATA_AND_SETTINGS);

export class ApiAccessUser {
  static getUserDataRequest() {
    return accessRequest<UserDataResponse>("get-user-data");
  }

  static getUserData() {
    return ApiAccessUser.getUserDataRequest().run();
  }

  /** Only changes the given settings. */
  static setUserSettings(settings: ApiParams) {
    return accessRequest<UserDataResponse>("set-user-settings", settings)
      .runWithTimeout(LONG_TIMEOUT)
      .finally(invalidateUserData);
  }

  static changeUserParam(param: string, value: ApiParams[string]) {
    return accessRequest("change-user-data", { param, value })
      .runWithTimeout()
      .finally(invalidateUserData);
  }

  static changePassword(
    current_password: string,
    new_password: string,
    confirm_password: string,
    current_refresh_token: string,
  ) {
    // The parameter names become the field names in the body, so renaming a parameter changes what
    // the server receives.
    const body = { current_password, new_password, confirm_password, current_refresh_token };
    return accessRequest("user-settings/change-password", body).runWithTimeout(LONG_TIMEOUT);
  }

  static deleteAccount() {
    return accessRequest("user-delete-account").runWithTimeout(LONG_TIMEOUT);
  }

  static setAdvertisementsParams(params: ApiParams) {
    return accessRequest("set-advertisement-params", params).run();
  }
}
