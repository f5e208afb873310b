import { ApiRequestFactory } from "@/api/ApiRequestFactory";
import { ApiUrlPoint } from "@/api/ApiUrlPoint";

interface DatabaseAddress {
  data?: { url: string };
}

export class ApiFreeDatabase {
  /**
   * `language` is the pair to download. The request itself goes to the address of the current pair.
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
