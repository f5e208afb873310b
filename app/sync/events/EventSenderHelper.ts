import { idOfTag, typeOfTag } from "@/database/entities/tags";
import { EVENT_ENTITY_TYPES, type EventEntityData } from "./EventEntityData";

const WITHOUT_ID = -1;

export class EventSenderHelper {
  /** Nothing for kinds that aren't reported. */
  static getPreparedEventEntityData(tag: string): EventEntityData | undefined {
    const entity_type = EVENT_ENTITY_TYPES[typeOfTag(tag)];
    return entity_type ? { entity_id: idOfTag(tag) ?? WITHOUT_ID, entity_type } : undefined;
  }
}
