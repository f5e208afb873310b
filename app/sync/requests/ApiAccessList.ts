import { accessRequest } from "./accessRequest";

/** The learner's changes go out with the date of the last exchange and of the last look at the catalogue. */
const listRequest =
  (action: string) =>
  <Answer>(actions: readonly object[], date = 0, browseDate = 0) =>
    accessRequest<Answer>(action, { actions, date, "browse-date": browseDate });

export class ApiAccessList {
  static getContentRequest = listRequest("content-lists");
  static getCoursesRequest = listRequest("course-list");
  static getFlashcardsRequest = listRequest("flashcard-list");
}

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
