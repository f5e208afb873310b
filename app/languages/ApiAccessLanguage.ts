import { ApiRequestFactory } from "@/api/ApiRequestFactory";
import { read } from "@/api/responseReaders";
import { accessRequest, parseResponse } from "@/sync/requests/accessRequest";

/** Reads the server's list of the learner's languages. */
const readLanguages = read.record({
  data: read.list(
    read.record(
      { code: read.text },
      {
        level: read.number,
        /** Whether the learner has removed the language. */
        deleted: read.flag,
        /** The higher the number, the more recently the language was used. */
        updated: read.plain,
      },
    ),
  ),
});

/** Requests about the learner's languages. They time out early, because the learner is waiting. */
export class ApiAccessLanguage {
  static addPrimaryLanguage(code: string, level: number) {
    return accessRequest("user-language/set-user-primary-language", {
      code,
      level,
    }).runWithTimeout();
  }

  static async getLanguagesList() {
    const request = new ApiRequestFactory().createTokenRequest(
      "user-language/get-user-languages-list",
      "GET",
    );
    const response = await parseResponse(request.runWithTimeout(), readLanguages);
    if (!response) throw new Error("The server gave no list of languages");
    return response.data;
  }

  static setPrimaryLanguage(code = "") {
    return accessRequest("check-language-settings", { primary_lang: code }).runWithTimeout();
  }
}
