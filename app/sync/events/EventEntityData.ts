import { EntityType } from "@/core/shared/EntityType";

/** An item as the server's events name it. */
export interface EventEntityData {
  entity_id: number;
  entity_type: string;
}

/** The other kinds aren't reported. */
export const EVENT_ENTITY_TYPES: Partial<Record<EntityType, string>> = {
  [EntityType.VIDEO]: "content",
  [EntityType.AUDIO]: "content",
  [EntityType.FLASHCARD]: "flashcard",
  [EntityType.COURSE]: "playlist",
  [EntityType.PLAYLIST]: "user-playlist",
};
