import { attempt } from "@/core/logging/attempt";
import { ContentRatingManager } from "@/sync/ratings/ContentRatingManager";
import type { Initializator } from "./Initializer";

export class RatingInitializator implements Initializator {
  async init(): Promise<void> {
    void attempt("Loading the ratings", () => new ContentRatingManager().refreshRating());
  }
}
