/*
 * Reads the ratings from the database and replaces the store's ratings with them.
 */
import type { RatingType } from "@/core/shared/RatingType";
import { RatingStore } from "@/core/stores/RatingStore";
import { RatingFetcher } from "@/database/ratings/RatingFetcher";

export class ContentRatingManager {
  loadRating(): Promise<RatingType[]> {
    return new RatingFetcher().fetchAllRatingData();
  }

  async refreshRating(): Promise<void> {
    const rows = await this.loadRating();
    // A row with entityId 12 gets its type plus "-12" as key. If two rows share a key, the later
    // one wins.
    const entries = rows.map((row) => [`${row.type}-${row.entityId}`, row]);
    RatingStore.getState().setRating(Object.fromEntries(entries));
  }
}
