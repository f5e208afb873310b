import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { render, screen } from "@testing-library/react";
import { fakeDevice } from "@/platform/device/index.node";
import { NavigationTree } from "@/scenes/shared/navigation/NavigationTree";
import { DevToolsSettings } from "./DevToolsSettings";

const Stack = createNativeStackNavigator();

test.each([
  ["developer tools that need a console are hidden on phones", true, 5],
  ["developer tools that need a console are shown on emulators", false, 7],
])("%s", (_what, isPhysical, rows) => {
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
