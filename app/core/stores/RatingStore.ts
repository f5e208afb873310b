import { createStore } from "zustand/vanilla";

export interface RatingType {
  id: number;
  /** Kind of the rated item: "content" for videos and audio. */
  type: string;
  entityId: number;
  average: number;
  count: number;
  comment: string | null;
  /** The learner's own rating in stars, or 0 if there is none. */
  rated: number;
}

/** The learner's own rating of an item. */
type Verdict = Pick<RatingType, "rated" | "comment">;

interface RatingState {
  /** Ratings by entity tag. Videos and audio both use "content", as in "content-12". */
  rating: Record<string, RatingType>;
  /** Ratings that couldn't be sent, by entity tag, so that the learner needn't enter them again. */
  unsent: Record<string, Verdict | undefined>;
  clear(): void;
  /** Keeps the ratings of other items. */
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
