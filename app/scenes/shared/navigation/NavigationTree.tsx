import {
  DarkTheme,
  DefaultTheme,
  NavigationContainer,
  useNavigationContainerRef,
} from "@react-navigation/native";
import type { ReactNode } from "react";
import { useTheme, useThemeName } from "@/core/ui/theme";
import { useKeyboardInFront } from "./useKeyboardInFront";
import { useSystemBack } from "./useSystemBack";

const doNothing = () => {};
/** Addresses don't name screens: the links that the application takes are routed elsewhere. */
const NO_ADDRESSES = { enabled: false, prefixes: [] };

/** The ground of all navigators: names are also found below a screen, and unknown ones ignored. */
export const NavigationTree = ({ children }: { children: ReactNode }) => {
  const navigation = useNavigationContainerRef();
  const { colors } = useTheme();
  const kitTheme = useThemeName() === "dark" ? DarkTheme : DefaultTheme;
  useSystemBack(navigation);
  useKeyboardInFront();

  return (
    <NavigationContainer
      ref={navigation}
      navigationInChildEnabled
      onUnhandledAction={doNothing}
      linking={NO_ADDRESSES}
      documentTitle={{ enabled: false }}
      theme={{
        ...kitTheme,
        colors: { ...kitTheme.colors, background: colors.background, text: colors.text },
      }}
    >
      {children}
    </NavigationContainer>
  );
};
