import { LogBox } from "react-native";
import { enableFreeze, enableScreens } from "react-native-screens";

/**
 * Makes covered screens cheap: they are native views and don't render again until they are in
 * front.
 */
export const prepareNavigationKit = () => {
  // The player is a route of several stacks on purpose, so that it opens on top of the current one.
  LogBox.ignoreLogs(["Found screens with the same name nested inside one another. Check:"]);
  enableScreens(true);
  enableFreeze(true);
};
