import { createStore } from "zustand/vanilla";
import type { RatingType } from "../shared/RatingType";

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
