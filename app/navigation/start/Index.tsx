/*
 * Draws the root of the app: the current root screen, or the gallery if it is asked for, beside
 * components that stay when the screen changes. `useRootNavigation` supplies the screen and what
 * `RootScreen` needs to move on. The gallery, the logs and the background sync are fetched by
 * dynamic imports, which keeps them out of the first render. The navigation kit is prepared as
 * soon as this module is loaded, before anything renders.
 */
import { StatusBar } from "react-native";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { useStore } from "zustand";
import { DevTools } from "@/core/developer/DevTools";
import { afterFirstPage } from "@/core/stores/afterFirstPage";
import { DevToolsStore } from "@/core/stores/DevToolsStore";
import { AlertHost } from "@/core/ui/alert/AlertHost";
import { createStyleSheet, useStyles, useThemeName } from "@/core/ui/theme";
import { LoaderScreen } from "@/scenes/shared/loader/LoaderScreen";
import { connectSyncWhenNeeded } from "@/sync/services";
import { lazyPage } from "../stacks/lazyPage";
import { ConnectionWatcher } from "./ConnectionWatcher";
import { isGalleryAsked } from "./isGalleryAsked";
import { prepareNavigationKit } from "./prepareNavigationKit";
import { RootScreenType } from "./RootNavigationManager";
import { RootScreen } from "./RootScreen";
import { useRootNavigation } from "./useRootNavigation";

prepareNavigationKit();

const Gallery = lazyPage(async () => (await import("../lazyModules")).Gallery);

const FloatingLogs = lazyPage(
  async () => (await import("../lazyModules")).FloatingLogs,
  () => null,
);

/**
 * Used both by an early request for sync and by the component below. The imported module is
 * evaluated only once, even if both ask for it.
 */
const loadBackgroundSync = async () => (await import("../lazyModules")).BackgroundSync;

// Loads sync earlier if something needs it before the first page is shown, such as a sign-out.
connectSyncWhenNeeded(loadBackgroundSync);

const BackgroundSync = lazyPage(
  async () => {
    // Holds back the mounting, too: if sync was already loaded early, its component still waits
    // here for the first page.
    await afterFirstPage();
    return loadBackgroundSync();
  },
  () => null,
);

const IndexStyles = createStyleSheet(({ colors }) => ({
  ground: { backgroundColor: colors.background },
}));

/**
 * Leaves out LOGIN_PROGRESS as well as the splash and migration screens. Going from NAVIGATION to
 * LOGIN_PROGRESS therefore unmounts `BackgroundSync` and runs its cleanups, and coming back mounts
 * it again.
 */
const isFirstScreenChosen = (screen: RootScreenType) =>
  screen === RootScreenType.NAVIGATION || screen === RootScreenType.WELCOME;

/** The current root screen, and the components that are always there, such as alerts. */
export const Index = () => {
  const styles = useStyles(IndexStyles);
  const isDark = useThemeName() === "dark";
  const root = useRootNavigation();
  // The logs also need `DevTools.getCurrent()`, which is only read while rendering.
  const isLogShown = useStore(DevToolsStore, (state) => state.isShowFloatingLogs);

  return (
    <SafeAreaProvider style={styles.ground}>
      <StatusBar barStyle={isDark ? "light-content" : "dark-content"} />
      <LoaderScreen />
      <ConnectionWatcher />
      {isGalleryAsked() ? <Gallery /> : <RootScreen {...root} />}
      {/* Renders nothing, so its code is loaded after the first page. */}
      {isFirstScreenChosen(root.screen) && <BackgroundSync />}
      <AlertHost />
      {isLogShown && DevTools.getCurrent() && <FloatingLogs />}
    </SafeAreaProvider>
  );
};
