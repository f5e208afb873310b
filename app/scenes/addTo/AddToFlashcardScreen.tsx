/*
 * Takes a definition ID from the route and gives AddToScreen a function that builds the word lists
 * for it.
 */
import { wordListsFor } from "@/catalogue/addTo/addToLists";
import type { PAGES } from "@/core/routes/PAGES";
import { _ } from "@/i18n/_";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { AddToScreen } from "./AddToScreen";

export const AddToFlashcardScreen = () => {
  const navigator = useAppNavigator<typeof PAGES.WORD_LOOKUP.ADD_TO_FLASHCARD>();
  // Route parameters may arrive as text, hence the conversion. A missing one becomes 0.
  const definitionId = Number(navigator.getRouteParam("definitionId") ?? 0);
  return (
    <AddToScreen title={_("Add To Flashcard Set")} createLists={() => wordListsFor(definitionId)} />
  );
};
