import { StatusBar } from "react-native";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { AlertHost } from "@/core/ui/alert/AlertHost";
import { useThemeName } from "@/core/ui/theme";
import { LoaderScreen } from "@/scenes/shared/loader/LoaderScreen";
import { lazyPage } from "../stacks/lazyPage";
import { ConnectionWatcher } from "./ConnectionWatcher";
import { isGalleryAsked } from "./isGalleryAsked";
import { prepareNavigationKit } from "./prepareNavigationKit";
import { RootScreen } from "./RootScreen";
import { useRootNavigation } from "./useRootNavigation";

prepareNavigationKit();

const Gallery = lazyPage(async () => (await import("@/scenes/devtools/gallery/Gallery")).Gallery);

/** One of the root screens, and beside it what lives as long as the application. */
export const Index = () => {
  const isDark = useThemeName() === "dark";
  const root = useRootNavigation();

  return (
    <SafeAreaProvider>
      <StatusBar
        barStyle={isDark ? "light-content" : "dark-content"}
        translucent
        backgroundColor="transparent"
      />
      <LoaderScreen />
      <ConnectionWatcher />
      {isGalleryAsked() ? <Gallery /> : <RootScreen {...root} />}
      <AlertHost />
    </SafeAreaProvider>
  );
};
