/*
 * Checks that a link from a tapped notification waits while no page is mounted, and is followed
 * once when one mounts. The manager is a singleton, so it carries the link from one mount to the
 * next.
 */
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { render } from "@testing-library/react";
import { DeepLinkingManager } from "@/content/links/DeepLinkingManager";
import { NavigationTree } from "../navigation/NavigationTree";
import { DeepLinkingService } from "./DeepLinkingService";

const Stack = createNativeStackNavigator();

const mountPages = () =>
  render(
    <NavigationTree>
      <Stack.Navigator>
        <Stack.Screen name="Page" component={DeepLinkingService} />
      </Stack.Navigator>
    </NavigationTree>,
  );

test("the link of a tapped notification only opens when the app's pages are ready", async () => {
  const manager = DeepLinkingManager.getInstance();
  const follow = vi.spyOn(manager, "proceedLink").mockResolvedValue();
  // Mounting and unmounting first tests a released navigator, not just one that was never set.
  mountPages().unmount();
  await manager.proceedPushNotificationLink("learn.example/handle-redirect/spanish/play/1");
  expect(follow).not.toHaveBeenCalled();
  mountPages();
  expect(follow).toHaveBeenCalledOnce();
});
