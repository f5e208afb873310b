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

/** The kit's bars write like the rest of the application. */
const SYSTEM = "system-ui";
const FONTS = {
  regular: { fontFamily: SYSTEM, fontWeight: "400" },
  medium: { fontFamily: SYSTEM, fontWeight: "500" },
  bold: { fontFamily: SYSTEM, fontWeight: "600" },
  heavy: { fontFamily: SYSTEM, fontWeight: "700" },
} as const;

const doNothing = () => {};
/** Addresses don't name screens: the links that the application takes are routed elsewhere. */
const NO_ADDRESSES = { enabled: false, prefixes: [] };

/** The ground of all navigators: names are also found below a screen, and unknown ones ignored. */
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
