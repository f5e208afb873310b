import { createStore } from "zustand/vanilla";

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

/** What the learner says of an item. */
type Verdict = Pick<RatingType, "rated" | "comment">;

interface RatingState {
  /** By entity tag, in which videos and audios are "content". */
  rating: Record<string, RatingType>;
  /** Verdicts that the server didn't take, by entity tag: the learner needn't write them again. */
  unsent: Record<string, Verdict | undefined>;
  clear(): void;
  /** Ratings of other entities stay. */
  setRating(rating: Record<string, RatingType>): void;
  setUnsent(tag: string, verdict?: Verdict): void;
}

export const RatingStore = createStore<RatingState>()((set) => ({
  rating: {},
  unsent: {},
  clear: () => set({ rating: {}, unsent: {} }),
  setRating: (rating) => set((state) => ({ rating: { ...state.rating, ...rating } })),
  setUnsent: (tag, verdict) => set(({ unsent }) => ({ unsent: { ...unsent, [tag]: verdict } })),
}));
