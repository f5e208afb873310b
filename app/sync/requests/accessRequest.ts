import type { ApiParams } from "@/api/ApiParams";
import type { ApiRequest } from "@/api/ApiRequest";
import { ApiRequestFactory } from "@/api/ApiRequestFactory";
import type { Reader } from "@/api/responseReaders";

/** Creates a request for the signed-in learner. It isn't sent until you call `run`. */
export const accessRequest = <Response>(
  action: string,
  body: ApiParams = {},
): ApiRequest<Response> =>
  new ApiRequestFactory().createTokenRequest<Response>(action).setPostParams(body);

/** Waits for the response to a request and parses it. Sync units use `exchange` instead. */
export async function parseResponse<Response>(
  call: Promise<unknown>,
  readResponse: Reader<Response>,
): Promise<Response | undefined> {
  const response = await call;
  return response ? readResponse(response) : undefined;
}
