/*
 * Nests the pages around one content item in a stack of their own, with the details page at the
 * bottom. The parameters of the outer route are handed on to the details page, which is imported
 * directly. Players, quizzes, word lists and dialogs load when they are needed. Some of them cover
 * the details, and others are transparent modals that leave the details visible.
 */
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from "@react-navigation/native-stack";
import { DevTools } from "@/core/developer/DevTools";
import { PAGES } from "@/core/routes/PAGES";
import { ContentDetails } from "@/scenes/details/ContentDetails";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { lazyPage } from "./lazyPage";
import { TRANSPARENT_SCREEN } from "./TRANSPARENT_SCREEN";

const Stack = createNativeStackNavigator();

/**
 * Registered under two route names. In this stack both open without animation, because the screen
 * options turn it off for all pages.
 */
const PlayerStack = lazyPage(async () => (await import("../lazyModules")).PlayerStack);
const InBetweenStack = lazyPage(async () => (await import("../lazyModules")).InBetweenStack);
const QuizStack = lazyPage(async () => (await import("../lazyModules")).QuizStack);
const RateContent = lazyPage(async () => (await import("../lazyModules")).RateContentScreen);
const AddToPlaylist = lazyPage(async () => (await import("../lazyModules")).AddToPlaylistScreen);
/**
 * Its route is registered only while developer tools are available.
 */
const QuizDevTools = lazyPage(async () => (await import("../lazyModules")).QuizDevTools);

/**
 * Shared by the rating, playlist and quiz pages. The players and the word list don't use it, so
 * they cover the details page completely.
 */
const OVER_THE_DETAILS: NativeStackNavigationOptions = {
  presentation: "containedTransparentModal",
};

/**
 * The details page of an item, with the pages that it opens on top, such as players and quizzes.
 */
export const ContentStack = () => {
  // A nested page doesn't receive the parameters of the route that contains its navigator, so pass
  // them on as `initialParams`. They apply when the details route is created.
  const params = useAppNavigator<typeof PAGES.CONTENT.STACK>().getRouteParams();
  return (
    <Stack.Navigator screenOptions={{ headerShown: false, animation: "none" }}>
      <Stack.Screen
        name={PAGES.CONTENT.INDEX}
        component={ContentDetails}
        initialParams={params}
        options={TRANSPARENT_SCREEN}
      />
      <Stack.Screen name={PAGES.CONTENT.RATE} component={RateContent} options={OVER_THE_DETAILS} />
      <Stack.Screen name={PAGES.PLAYER.STACK} component={PlayerStack} />
      <Stack.Screen name={PAGES.PLAYER.STACK_NOT_ANIMATED} component={PlayerStack} />
      <Stack.Screen
        name={PAGES.CONTENT.ADD_TO_PLAYLIST}
        component={AddToPlaylist}
        options={OVER_THE_DETAILS}
      />
      <Stack.Screen name={PAGES.IN_BETWEEN.STACK} component={InBetweenStack} />
      {DevTools.getCurrent() && (
        <Stack.Screen
          name={PAGES.DEVTOOLS.QUIZ}
          component={QuizDevTools}
          options={OVER_THE_DETAILS}
        />
      )}
      <Stack.Screen name={PAGES.QUIZ.STACK} component={QuizStack} options={OVER_THE_DETAILS} />
    </Stack.Navigator>
  );
};
