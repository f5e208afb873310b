export interface RatingType {
  id: number;
  /** Kind of the rated item; "content" for videos and audios. */
  type: string;
  entityId: number;
  average: number;
  count: number;
  comment: string | null;
  /** The learner's own stars; 0 without any. */
  rated: number;
}
