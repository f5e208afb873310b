import { ApiRequestFactory } from "@/api/ApiRequestFactory";
import { accessRequest } from "@/sync/requests/accessRequest";

/** One of the learner's languages as the server keeps it. */
export interface ServerLanguage {
  code: string;
  level: number;
  /** The learner removed it. */
  deleted?: boolean;
  /** The greater, the later. */
  updated: number;
}

/** What the learner learns, on all their devices. They wait for each of these calls. */
export class ApiAccessLanguage {
  static addPrimaryLanguage(code: string, level: number) {
    return accessRequest("user-language/set-user-primary-language", { code, level }).runHurried();
  }

  static async getLanguagesList(): Promise<ServerLanguage[]> {
    const answer = await new ApiRequestFactory()
      .createTokenRequest<{ data: ServerLanguage[] }>(
        "user-language/get-user-languages-list",
        "GET",
      )
      .runHurried();
    if (!answer) throw new Error("The server gave no list of languages");
    return answer.data;
  }

  static setPrimaryLanguage(code = "") {
    return accessRequest("check-language-settings", { primary_lang: code }).runHurried();
  }
}
