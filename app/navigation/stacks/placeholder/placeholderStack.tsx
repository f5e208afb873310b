import { NavigationRouteContext } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { type ComponentType, useContext } from "react";
import { PlaceholderPage } from "./PlaceholderPage";

/** A stack whose pages are still to be built. Its first page gets the parameters of the stack. */
export const placeholderStack = (
  names: readonly string[],
  FirstPage: ComponentType = PlaceholderPage,
) => {
  const Stack = createNativeStackNavigator();
  return () => {
    const params = useContext(NavigationRouteContext)?.params;
    return (
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        {names.map((name, index) => (
          <Stack.Screen
            key={name}
            name={name}
            component={index === 0 ? FirstPage : PlaceholderPage}
            initialParams={index === 0 ? params : undefined}
          />
        ))}
      </Stack.Navigator>
    );
  };
};
