/*
 * Builds its request on the `FREE` URL point instead of through `accessRequest`, which would
 * create a token request.
 */
import { ApiRequestFactory } from "@/api/ApiRequestFactory";
import { ApiUrlPoint } from "@/api/ApiUrlPoint";

/** Needs no sign-in. */
export class ApiFreeCoreData {
  static getLinguisticRequest<Answer>(date = 0) {
    return new ApiRequestFactory()
      .setUrlPoint(ApiUrlPoint.FREE)
      .createRequest<Answer>("get-linguistic-data")
      .setPostParams({ date });
  }
}
