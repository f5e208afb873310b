import type { ApiParams } from "@/api/ApiParams";
import type { ApiRequest } from "@/api/ApiRequest";
import { ApiRequestFactory } from "@/api/ApiRequestFactory";
import type { Reader } from "@/api/answerReaders";

/** Creates a request for the signed-in learner. It isn't sent until you call `run`. */
export const accessRequest = <Answer>(action: string, body: ApiParams = {}): ApiRequest<Answer> =>
  new ApiRequestFactory().createTokenRequest<Answer>(action).setPostParams(body);

/** Waits for the response to a request and parses it. Sync units use `exchange` instead. */
export async function answerOf<Answer>(
  call: Promise<unknown>,
  readAnswer: Reader<Answer>,
): Promise<Answer | undefined> {
  const answer = await call;
  return answer ? readAnswer(answer) : undefined;
}
