/*
 * Loads one content, flashcard, course or playlist record by its id. Each method builds the list
 * query of its kind with a single id, turns it into SQL text and reads one row, with undefined in
 * the result type for an id that isn't found.
 */
import { CurrentDatabase } from "../CurrentDatabase";
import type { ContentType } from "../content/ContentType";
import { SQLContent } from "../content/contentQueries";
import type { CourseType } from "../courses/CourseType";
import { SQLCourse } from "../courses/courseQueries";
import type { FlashcardType } from "../flashcards/FlashcardType";
import { SQLFlashcard } from "../flashcards/flashcardQueries";
import type { PlaylistType } from "../playlists/PlaylistType";
import { SQLPlaylist } from "../playlists/playlistQueries";

/**
 * The methods share this object, so a query class that changed it would affect the others.
 */
const ONE = { limit: 1 };

export class EntityFetcher {
  getContent(id: number): Promise<ContentType | undefined> {
    // Serves videos and audio alike; the row's own type tells them apart.
    return CurrentDatabase.getRow(new SQLContent(ONE, { ids: [id] }).toSqlString());
  }

  getFlashcard(id: number): Promise<FlashcardType | undefined> {
    return CurrentDatabase.getRow(new SQLFlashcard(ONE, { ids: [id] }).toSqlString());
  }

  getCourse(id: number): Promise<CourseType | undefined> {
    return CurrentDatabase.getRow(new SQLCourse(ONE, { ids: [id] }).toSqlString());
  }

  getPlaylist(id: number): Promise<PlaylistType | undefined> {
    return CurrentDatabase.getRow(new SQLPlaylist(ONE, { ids: [id] }).toSqlString());
  }
}
