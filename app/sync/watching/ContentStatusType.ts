/** What the learner has watched of a content. Flags are 1 or 0. */
export interface ContentStatusType {
  id: number;
  is_watched: number;
  is_lesson_watched: number | null;
  watch_count: number;
  watch_status: number | null;
  previous_strength: number | null;
}
