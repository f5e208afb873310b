export interface CourseType {
  id: number;
  title: string;
  description?: string | null;
  entityType: "course";
  difficulty: number;
  itemsCount: number;
}

/** A video, audio or flashcard set that is part of a course. */
export interface CourseItemType {
  id: number;
  title: string;
  /** "video", "audio" or "flashcard". */
  type: string;
  difficulty: number;
  downloaded: number;
  startPosition: number | null;
  durationHMS: string | null;
  duration: number | null;
  youtubeId: string | null;
  isOfficial: number | null;
  courseId: number;
  weight: number;
  date: number;
  entityType: "content" | "flashcard";
}
