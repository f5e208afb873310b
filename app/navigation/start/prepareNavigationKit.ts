import { LogBox } from "react-native";
import { enableFreeze, enableScreens } from "react-native-screens";

/**
 * Configures React Navigation. On phones, covered screens are native views that don't render again
 * until they are in front.
 */
export const prepareNavigationKit = () => {
  // The player is a route of several stacks, so that it can open on top of each of them.
  LogBox.ignoreLogs(["Found screens with the same name nested inside one another. Check:"]);
  enableScreens(true);
  enableFreeze(true);
};
