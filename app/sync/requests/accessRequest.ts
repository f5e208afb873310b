import type { ApiParams } from "@/api/ApiParams";
import type { ApiRequest } from "@/api/ApiRequest";
import { ApiRequestFactory } from "@/api/ApiRequestFactory";
import type { Reader } from "@/api/answerReaders";

/** A call of the signed-in learner, not sent yet. */
export const accessRequest = <Answer>(action: string, body: ApiParams = {}): ApiRequest<Answer> =>
  new ApiRequestFactory().createTokenRequest<Answer>(action).setPostParams(body);

/** For what a learner waits for. Exchanges read their answers themselves. */
export async function answerOf<Answer>(
  call: Promise<unknown>,
  readAnswer: Reader<Answer>,
): Promise<Answer | undefined> {
  const answer = await call;
  return answer ? readAnswer(answer) : undefined;
}
