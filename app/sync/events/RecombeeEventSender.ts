/*
 * Reports an opened item, together with the ID of the latest recommendation list if the item was
 * opened from there. The screen and the sorting live in the one shared instance and the list's ID
 * in storage. Callers have to set them before they call send, which reads them at that moment and
 * doesn't wait for the server.
 */
import { inBackground } from "@/api/inBackground";
import { PAGES } from "@/core/routes/PAGES";
import { ContentFilterSorting } from "@/core/shared/contentFilters";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { ApiAccessEvent } from "./ApiAccessEvent";
import { EventSenderHelper } from "./EventSenderHelper";

const RECOMMENDING_SCREENS: readonly string[] = [PAGES.EXPLORE.INDEX, PAGES.EXPLORE.STACK];

const { LATEST_RECOMBEE_ID } = STORAGE_KEYS.EVENTS;

/** Reports which items the learner opens, and whether a recommendation led there. */
export class RecombeeEventSender {
  private currentScreen: string | undefined;
  private sortingFilter = ContentFilterSorting.RECOMMENDED;

  static getInstance(): RecombeeEventSender {
    return instance;
  }

  setScreen(routeName: string): void {
    this.currentScreen = routeName;
  }

  setSortingFilter(sorting: ContentFilterSorting): void {
    this.sortingFilter = sorting;
  }

  setRecommId(id: string): void {
    StorageFactory.getDefault().setString(LATEST_RECOMBEE_ID, id);
  }

  async send(tag: string, isDirectVisit = false): Promise<void> {
    const entity = EventSenderHelper.getPreparedEventEntityData(tag);
    if (!entity) return;
    // A stored ID may stem from an earlier visit to a list, so it is left out when the learner
    // came directly.
    const recommId = isDirectVisit ? undefined : this.getRecommId();
    inBackground(
      ApiAccessEvent.sendEventContentDetailScreenViewed(entity, recommId, isDirectVisit),
    );
  }

  private getRecommId(): string | undefined {
    // Both conditions must hold. On the Explore tab with the sorting TITLE, the result is
    // undefined even if an ID is stored.
    const isRecommended =
      RECOMMENDING_SCREENS.includes(this.currentScreen ?? "") &&
      this.sortingFilter === ContentFilterSorting.RECOMMENDED;
    const stored = StorageFactory.getDefault().getString(LATEST_RECOMBEE_ID);
    return isRecommended && stored ? stored : undefined;
  }
}

const instance = new RecombeeEventSender();
