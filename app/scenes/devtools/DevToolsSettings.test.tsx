/*
 * Checks how many rows the developer tools show on a physical device and on an emulator, counting
 * the elements with a "Help: " label.
 */
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { render, screen } from "@testing-library/react";
import { fakeDevice } from "@/platform/device/index.node";
import { NavigationTree } from "@/scenes/shared/navigation/NavigationTree";
import { DevToolsSettings } from "./DevToolsSettings";

const Stack = createNativeStackNavigator();

// The first value of each row only fills in the test's name.
test.each([
  ["the developer tools have 5 rows on phones", true, 5],
  ["the developer tools have 7 rows on emulators", false, 7],
])("%s", (_what, isPhysical, rows) => {
  // Must come before rendering, so that the first render already sees this device.
  fakeDevice({ isPhysical });
  render(
    <NavigationTree>
      <Stack.Navigator>
        <Stack.Screen name="Tools" component={DevToolsSettings} />
      </Stack.Navigator>
    </NavigationTree>,
  );
  expect(screen.getAllByLabelText(/^Help: /)).toHaveLength(rows);
});
