import type { StoreReview } from "./types";

/** A browser has no store. */
export const storeReview = {
  ask: async () => {},
} satisfies StoreReview;
