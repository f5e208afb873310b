import { NavigationContainer } from "@react-navigation/native";
import type { ReactNode } from "react";

const doNothing = () => {};

/** The ground of every navigator: names are also found below a screen, and unknown ones ignored. */
export const NavigationTree = ({ children }: { children: ReactNode }) => (
  <NavigationContainer navigationInChildEnabled onUnhandledAction={doNothing}>
    {children}
  </NavigationContainer>
);
