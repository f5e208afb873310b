import { PAGES } from "@/core/routes/PAGES";
import { placeholderStack } from "./placeholder/placeholderStack";

export const WordLookupStack = placeholderStack([
  PAGES.WORD_LOOKUP.INDEX,
  PAGES.WORD_LOOKUP.ADD_TO_FLASHCARD,
]);
