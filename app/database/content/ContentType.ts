/** A video or audio. Flags are 1 or 0, times are in seconds. */
export interface ContentType {
  id: number;
  type: string;
  /**
   * The length of the part that is played, as a text such as "1:30"; `duration` is the same in
   * seconds.
   */
  durationHMS: string;
  duration: number | null;
  /** Whether the captions and their words are on the device. */
  downloaded: number | boolean | null;
  description?: string | null;
  /** The number of words that the item teaches; can be 0. */
  featuredCount: number | null;
  title: string;
  entityType: "content";
  difficulty: number;
  youtubeId: string;
  lessonId: string | null;
  published: number;
  /** Where the part that is played begins. */
  startPosition: number | null;
}
