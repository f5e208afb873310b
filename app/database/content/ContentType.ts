/** A video or an audio. Flags are 1 or 0, times are seconds. */
export interface ContentType {
  id: number;
  type: string;
  /** Length of the part that is played, to show and to reckon with. */
  durationHMS: string;
  duration: number | null;
  /** Whether the captions with their words are on the device. */
  downloaded: number | boolean | null;
  description?: string | null;
  /** 0 for a content that teaches no words. */
  featuredCount: number | null;
  title: string;
  entityType: "content";
  difficulty: number;
  youtubeId: string;
  lessonId: string | null;
  published: number;
  /** Where the played part begins. */
  startPosition: number | null;
}
