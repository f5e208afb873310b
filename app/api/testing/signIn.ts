import { md5Hex } from "@/platform/hash";
import { SAMPLE_PASSWORD } from "../../../standin/control/sampleAccounts";
import type { TokenAnswer } from "../tokens/ApiTokenRefresher";
import type { Device } from "./startDevice";

export const signInRequest = (device: Device, login: string, password: string) =>
  new device.ApiRequestFactory()
    .setUrlPoint(device.ApiUrlPoint.AUTH)
    .setOptions({ isUseKeyProtection: true })
    .createRequest<{ code: string }>()
    .setGetParams({ response_type: "code", client_id: device.OAuthClient.id, state: "auth" })
    .setPostParams({ login, password: md5Hex(password) });

/** Signs in one of the local server's sample learners. */
export async function signIn(device: Device, { id, email }: { id: number; email: string }) {
  const answer = await signInRequest(device, email, SAMPLE_PASSWORD).run();
  const tokens = await new device.ApiRequestFactory()
    .setUrlPoint(device.ApiUrlPoint.TOKEN)
    .createRequest<TokenAnswer>()
    .setPostParams({
      grant_type: "authorization_code",
      code: answer?.code,
      client_id: device.OAuthClient.id,
      client_secret: device.OAuthClient.getSecret(),
    })
    .run();
  if (!tokens) throw new Error("The server returned no tokens");
  device.ApiTokenProvider.getInstance().setTokenData(tokens);
  device.StorageFactory.getDefault().setNumber(device.STORAGE_KEYS.USER.ID, id);
}
