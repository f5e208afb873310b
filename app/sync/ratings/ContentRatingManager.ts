/*
 * Rates items and keeps the ratings on the pages in step with the database. A rating goes to the
 * server first, and the server's answer, not the learner's input, is what gets saved. The store is
 * then refilled from the database, so pages show what is stored.
 */
import { DateManager } from "@/core/helpers/DateManager";
import { EntityType } from "@/core/shared/EntityType";
import { RatingStore, type RatingType } from "@/core/stores/RatingStore";
import { EntityInformer } from "@/database/entities/EntityInformer";
import { watchOpenRows } from "@/database/learnerAndPair";
import { RatingFetcher } from "@/database/ratings/RatingFetcher";
import { inTransaction } from "../inTransaction";
import { ApiAccessUserContent } from "../requests/ApiAccessUserContent";
import { RatingSaver, readRatings } from "./RatingSaver";

const RATED_TYPES = [
  EntityType.AUDIO,
  EntityType.VIDEO,
  EntityType.FLASHCARD,
  EntityType.PLAYLIST,
  EntityType.COURSE,
];

/** Sends the learner's ratings, and updates the ratings that pages show. */
export class ContentRatingManager {
  /**
   * A tag without a usable ID gives undefined, and the database isn't asked.
   */
  async getEntityRating(tag: string): Promise<RatingType | undefined> {
    const [kind, id] = EntityInformer.typeStringAndIdByTag(tag);
    return id === undefined ? undefined : new RatingFetcher().fetchRatingForEntity(kind, id);
  }

  async rate(tag: string, stars: number, comment = ""): Promise<void> {
    // This check and the one for the ID come before the request, so nothing is sent for a bad tag.
    // Both reject with a plain string.
    if (!this.checkIfTypeAccepted(EntityInformer.typeByTag(tag))) throw "Incorrect entity type.";
    const [kind, id] = EntityInformer.typeStringAndIdByTag(tag);
    if (id === undefined) throw "Incorrect entity ID.";
    const date = new DateManager().currentTimestamp();
    // Has to start before the request, as it can only notice changes from here on.
    const isLeft = watchOpenRows();
    const response = await ApiAccessUserContent.rateContent(id, kind, stars, comment, date);
    // If the learner or the language has changed since the request, don't save the response in the
    // wrong database. The server has the rating anyway.
    if (response && !isLeft())
      await inTransaction(({ inserter }) =>
        new RatingSaver(inserter).saveFromServer(readRatings(response)),
      );
    // Also runs if the answer wasn't saved. The store then gets the ratings of the database that
    // is current by now.
    await this.refreshRating();
  }

  loadRating(): Promise<RatingType[]> {
    return new RatingFetcher().fetchAllRatingData();
  }

  /**
   * Builds the whole map anew from the stored rows. The keys look like tags: type "content" and
   * entity 12 give "content-12".
   */
  async refreshRating(): Promise<void> {
    const rows = await this.loadRating();
    RatingStore.getState().setRating(
      Object.fromEntries(rows.map((row) => [`${row.type}-${row.entityId}`, row])),
    );
  }

  checkIfTypeAccepted(type: EntityType): boolean {
    return RATED_TYPES.includes(type);
  }
}
