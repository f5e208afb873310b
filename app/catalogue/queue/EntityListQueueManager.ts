import type { Entity } from "@/database/entities/Entity";
import { ListQueueManager } from "./ListQueueManager";

/** Call it when the learner opens an item in a list, so that the items after it play next. */
export class EntityListQueueManager {
  prepareListQueueManager(entities: readonly Entity[]): ListQueueManager {
    return ListQueueManager.getInstance().setQueue(entities.map((entity) => entity.getTag()));
  }
}
