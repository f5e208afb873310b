import { EntityType } from "@/core/shared/EntityType";
import { idOfTag, typeOfTag } from "@/database/entities/tags";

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

const WITHOUT_ID = -1;

export class EventSenderHelper {
  /** Nothing for kinds that aren't reported. */
  static getPreparedEventEntityData(tag: string): EventEntityData | undefined {
    const entity_type = EVENT_ENTITY_TYPES[typeOfTag(tag)];
    return entity_type ? { entity_id: idOfTag(tag) ?? WITHOUT_ID, entity_type } : undefined;
  }
}
