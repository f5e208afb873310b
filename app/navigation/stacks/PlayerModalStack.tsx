import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { DeviceInfo } from "@/core/config/DeviceInfo";
import { PAGES } from "@/core/routes/PAGES";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { PlaceholderPage } from "./placeholder/PlaceholderPage";
import { WordLookupStack } from "./WordLookupStack";

const Stack = createNativeStackNavigator();

/** The player above the tabs, with all that can follow it. */
export const PlayerModalStack = () => {
  const navigator = useAppNavigator();

  return (
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen
        name={PAGES.PLAYER.INDEX}
        component={PlaceholderPage}
        initialParams={navigator.getRouteParams()}
      />
      <Stack.Screen
        name={PAGES.PLAYER.SUBTITLES}
        component={PlaceholderPage}
        options={{ presentation: DeviceInfo.isTablet() ? "modal" : "transparentModal" }}
      />
      <Stack.Screen name={PAGES.WORD_LOOKUP.STACK} component={WordLookupStack} />
      <Stack.Screen name={PAGES.PLAYER.DAILY_GOAL} component={PlaceholderPage} />
      <Stack.Screen
        name={PAGES.PLAYER.STACK}
        component={PlayerModalStack}
        options={{ animation: navigator.getAnimation() }}
      />
      <Stack.Screen
        name={PAGES.QUIZ.STACK}
        component={PlaceholderPage}
        options={{
          presentation: "containedTransparentModal",
          animation: navigator.getAnimation(),
        }}
      />
    </Stack.Navigator>
  );
};
