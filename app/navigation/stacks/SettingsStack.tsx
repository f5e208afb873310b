import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { PAGES } from "@/core/routes/PAGES";
import { SettingsCorePage } from "@/scenes/settings/SettingsCorePage";
import { PlaceholderPage } from "./placeholder/PlaceholderPage";

const Stack = createNativeStackNavigator();

export const SettingsStack = () => (
  <Stack.Navigator screenOptions={{ headerShown: false }}>
    <Stack.Screen name={PAGES.SETTINGS.INDEX} component={SettingsCorePage} />
    <Stack.Screen name={PAGES.SETTINGS.LANGUAGE} component={PlaceholderPage} />
  </Stack.Navigator>
);
