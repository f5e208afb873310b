import type { ApiParams } from "@/api/ApiParams";
import type { ApiRequest } from "@/api/ApiRequest";
import { ApiRequestFactory } from "@/api/ApiRequestFactory";

/** A call of the signed-in learner, not sent yet. */
export const accessRequest = <Answer>(action: string, body: ApiParams = {}): ApiRequest<Answer> =>
  new ApiRequestFactory().createTokenRequest<Answer>(action).setPostParams(body);
