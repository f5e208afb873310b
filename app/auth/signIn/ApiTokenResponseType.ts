import type { TokenAnswer } from "@/api/tokens/TokenAnswer";
import type { ApiServerSettingsType, ApiUserDataType } from "@/sync/requests/UserDataAnswer";

/** What a sign-in brings: the tokens, and with them the learner. */
export interface ApiTokenResponseType extends TokenAnswer {
  user_data: ApiUserDataType;
  serverSettings?: ApiServerSettingsType;
}
