import type { Entity } from "@/database/entities/Entity";
import { ListQueueManager } from "./ListQueueManager";

/** For every page with items: when one is pressed, the others come next. */
export class EntityListQueueManager {
  prepareListQueueManager(entities: readonly Entity[]): ListQueueManager {
    return ListQueueManager.getInstance().setQueue(entities.map((entity) => entity.getTag()));
  }
}
