import { FLASHCARDS } from "./flashcards";
import type { LearnerAction } from "./LearnerAction";
import { LISTS } from "./lists";
import { STUDYING } from "./studying";

export const LEARNER_ACTIONS: Record<string, LearnerAction> = {
  ...STUDYING,
  ...LISTS,
  ...FLASHCARDS,

  /* Without a word when the application has other things to do. */
  "changes the language": ({ program }, chance) =>
    new program.LanguageManagerFactory()
      .getManager()
      .changeLanguage(chance.pick(["es-en", "ja-en"])),
};
