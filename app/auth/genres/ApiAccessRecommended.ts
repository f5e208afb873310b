/*
 * Posts requests for recommended contents and favourite genres, and leaves handling the responses
 * and errors to the caller.
 */
import { accessRequest } from "@/sync/requests/accessRequest";

export class ApiAccessRecommended {
  /** Ids of contents. */
  static getRecommendedContent(limit: number) {
    return accessRequest<{ data: number[] }>("get-recommended-content", { limit }).post();
  }

  static setFavoriteGenres(genres: readonly string[]) {
    return accessRequest("set-favorite-genres", { genres }).post();
  }
}
