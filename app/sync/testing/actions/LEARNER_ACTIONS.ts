import { FAVORITE_ACTIONS } from "./favorites";
import { FLASHCARDS } from "./flashcards";
import type { LearnerAction } from "./LearnerAction";
import { LISTS } from "./lists";
import { STUDYING } from "./studying";

/** What learners do in the simulation. Their other devices must receive the results. */
export const LEARNER_ACTIONS: Record<string, LearnerAction> = {
  ...STUDYING,
  ...FAVORITE_ACTIONS,
  ...LISTS,
  ...FLASHCARDS,
};
