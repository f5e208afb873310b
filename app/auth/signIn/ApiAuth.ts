import { ApiRequestFactory } from "@/api/ApiRequestFactory";
import { ApiUrlPoint } from "@/api/ApiUrlPoint";
import { OAuthClient } from "@/api/tokens/OAuthClient";
import type { ApiTokenResponseType } from "./ApiTokenResponseType";

/** The two calls of a sign-in: the password earns a code, and the code the tokens. */
export class ApiAuth {
  /** The password goes as its digest. Developers may sign in as somebody else. */
  static login(login: string, passwordDigest: string, impersonateId?: string) {
    return new ApiRequestFactory()
      .setUrlPoint(ApiUrlPoint.AUTH)
      .setOptions({ isUseKeyProtection: true })
      .createRequest<{ code: string }>()
      .setGetParams({ response_type: "code", client_id: OAuthClient.id, state: "auth" })
      .setPostParams({
        login,
        password: passwordDigest,
        redirect_uri: OAuthClient.getRedirectUri(),
        impersonate_id: impersonateId || undefined,
      })
      .post();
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
      .post();
  }
}
