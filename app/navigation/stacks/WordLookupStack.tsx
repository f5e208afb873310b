/*
 * Opens the page of a word and passes the parameters of the stack's own route to it. The stack
 * registers itself as a screen, so each further lookup gets a nested stack with parameters of its
 * own.
 */
import { NavigationRouteContext } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { useContext } from "react";
import { PAGES } from "@/core/routes/PAGES";
import type { LookupData } from "@/core/routes/RouteParams";
import { WordLookupPage } from "@/scenes/lookup/WordLookupPage";
import { lazyPage } from "./lazyPage";

const Stack = createNativeStackNavigator();

const AddToFlashcard = lazyPage(async () => (await import("../lazyModules")).AddToFlashcardScreen);

/** The page of a word. Words that the learner looks up on this page open on top of it. */
export const WordLookupStack = () => {
  // Outside a screen, the context is undefined, where `useRoute` would throw. `data` is then
  // undefined too, as it is for a route without parameters.
  const data = useContext(NavigationRouteContext)?.params as LookupData | undefined;
  // The flashcard page gets just the `definitionId` of this stack's word, not the whole lookup
  // data.
  return (
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen
        name={PAGES.WORD_LOOKUP.INDEX}
        component={WordLookupPage}
        initialParams={data}
      />
      <Stack.Screen
        name={PAGES.WORD_LOOKUP.ADD_TO_FLASHCARD}
        component={AddToFlashcard}
        initialParams={{ definitionId: data?.definitionId }}
        options={{ presentation: "containedTransparentModal", animation: "none" }}
      />
      <Stack.Screen
        name={PAGES.WORD_LOOKUP.STACK}
        component={WordLookupStack}
        options={{ animation: "none" }}
      />
    </Stack.Navigator>
  );
};
