import { changedSince } from "@/api/serverClock";
import { accessRequest } from "./accessRequest";

/**
 * Returns a function that creates a request. `actions` are the learner's changes. The server
 * returns what has changed in the learner's lists since `date`, and in the catalog since
 * `browseDate`.
 */
const listRequest =
  (action: string) =>
  (actions: readonly object[], date = 0, browseDate = 0) =>
    accessRequest(action, {
      actions,
      date: changedSince(date),
      "browse-date": changedSince(browseDate),
    });

export class ApiAccessList {
  static getContentRequest = listRequest("content-lists");
  static getCoursesRequest = listRequest("course-list");
  static getFlashcardsRequest = listRequest("flashcard-list");
}

export class ApiAccessUserList {
  static getAssignmentsRequest(date = 0) {
    return accessRequest("assignments", { date: changedSince(date) });
  }

  static updateUserFlashcardsRequest(date: number, actions: readonly object[]) {
    return accessRequest("user-flashcards", { date: changedSince(date), actions });
  }

  /** Without a date, the server returns all playlists. */
  static updateUserPlaylistRequest(playlists: object, items: object, date = 0) {
    return accessRequest("user-playlist", { date: changedSince(date), items, playlists });
  }
}
