import type { ApiParams } from "@/api/ApiParams";
import { LONG_TIMEOUT } from "@/api/ApiRequest";
import { ApiRequestFactory } from "@/api/ApiRequestFactory";
import { ApiUrlPoint } from "@/api/ApiUrlPoint";
import type { TokenResponse } from "@/api/tokens/ApiTokenRefresher";
import { OAuthClient } from "@/api/tokens/OAuthClient";
import type { ApiServerSettingsType, ApiUserDataType } from "@/sync/requests/UserDataResponse";

/** The response to a sign-in: the tokens and the learner's data. */
export interface ApiTokenResponseType extends TokenResponse {
  user_data: ApiUserDataType;
  serverSettings?: ApiServerSettingsType;
}

const ASKING_FOR_CODE = { response_type: "code", client_id: OAuthClient.id, state: "auth" };

/**
 * Requests for signing in and up. Signing in takes two requests: the first returns a code, and
 * `getTokenWithCode` exchanges the code for tokens.
 */
export class ApiAuth {
  /** Only sends a hash of the password. `impersonateId` lets developers sign in as another user. */
  static login(login: string, passwordDigest: string, impersonateId?: string) {
    return new ApiRequestFactory()
      .setUrlPoint(ApiUrlPoint.AUTH)
      .setOptions({ isUseKeyProtection: true })
      .createRequest<{ code: string }>()
      .setGetParams(ASKING_FOR_CODE)
      .setPostParams({
        login,
        password: passwordDigest,
        redirect_uri: OAuthClient.getRedirectUri(),
        impersonate_id: impersonateId || undefined,
      })
      .runWithTimeout(LONG_TIMEOUT);
  }

  /** Creates an account if the server doesn't know the Apple ID yet. */
  static appleAuth(email: string | undefined, identityToken: string, nonce: string) {
    return new ApiRequestFactory()
      .setUrlPoint(ApiUrlPoint.APPLE_AUTH)
      .createRequest<{ data: { code: string; is_new_apple_user?: boolean } }>()
      .setGetParams(ASKING_FOR_CODE)
      .setDataParams({ email, identity_token: identityToken, nonce, subscribe: true })
      .runWithTimeout(LONG_TIMEOUT);
  }

  static getTokenWithCode(code: string) {
    return new ApiRequestFactory()
      .setUrlPoint(ApiUrlPoint.TOKEN)
      .createRequest<ApiTokenResponseType>()
      .setPostParams({
        grant_type: "authorization_code",
        code,
        client_id: OAuthClient.id,
        client_secret: OAuthClient.getSecret(),
        redirect_uri: OAuthClient.getRedirectUri(),
      })
      .runWithTimeout(LONG_TIMEOUT);
  }

  /** Creates an account. Unlike `login`, sends the password instead of a hash. */
  static signup(account: ApiParams) {
    return new ApiRequestFactory()
      .setUrlPoint(ApiUrlPoint.SIGNUP)
      .createRequest<{ data?: { success: boolean } }>()
      .setPostParams(account)
      .runWithTimeout(LONG_TIMEOUT);
  }
}
