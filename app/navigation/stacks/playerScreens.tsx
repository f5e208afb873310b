/*
 * Supplies the screens that the player stacks have in common. It is called as a function and
 * returns a fragment, because a navigator accepts only screens, groups and fragments as children,
 * not a component that renders them. The caller's parameters choose the player and become its
 * initial parameters.
 */
import type { createNativeStackNavigator } from "@react-navigation/native-stack";
import type { ComponentType } from "react";
import { DeviceInfo } from "@/core/config/DeviceInfo";
import { PAGES } from "@/core/routes/PAGES";
import type { PlayerParams } from "@/core/routes/RouteParams";
import { lazyPage } from "./lazyPage";

/**
 * Created once at module level. Calling `lazyPage` while rendering would remount the page and add
 * another loader to `pageLoaders` each time.
 */
const ContentPlayer = lazyPage(async () => (await import("../lazyModules")).ContentPlayer);
const OneTimeContentPlayer = lazyPage(
  async () => (await import("../lazyModules")).OneTimeContentPlayer,
);
const CaptionsPlayer = lazyPage(async () => (await import("../lazyModules")).CaptionsPlayer);
const SubtitleSettingsScreen = lazyPage(
  async () => (await import("../lazyModules")).SubtitleSettingsScreen,
);
const DailyGoalPage = lazyPage(async () => (await import("../lazyModules")).DailyGoalPage);
const WordLookupStack = lazyPage(async () => (await import("../lazyModules")).WordLookupStack);

/**
 * `isOneTime` takes precedence: with `captions` set as well, the result is still
 * `OneTimeContentPlayer`. Empty parameters give `ContentPlayer`.
 */
function playerFor({ isOneTime, captions }: PlayerParams) {
  if (isOneTime) return OneTimeContentPlayer;
  return captions ? CaptionsPlayer : ContentPlayer;
}

/** The player and the pages that can follow it. `NextStack` contains the next item's player. */
export const playerScreens = (
  Stack: ReturnType<typeof createNativeStackNavigator>,
  NextStack: ComponentType,
  params: PlayerParams = {},
) => (
  <>
    <Stack.Screen name={PAGES.PLAYER.INDEX} component={playerFor(params)} initialParams={params} />
    <Stack.Screen
      name={PAGES.PLAYER.SUBTITLES}
      component={SubtitleSettingsScreen}
      options={{ presentation: DeviceInfo.isTablet() ? "modal" : "transparentModal" }}
    />
    <Stack.Screen name={PAGES.WORD_LOOKUP.STACK} component={WordLookupStack} />
    <Stack.Screen name={PAGES.PLAYER.DAILY_GOAL} component={DailyGoalPage} />
    <Stack.Screen name={PAGES.PLAYER.STACK} component={NextStack} options={{ animation: "none" }} />
  </>
);
