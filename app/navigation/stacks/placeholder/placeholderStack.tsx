import { type RouteProp, useRoute } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { PlaceholderPage } from "./PlaceholderPage";

type AnyRoute = RouteProp<Record<string, object | undefined>>;

/** A stack whose pages are still to be built. Its first page gets the parameters of the stack. */
export const placeholderStack = (...names: readonly string[]) => {
  const Stack = createNativeStackNavigator();
  return () => {
    const { params } = useRoute<AnyRoute>();
    return (
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        {names.map((name, index) => (
          <Stack.Screen
            key={name}
            name={name}
            component={PlaceholderPage}
            initialParams={index === 0 ? params : undefined}
          />
        ))}
      </Stack.Navigator>
    );
  };
};
