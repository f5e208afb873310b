import type { EntityProgressManager } from "@/catalogue/progress/EntityProgressManager";
import type { Entity } from "@/database/entities/Entity";
import { EntityInformer } from "@/database/entities/EntityInformer";
import { _ } from "@/i18n/_";

/** What a screen reader says of a cell: all that others see at a glance. */
export const cellName = (entity: Entity, progress: EntityProgressManager): string => {
  const informer = EntityInformer.create(entity);
  const level = entity.getDifficulty() && informer.getLevelName();
  // What has no level, like a learner's own set, shows how much is in it.
  const description = level ? _(level) : informer.getLevelDescription();
  const learned = progress.isProgressAllowed() && progress.getLearningProgress();
  const facts = [description, entity.getDuration(), learned && `${Math.round(learned)}%`];
  return [entity.getTitle(), ...facts].filter(Boolean).join(", ");
};
