/*
 * Builds the navigator that holds the tabs and the pages shown above them. The tabs are imported
 * directly and registered first, so they are what appears at launch. The other pages go through
 * `lazyPage`, which loads their code when they are first shown and also adds a loader to
 * `pageLoaders`. Some seconds after mounting, `usePagesAhead` starts `loadPagesAhead`, which runs
 * those loaders one after the other.
 */
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from "@react-navigation/native-stack";
import { useEffect } from "react";
import { DeviceInfo } from "@/core/config/DeviceInfo";
import { DevTools } from "@/core/developer/DevTools";
import { PAGES } from "@/core/routes/PAGES";
import { timers } from "@/platform/timers";
import { getDefaultHeaderOptions } from "@/scenes/shared/headers/getDefaultHeaderOptions";
import { NavigationTree } from "@/scenes/shared/navigation/NavigationTree";
import { lazyPage } from "./lazyPage";
import { loadPagesAhead } from "./loadPagesAhead";
import { MainTabNavigation } from "./MainTabNavigation";
import { paramOf } from "./paramOf";

const Root = createNativeStackNavigator();

/**
 * Renders nothing while loading. The default placeholder fills the screen with the background
 * colour and would hide the page below this transparent overlay.
 */
const ContentStack = lazyPage(
  async () => (await import("../lazyModules")).ContentStack,
  () => null,
);
const SettingsStack = lazyPage(async () => (await import("../lazyModules")).SettingsStack);
const WordLookupStack = lazyPage(async () => (await import("../lazyModules")).WordLookupStack);
const PlayerStack = lazyPage(async () => (await import("../lazyModules")).PlayerStack);
const PlayerModalStack = lazyPage(async () => (await import("../lazyModules")).PlayerModalStack);
const LanguagesList = lazyPage(
  async () => (await import("../lazyModules")).LanguagesList,
  () => null,
);
const ContentListFilter = lazyPage(async () => (await import("../lazyModules")).ContentListFilter);
const DevToolsStack = lazyPage(
  async () => (await import("../lazyModules")).DevToolsStack,
  () => null,
);

/**
 * Keeps the page below rendered and shows the new one at once. Shared by the content pages and the
 * developer tools.
 */
const OVERLAY: NativeStackNavigationOptions = {
  presentation: "containedTransparentModal",
  animation: "none",
};

/**
 * In milliseconds. The code of the other pages is loaded after this time, when the first page has
 * usually loaded its data.
 */
const START_IS_OVER = 5000;

function usePagesAhead(): void {
  // The empty dependency list starts the timer once per mount, not on each render.
  useEffect(() => {
    const timer = timers.after(START_IS_OVER, () => void loadPagesAhead());
    // If the root is unmounted after 3000 ms, for example, the timer is cancelled and loading
    // ahead never starts.
    return () => timers.cancel(timer);
  }, []);
}

/**
 * The signed-in part of the app: the tabs, and the pages that every tab can open on top of them.
 */
export const RootStack = () => {
  usePagesAhead();
  // The spread comes first, so the three options after it win over the defaults. In the group
  // below, the player replaces `presentation` again but keeps the other options.
  const modalOptions: NativeStackNavigationOptions = {
    ...getDefaultHeaderOptions(),
    presentation: "transparentModal",
    animation: "none",
    headerShown: false,
  };

  // `getId` makes content with tag "a" and content with tag "b" two separate pages, and does the
  // same for players by `entityTag`. The developer tools get a route only while
  // `DevTools.getCurrent()` returns something, so navigating there at other times finds no screen.
  return (
    <NavigationTree>
      <Root.Navigator screenOptions={{ headerShown: false }}>
        <Root.Screen name="MainTabNavigation" component={MainTabNavigation} />
        <Root.Screen
          name={PAGES.CONTENT.STACK}
          component={ContentStack}
          getId={paramOf("tag")}
          options={OVERLAY}
        />
        <Root.Screen
          name={PAGES.SETTINGS.STACK}
          component={SettingsStack}
          options={{ presentation: DeviceInfo.isTablet() ? "modal" : "transparentModal" }}
        />
        <Root.Screen name={PAGES.WORD_LOOKUP.STACK} component={WordLookupStack} />
        <Root.Screen name={PAGES.PLAYER.STACK} component={PlayerStack} />
        <Root.Group screenOptions={modalOptions}>
          <Root.Screen name={PAGES.MODAL.LANGUAGES} component={LanguagesList} />
          <Root.Screen name={PAGES.MODAL.CONTENT_FILTER} component={ContentListFilter} />
          <Root.Screen
            name={PAGES.MODAL.PLAYER}
            component={PlayerModalStack}
            getId={paramOf("entityTag")}
            options={{ presentation: "containedTransparentModal" }}
          />
        </Root.Group>
        {DevTools.getCurrent() && (
          <Root.Screen name={PAGES.DEVTOOLS.STACK} component={DevToolsStack} options={OVERLAY} />
        )}
      </Root.Navigator>
    </NavigationTree>
  );
};
