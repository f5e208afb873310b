import { LogBox } from "react-native";
import { enableFreeze, enableScreens } from "react-native-screens";

/** Screens behind the one in front cost nothing: they are native views that aren't drawn again. */
export const prepareNavigationKit = () => {
  // The player is a route of several stacks, so that it opens above the one that asks for it.
  LogBox.ignoreLogs(["Found screens with the same name nested inside one another. Check:"]);
  enableScreens(true);
  enableFreeze(true);
};
