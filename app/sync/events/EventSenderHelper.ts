import { EntityType } from "@/core/shared/EntityType";
import { idOfTag, typeOfTag } from "@/database/entities/tags";

/** An item in the format of the server's events. */
export interface EventEntityData {
  entity_id: number;
  entity_type: string;
}

/** The server's names for the types of items. Other types aren't reported. */
export const EVENT_ENTITY_TYPES: Partial<Record<EntityType, string>> = {
  [EntityType.VIDEO]: "content",
  [EntityType.AUDIO]: "content",
  [EntityType.FLASHCARD]: "flashcard",
  [EntityType.COURSE]: "playlist",
  [EntityType.PLAYLIST]: "user-playlist",
};

const WITHOUT_ID = -1;

export class EventSenderHelper {
  /** Returns undefined for types that aren't reported. */
  static getPreparedEventEntityData(tag: string): EventEntityData | undefined {
    const entity_type = EVENT_ENTITY_TYPES[typeOfTag(tag)];
    return entity_type ? { entity_id: idOfTag(tag) ?? WITHOUT_ID, entity_type } : undefined;
  }
}
