/*
 * Gathers seen items into a batch without duplicates and flushes it when it is full or the tab
 * changes. The section and the batch live in one shared instance, so setSection has to be called
 * before addEntity has any effect.
 */
import { APP_CONFIG } from "@/core/config/APP_CONFIG";
import { NeedToImplement } from "@/core/NeedToImplement";
import { PAGES } from "@/core/routes/PAGES";
import type { EntityType } from "@/core/shared/EntityType";
import { EVENT_ENTITY_TYPES, type EventEntityData } from "./EventSenderHelper";

const SECTIONS = new Map<string, string>([
  [PAGES.COURSES.INDEX, "course"],
  [PAGES.EXPLORE.INDEX, "explore"],
  [PAGES.SEARCH.INDEX, "search"],
  [PAGES.MY_CONTENT.INDEX, "my-content"],
]);

/**
 * Collects the items whose posters the learner has seen on the current tab. Sending them isn't
 * implemented yet.
 */
export class ThumbnailEventSender {
  private batch: EventEntityData[] = [];
  private section: string | undefined;

  static getInstance(): ThumbnailEventSender {
    return instance;
  }

  setSection(routeName: string): void {
    // Flush before the section changes, so that a batch never mixes items from two tabs.
    this.flush();
    // A route that isn't in the map gives undefined, and addEntity then ignores items until the
    // next known tab.
    this.section = SECTIONS.get(routeName);
  }

  addEntity(entity: { type: EntityType; getId(): number }): void {
    const entity_type = EVENT_ENTITY_TYPES[entity.type];
    if (!entity_type || !this.section) return;
    const entity_id = entity.getId();
    // The ID alone isn't enough, because a flashcard set and a course can share a number. Videos
    // and audios both count as "content", so they are told apart by ID only.
    const isCollected = this.batch.some(
      (seen) => seen.entity_id === entity_id && seen.entity_type === entity_type,
    );
    if (isCollected) return;
    this.batch.push({ entity_id, entity_type });
    if (this.batch.length >= APP_CONFIG.app.events.batch_size) this.flush();
  }

  private flush(): void {
    if (this.batch.length) NeedToImplement.show("trackThumbnailViewEvents");
    // This also forgets what was seen: an item that comes into view again is collected again.
    this.batch = [];
  }
}

const instance = new ThumbnailEventSender();
