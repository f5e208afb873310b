/*
 * Fetches the name of a recommendation scenario from the app's server, then downloads
 * recommendations for it with the database and token from `KeysStorage`. A failure in either step
 * ends up in `onError`, so `proceed` itself doesn't reject because of them.
 */
import { KeysStorage } from "@/core/config/KeysStorage";
import type { Language } from "@/i18n/Language";
import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { EventSenderFactory } from "../events/EventSenderFactory";
import { ApiAccessInfo } from "../requests/ApiAccessCoreData";
import { SyncUnit } from "../SyncUnit";
import { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";
import { DEFAULT_RECOMBEE_SCENARIO, RecombeeDownloader } from "./RecombeeDownloader";

/** Asks the app's server for a scenario, and the recommendation service for recommendations. */
export class RecombeeSyncUnit extends AbstractParentSyncUnit {
  protected override syncUnit = SyncUnit.RECOMBEE;

  constructor(
    dates: SyncDatesManger,
    private readonly userId: number,
    private readonly language: Language,
  ) {
    super(dates);
  }

  protected override async proceed(): Promise<void> {
    try {
      const response = await ApiAccessInfo.getRecombeeScenarios();
      // The unit can be cancelled while the first request is pending. Without this check, the
      // download would still start.
      if (this.isCancelled) return this.onEmptyResponse();
      // `||` also replaces an empty string, so `{ data: { explore: "" } }` leads to the default
      // scenario, as does a missing response.
      const scenario = response?.data?.explore || DEFAULT_RECOMBEE_SCENARIO;
      const [database, token] = KeysStorage.getRecombeeData();
      // The `await` keeps a failed download inside the `try`. Without it, the rejection would
      // bypass `onError`.
      await new RecombeeDownloader(this.userId, this.language, database, token, scenario)
        .setTracker(EventSenderFactory.getRecombee())
        .download();
    } catch (error) {
      this.onError(error);
    }
  }
}
