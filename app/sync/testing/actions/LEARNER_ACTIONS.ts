import { FAVOURITES } from "./favourites";
import { FLASHCARDS } from "./flashcards";
import type { LearnerAction } from "./LearnerAction";
import { LISTS } from "./lists";
import { STUDYING } from "./studying";

/** What learners do in the simulation. Their other devices must receive the results. */
export const LEARNER_ACTIONS: Record<string, LearnerAction> = {
  ...STUDYING,
  ...FAVOURITES,
  ...LISTS,
  ...FLASHCARDS,
};
