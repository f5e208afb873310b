import type { EntityProgressManager } from "@/catalogue/progress/EntityProgressManager";
import type { Entity } from "@/database/entities/Entity";
import { EntityInformer } from "@/database/entities/EntityInformer";
import { _ } from "@/i18n/_";

/** The label of a cell for screen readers, with the facts that the cell shows. */
export const cellName = (entity: Entity, progress: EntityProgressManager): string => {
  const informer = EntityInformer.create(entity);
  const level = entity.getDifficulty() && informer.getLevelName();
  // Without a level, as for the learner's own flashcard sets, the label contains the size instead.
  const description = level ? _(level) : informer.getLevelDescription();
  const learned = progress.isProgressAllowed() && progress.getLearningProgress();
  const facts = [description, entity.getDuration(), learned && `${Math.round(learned)}%`];
  return [entity.getTitle(), ...facts].filter(Boolean).join(", ");
};
