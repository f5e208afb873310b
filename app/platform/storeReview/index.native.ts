import { isAvailableAsync, requestReview } from "expo-store-review";
import type { StoreReview } from "./types";

export const storeReview = {
  async ask() {
    if (await isAvailableAsync()) await requestReview();
  },
} satisfies StoreReview;
