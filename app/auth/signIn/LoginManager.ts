/*
 * Carries a password sign-in from the typed credentials to an authorized learner. `login` first
 * obtains the tokens, then deals with a sign-out that may still be running, and only after that
 * stores the tokens and hands the learner's data to the injected authorizer.
 */
import type { ApiTokenProvider } from "@/api/ApiTokenProvider";
import { ErrorManager } from "@/api/ErrorManager";
import { DefaultMessages } from "@/api/errors/DefaultMessages";
import { inBackground } from "@/api/inBackground";
import { DevTools } from "@/core/developer/DevTools";
import { LogTag } from "@/core/shared/LogTag";
import type { SettingsSaver } from "@/learning/SettingsSaver";
import { md5Hex } from "@/platform/hash";
import { AuthManager } from "../AuthManager";
import { hurrySignOut } from "../signOut/runningSignOut";
import { ApiAuth } from "./ApiAuth";
import type { ApiTokenResponseType } from "./ApiTokenResponseType";
import type { Authorizator } from "./UserAuthorizator";

export class LoginManager {
  constructor(
    private readonly apiTokenProvider: ApiTokenProvider,
    private readonly settingsSaver: SettingsSaver,
    private readonly userAuthorizator: Authorizator,
  ) {}

  /** Fails with the error of the step that failed. */
  async login(
    login: string,
    password: string,
    impersonateId?: string,
  ): Promise<ApiTokenResponseType> {
    // Nothing of the new sign-in is stored before this succeeds, so a refused password doesn't
    // replace the current tokens.
    const answer = await this.getTokens(login, md5Hex(password), impersonateId);
    // Its last steps would take the new learner's data away, too.
    await hurrySignOut();
    this.apiTokenProvider.setTokenData(answer);
    await this.userAuthorizator.authorize(answer.user_data);
    // Reached only after authorization has succeeded. Saving isn't awaited, so `login` can resolve
    // before the settings are stored.
    inBackground(this.settingsSaver.saveServerSettings(answer.serverSettings), [LogTag.AUTH]);
    AuthManager.getInstance().forgetPassword();
    DevTools.getCurrent()?.setTemporaryUser(login);
    return answer;
  }

  private async getTokens(login: string, passwordDigest: string, impersonateId?: string) {
    const code = (await ApiAuth.login(login, passwordDigest, impersonateId))?.code;
    // A missing or empty code skips the second request and leaves `answer` falsy, so it ends in
    // the same `no-tokens` error as an empty token answer.
    const answer = code && (await ApiAuth.getTokenWithCode(code));
    if (!answer) throw ErrorManager.createError(DefaultMessages.serverErrorMessage(), "no-tokens");
    return answer;
  }
}
