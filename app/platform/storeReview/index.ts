import type { StoreReview } from "./types";

/** Browsers have no app store. */
export const storeReview = {
  ask: async () => {},
} satisfies StoreReview;
