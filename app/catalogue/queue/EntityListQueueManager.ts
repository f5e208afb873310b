import type { Entity } from "@/database/entities/Entity";
import { ListQueueManager } from "./ListQueueManager";

/** Remembers the list from which an item was opened, so that the next one can follow. */
export class EntityListQueueManager {
  prepareListQueueManager(entities: readonly Entity[]): ListQueueManager {
    return ListQueueManager.getInstance().setQueue(entities.map((entity) => entity.getTag()));
  }
}
