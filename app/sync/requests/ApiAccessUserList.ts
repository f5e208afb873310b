/*
 * Creates unsent requests for assignments, flashcards and playlists. Dates go into the body
 * exactly as given, and `Answer` is a compile-time promise by the caller, not a check.
 */
import { accessRequest } from "./accessRequest";

export class ApiAccessUserList {
  static getAssignmentsRequest<Answer>(date = 0) {
    return accessRequest<Answer>("assignments", { date });
  }

  static updateUserFlashcardsRequest<Answer>(date: number, actions: readonly object[]) {
    return accessRequest<Answer>("user-flashcards", { date, actions });
  }

  /** Without a date the server answers with all playlists. */
  static updateUserPlaylistRequest<Answer>(playlists: object, items: object, date = 0) {
    return accessRequest<Answer>("user-playlist", { date, items, playlists });
  }
}
