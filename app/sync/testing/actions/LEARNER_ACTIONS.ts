import { FAVOURITES } from "./favourites";
import { FLASHCARDS } from "./flashcards";
import type { LearnerAction } from "./LearnerAction";
import { LISTS } from "./lists";
import { STUDYING } from "./studying";

/** What learners do that other devices have to hear of. */
export const LEARNER_ACTIONS: Record<string, LearnerAction> = {
  ...STUDYING,
  ...FAVOURITES,
  ...LISTS,
  ...FLASHCARDS,
};
