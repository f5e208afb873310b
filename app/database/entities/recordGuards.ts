/*
 * Recognizes content, sets, courses, playlists and topics by the names of their fields. The guards
 * are built on `hasFields` and ignore additional fields, so they can overlap: a record with
 * `isOfficial` and `itemsCount` next to ID, title and difficulty passes as both a flashcard set
 * and a course.
 */
import type { ContentType } from "../content/ContentType";
import type { CourseItemType, CourseType } from "../courses/CourseType";
import type { FlashcardType } from "../flashcards/FlashcardType";
import type { SimpleNamedObjectType } from "../genres/genreQueries";
import type { PlaylistType } from "../playlists/PlaylistType";

export type DatabaseRecord = object;

/** Whether the record has all of these fields, even if their values are null. */
export const hasFields = (record: DatabaseRecord, ...fields: string[]): boolean =>
  fields.every((field) => field in record);

export const isSimpleNamedObjectType = (record: DatabaseRecord): record is SimpleNamedObjectType =>
  hasFields(record, "id", "name");

/**
 * A named object counts as a topic if its type says so or if it has a `popularity` field, even one
 * that is null.
 */
export const isTopicType = (record: DatabaseRecord): record is SimpleNamedObjectType =>
  isSimpleNamedObjectType(record) &&
  (("type" in record && record.type === "topic") || "popularity" in record);

export const isContentType = (record: DatabaseRecord): record is ContentType =>
  hasFields(record, "id", "title", "difficulty", "durationHMS");

export const isFlashcardType = (record: DatabaseRecord): record is FlashcardType =>
  hasFields(record, "id", "title", "difficulty", "isOfficial");

export const isCourseType = (record: DatabaseRecord): record is CourseType =>
  hasFields(record, "id", "title", "difficulty", "itemsCount");

/**
 * Playlists are told apart by their UUID, as no difficulty is required.
 */
export const isPlaylistType = (record: DatabaseRecord): record is PlaylistType =>
  hasFields(record, "id", "title", "uuid");

export const isCourseItemType = (record: DatabaseRecord): record is CourseItemType =>
  hasFields(record, "id", "title", "courseId");
