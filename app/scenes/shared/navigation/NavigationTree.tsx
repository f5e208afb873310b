import {
  DarkTheme,
  DefaultTheme,
  NavigationContainer,
  useNavigationContainerRef,
} from "@react-navigation/native";
import type { ReactNode } from "react";
import { useTheme, useThemeName } from "@/core/ui/theme";
import { FirstPressOnly } from "./FirstPressOnly";
import { useKeyboardInFront } from "./useKeyboardInFront";
import { usePageLanguage } from "./usePageLanguage";
import { useSpaceKey } from "./useSpaceKey";
import { useSystemBack } from "./useSystemBack";

/** React Navigation's bars use the same font as the rest of the app. */
const SYSTEM = "system-ui";
const FONTS = {
  regular: { fontFamily: SYSTEM, fontWeight: "400" },
  medium: { fontFamily: SYSTEM, fontWeight: "500" },
  bold: { fontFamily: SYSTEM, fontWeight: "600" },
  heavy: { fontFamily: SYSTEM, fontWeight: "700" },
} as const;

const doNothing = () => {};
/** React Navigation doesn't map URLs to screens: `DeepLinkingService` handles links. */
const NO_ADDRESSES = { enabled: false, prefixes: [] };

/**
 * The root of all navigators. Pages can also navigate to routes of navigators further down the
 * tree. Unknown routes are ignored.
 */
export const NavigationTree = ({ children }: { children: ReactNode }) => {
  const navigation = useNavigationContainerRef();
  const { colors } = useTheme();
  const kitTheme = useThemeName() === "dark" ? DarkTheme : DefaultTheme;
  useSystemBack(navigation);
  useKeyboardInFront(navigation);
  usePageLanguage(navigation);
  useSpaceKey();

  return (
    <NavigationContainer
      ref={navigation}
      navigationInChildEnabled
      onUnhandledAction={doNothing}
      linking={NO_ADDRESSES}
      documentTitle={{ enabled: false }}
      theme={{
        ...kitTheme,
        fonts: FONTS,
        colors: { ...kitTheme.colors, background: colors.background, text: colors.text },
      }}
    >
      <FirstPressOnly navigation={navigation}>{children}</FirstPressOnly>
    </NavigationContainer>
  );
};
