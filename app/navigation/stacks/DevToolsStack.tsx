/*
 * Puts the developer settings into a stack of their own, with a transparent screen, and passes the
 * outer route's parameters on to them.
 */
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { PAGES } from "@/core/routes/PAGES";
import { DevToolsSettings } from "@/scenes/devtools/DevToolsSettings";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { TRANSPARENT_SCREEN } from "./TRANSPARENT_SCREEN";

const Stack = createNativeStackNavigator();

/** The developer settings, shown on top of the current page. */
export const DevToolsStack = () => {
  // The inner page has a route of its own and wouldn't see these parameters without
  // `initialParams`.
  const params = useAppNavigator<typeof PAGES.DEVTOOLS.STACK>().getRouteParams();
  return (
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen
        name={PAGES.DEVTOOLS.INDEX}
        component={DevToolsSettings}
        initialParams={params}
        options={TRANSPARENT_SCREEN}
      />
    </Stack.Navigator>
  );
};
