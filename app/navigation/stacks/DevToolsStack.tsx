import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from "@react-navigation/native-stack";
import { PAGES } from "@/core/routes/PAGES";
import { DevToolsSettings } from "@/scenes/devtools/DevToolsSettings";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";

const Stack = createNativeStackNavigator();

/** Browsers go by the presentation. Phones don't for a first page, but by its style. */
const SEE_THROUGH: NativeStackNavigationOptions = {
  presentation: "containedTransparentModal",
  contentStyle: { backgroundColor: "transparent" },
};

/** Its window lies over the page from which it was opened. */
export const DevToolsStack = () => {
  const params = useAppNavigator<typeof PAGES.DEVTOOLS.STACK>().getRouteParams();
  return (
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen
        name={PAGES.DEVTOOLS.INDEX}
        component={DevToolsSettings}
        initialParams={params}
        options={SEE_THROUGH}
      />
    </Stack.Navigator>
  );
};
