/*
 * Downloads ratings and stores them through `RatingSaver`. Pages read ratings from a store and not
 * from the database, so the unit also has that store refilled, except while a sign-in is
 * unfinished.
 */
import { inBackground } from "@/api/inBackground";
import { isSignInUnfinished } from "@/core/session/isSignInUnfinished";
import { LogTag } from "@/core/shared/LogTag";
import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { ApiAccessUserContent } from "../requests/ApiAccessUserContent";
import { SyncUnit } from "../SyncUnit";
import { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";
import { ContentRatingManager } from "./ContentRatingManager";
import { type RatingSaver, readRatings } from "./RatingSaver";

export class RatingSyncUnit extends AbstractParentSyncUnit {
  protected override syncUnit = SyncUnit.RATING;

  constructor(
    dates: SyncDatesManger,
    private readonly saver: RatingSaver,
  ) {
    super(dates);
  }

  protected override async proceed(): Promise<void> {
    // Passes the time of the last sync to the request.
    const request = ApiAccessUserContent.getRatingRequest(this.lastSyncedTimestamp);
    // The refresh reads the ratings back from the database, so it is handed to `afterSaving` and
    // not started here. It then runs in the background, and the sync doesn't wait for it.
    await this.exchange(request, readRatings, async (response) => {
      await this.saver.saveFromServer(response);
      // Not needed during a sign-in: the app loads all ratings afterwards.
      if (!isSignInUnfinished())
        this.afterSaving(() =>
          inBackground(new ContentRatingManager().refreshRating(), [LogTag.SYNC]),
        );
    });
  }
}
