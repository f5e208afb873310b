import type { ApiTokenProvider } from "@/api/ApiTokenProvider";
import { ErrorManager } from "@/api/ErrorManager";
import { DefaultMessages } from "@/api/errors/DefaultMessages";
import { inBackground } from "@/api/inBackground";
import { DevTools } from "@/core/developer/DevTools";
import { GUEST_ID } from "@/core/session/User";
import { LogTag } from "@/core/shared/LogTag";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { DailyGoalProgressCalculator } from "@/learning/dailyGoal/DailyGoalProgressCalculator";
import type { SettingsSaver } from "@/learning/SettingsSaver";
import { md5Hex } from "@/platform/hash";
import { forgetSettings, unsentSettings } from "@/preferences/unsentSettings";
import type { ApiUserDataType } from "@/sync/requests/UserDataResponse";
import { AuthManager } from "../AuthManager";
import { hurrySignOut } from "../logout/runningSignOut";
import { ApiAuth, type ApiTokenResponseType } from "./ApiAuth";
import type { Authorizator } from "./UserAuthorizator";

export class LoginManager {
  constructor(
    private readonly apiTokenProvider: ApiTokenProvider,
    private readonly settingsSaver: SettingsSaver,
    private readonly userAuthorizator: Authorizator,
  ) {}

  async login(
    login: string,
    password: string,
    impersonateId?: string,
  ): Promise<ApiTokenResponseType> {
    const response = await ApiAuth.login(login, md5Hex(password), impersonateId);
    const isNewAccount = AuthManager.getInstance().isNewAccount(login);
    const tokens = await this.loginWithCode(response?.code, isNewAccount);
    DevTools.getCurrent()?.setTemporaryUser(login);
    return tokens;
  }

  /** Signs in with a code that the server has returned for a password or an Apple ID. */
  async loginWithCode(
    code: string | undefined,
    isNewAccount: boolean,
  ): Promise<ApiTokenResponseType> {
    const response = code && (await ApiAuth.getTokenWithCode(code));
    if (!response)
      throw ErrorManager.createError(DefaultMessages.serverErrorMessage(), "no-tokens");
    // Wait for a running sign-out: its last steps would delete the new learner's data, too.
    await hurrySignOut();
    // Delete settings that were stored while nobody was signed in: they may be somebody else's.
    forgetSettings(unsentSettings(GUEST_ID), GUEST_ID);
    // Reset today's points, which an interrupted sign-out may have left behind.
    DailyGoalProgressCalculator.getInstance().reset();
    this.apiTokenProvider.setTokenData(response);
    await this.authorize(response.user_data, isNewAccount);
    inBackground(this.settingsSaver.saveServerSettings(response.serverSettings), [LogTag.AUTH]);
    AuthManager.getInstance().forgetPassword();
    return response;
  }

  /**
   * Passes the learner's data to `userAuthorizator`. A new account uses the language chosen in the
   * sign-up, even if the server doesn't know it yet.
   */
  private authorize(user: ApiUserDataType, isNewAccount: boolean): Promise<void> {
    const chosen = isNewAccount ? AuthManager.getInstance().getSignupData().language : undefined;
    const unsent = chosen === user.primary_lang ? undefined : chosen;
    // `sendUnsentLanguage` sends this language later. `undefined` clears what an unfinished sign-up
    // may have stored.
    StorageFactory.getDefault().setString(STORAGE_KEYS.LANGUAGE.UNSENT_CODE, unsent);
    return this.userAuthorizator.authorize(unsent ? { ...user, primary_lang: unsent } : user);
  }
}
