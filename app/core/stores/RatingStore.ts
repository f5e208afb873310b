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

interface RatingState {
  /** By entity tag, in which videos and audios are "content". */
  rating: Record<string, RatingType>;
  clear(): void;
  /** Ratings of other entities stay. */
  setRating(rating: Record<string, RatingType>): void;
}

export const RatingStore = createStore<RatingState>()((set) => ({
  rating: {},
  clear: () => set({ rating: {} }),
  setRating: (rating) => set((state) => ({ rating: { ...state.rating, ...rating } })),
}));
