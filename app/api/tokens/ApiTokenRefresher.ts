import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { LOADER_TIMEOUT } from "@/platform/http/IdleTimeout";
import { ApiRequest } from "../ApiRequest";
import { ApiUrlPoint } from "../ApiUrlPoint";
import { DefaultApiUrlBuilder } from "../DefaultApiUrlBuilder";
import { ApiFetcher } from "../requests/ApiFetcher";
import { ApiErrorOperator } from "../signature/ApiErrorOperator";
import { OAuthClient } from "./OAuthClient";

/** The server's response to a sign-in or a refresh. Durations are in seconds. */
export interface TokenResponse {
  access_token: string;
  refresh_token: string;
  expires_in: number;
  refresh_expires_in: number;
}

/** Some servers only return a new access token. */
export type RefreshAnswer = Pick<TokenResponse, "access_token" | "expires_in"> &
  Partial<TokenResponse>;

const TAGS = [LogTag.AUTH, LogTag.API];

export class ApiTokenRefresher {
  async refresh(refreshToken: string): Promise<RefreshAnswer | undefined> {
    const logger = LogFactory.getOuter();
    logger.log("Starting refresh token", TAGS);
    const urlBuilder = new DefaultApiUrlBuilder().setPoint(ApiUrlPoint.REFRESH);
    const response = await new ApiRequest<RefreshAnswer>(
      new ApiFetcher().setLogger(logger),
      urlBuilder,
    )
      .setErrorOperator(new ApiErrorOperator())
      .setPostParams({
        grant_type: "refresh_token",
        client_id: OAuthClient.id,
        client_secret: OAuthClient.getSecret(),
        refresh_token: refreshToken,
      })
      // Fail early, because all other requests wait for the refresh. The timeout also cancels the
      // request: if the next refresh began while this one was still running, the server might think
      // that the token had been stolen.
      .setLongestSilence(LOADER_TIMEOUT)
      .run();
    logger.log("Completed token refreshing", TAGS);
    return response;
  }
}
