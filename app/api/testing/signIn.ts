/*
 * Signs in a test user in two steps: `signInRequest` asks for a code with the login and password,
 * then `signIn` exchanges the code for tokens and stores them together with the user's ID.
 */
import { md5Hex } from "@/platform/hash";
import { SAMPLE_PASSWORD } from "../../../standin/control/sampleAccounts";
import type { TokenResponse } from "../tokens/ApiTokenRefresher";
import type { ApiLayer } from "./startApiLayer";

/**
 * Returns the request without running it, so that tests can also expect it to fail. The password
 * is sent as its MD5 hash.
 */
export const signInRequest = (api: ApiLayer, login: string, password: string) =>
  new api.ApiRequestFactory()
    .setUrlPoint(api.ApiUrlPoint.AUTH)
    .setOptions({ isUseKeyProtection: true })
    .createRequest<{ code: string }>()
    .setGetParams({ response_type: "code", client_id: api.OAuthClient.id, state: "auth" })
    .setPostParams({ login, password: md5Hex(password) });

/** Signs in one of the local server's sample learners. */
export async function signIn(api: ApiLayer, { id, email }: { id: number; email: string }) {
  const response = await signInRequest(api, email, SAMPLE_PASSWORD).run();
  const tokens = await new api.ApiRequestFactory()
    .setUrlPoint(api.ApiUrlPoint.TOKEN)
    .createRequest<TokenResponse>()
    .setPostParams({
      grant_type: "authorization_code",
      code: response?.code,
      client_id: api.OAuthClient.id,
      client_secret: api.OAuthClient.getSecret(),
    })
    .run();
  // `run` may return nothing, which must not reach the token provider.
  if (!tokens) throw new Error("The server returned no tokens");
  api.ApiTokenProvider.getInstance().setTokenData(tokens);
  api.StorageFactory.getDefault().setNumber(api.STORAGE_KEYS.USER.ID, id);
}
