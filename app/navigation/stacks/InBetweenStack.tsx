import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from "@react-navigation/native-stack";
import { Platform } from "react-native";
import { PAGES } from "@/core/routes/PAGES";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { InBetweenEntity } from "@/scenes/vocabulary/InBetweenEntity";
import { lazyPage } from "./lazyPage";

const Stack = createNativeStackNavigator();

const WordLookupStack = lazyPage(async () => (await import("../lazyModules")).WordLookupStack);
const QuizStack = lazyPage(async () => (await import("../lazyModules")).QuizStack);
const RateContent = lazyPage(async () => (await import("../lazyModules")).RateContentScreen);
const AddToPlaylist = lazyPage(async () => (await import("../lazyModules")).AddToPlaylistScreen);

const OVER_THE_WORDS: NativeStackNavigationOptions = {
  presentation: "containedTransparentModal",
};

/**
 * Keeps the list of words visible below the next page in browsers. A fully covered list has no size
 * there: with thousands of words, it would render all rows and lose its scroll position.
 */
const WITH_THE_WORDS_BELOW = Platform.OS === "web" ? OVER_THE_WORDS : undefined;

/** The list of an item's words, and the pages that it opens. */
export const InBetweenStack = () => {
  const params = useAppNavigator<typeof PAGES.IN_BETWEEN.STACK>().getRouteParams();
  return (
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen
        name={PAGES.IN_BETWEEN.INDEX}
        component={InBetweenEntity}
        initialParams={params}
      />
      <Stack.Screen
        name={PAGES.IN_BETWEEN.INDEX_NO_ANIM}
        component={InBetweenEntity}
        initialParams={params}
        options={{ animation: "none" }}
      />
      <Stack.Screen
        name={PAGES.CONTENT.ADD_TO_PLAYLIST}
        component={AddToPlaylist}
        options={OVER_THE_WORDS}
      />
      <Stack.Screen name={PAGES.CONTENT.RATE} component={RateContent} options={OVER_THE_WORDS} />
      <Stack.Screen
        name={PAGES.WORD_LOOKUP.STACK}
        component={WordLookupStack}
        options={WITH_THE_WORDS_BELOW}
      />
      <Stack.Screen
        name={PAGES.QUIZ.STACK}
        component={QuizStack}
        options={{ ...OVER_THE_WORDS, animation: "none" }}
      />
    </Stack.Navigator>
  );
};
