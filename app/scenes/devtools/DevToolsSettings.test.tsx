import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { render, screen } from "@testing-library/react";
import { fakeDevice } from "@/platform/device/index.node";
import { NavigationTree } from "@/scenes/shared/navigation/NavigationTree";
import { DevToolsSettings } from "./DevToolsSettings";

const Stack = createNativeStackNavigator();

test.each([
  { isPhysical: true, rows: 5 },
  { isPhysical: false, rows: 7 },
])(
  "actions that use the console only appear in an emulator (isPhysical: $isPhysical)",
  (device) => {
    fakeDevice(device);
    render(
      <NavigationTree>
        <Stack.Navigator>
          <Stack.Screen name="Tools" component={DevToolsSettings} />
        </Stack.Navigator>
      </NavigationTree>,
    );
    expect(screen.getAllByLabelText(/^Help: /)).toHaveLength(device.rows);
  },
);
