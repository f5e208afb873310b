import type { ApiParams } from "@/api/ApiParams";
import type { ApiRequest } from "@/api/ApiRequest";
import { ApiRequestFactory } from "@/api/ApiRequestFactory";
import type { Reader } from "@/api/answerReaders";

/** Creates a request for the signed-in learner. It isn't sent until you call `run`. */
export const accessRequest = <Answer>(action: string, body: ApiParams = {}): ApiRequest<Answer> =>
  new ApiRequestFactory().createTokenRequest<Answer>(action).setPostParams(body);

/**
 * Parses the response to a single request. Sync units use `exchange` instead, which does this
 * itself.
 */
export async function answerOf<Answer>(
  call: Promise<unknown>,
  readAnswer: Reader<Answer>,
): Promise<Answer | undefined> {
  const answer = await call;
  return answer ? readAnswer(answer) : undefined;
}
