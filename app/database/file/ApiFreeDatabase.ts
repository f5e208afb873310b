import { ApiRequestFactory } from "@/api/ApiRequestFactory";
import { ApiUrlPoint } from "@/api/ApiUrlPoint";

interface DatabaseAddress {
  data?: { url: string };
}

export class ApiFreeDatabase {
  /**
   * Requests the address from which a language pair's database can be downloaded. `language` is
   * this pair, not the current one.
   */
  static getDatabaseURL(
    language: string,
    version: number,
    signal?: AbortSignal,
  ): Promise<DatabaseAddress | undefined> {
    const request = new ApiRequestFactory()
      .setUrlPoint(ApiUrlPoint.FREE)
      .setOptions({ isUseKeyProtection: true })
      .createRequest<DatabaseAddress>("get-database", "GET")
      .setGetParams({ language, version });
    signal?.addEventListener("abort", () => request.cancel());
    return request.run();
  }
}
