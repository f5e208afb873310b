import { ContentRatingManager } from "@/sync/ratings/ContentRatingManager";
import { attempt } from "../attempt";
import type { Initializator } from "./Initializer";

export class RatingInitializator implements Initializator {
  async init(): Promise<void> {
    void attempt("Loading the ratings", () => new ContentRatingManager().refreshRating());
  }
}
