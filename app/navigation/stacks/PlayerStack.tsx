/*
 * Reads the parameters of its own route and lets `playerScreens` turn them into the screens of a
 * native stack. It hands over itself as the stack for the next item, so players can follow each
 * other to any depth.
 */
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import type { PAGES } from "@/core/routes/PAGES";
import { useStudying } from "@/scenes/shared/hooks/useStudying";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { playerScreens } from "./playerScreens";

const Stack = createNativeStackNavigator();

/** A player and the pages that can follow it. */
export const PlayerStack = () => {
  useStudying();
  const navigator = useAppNavigator<typeof PAGES.PLAYER.STACK>();
  return (
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      {playerScreens(Stack, PlayerStack, navigator.getRouteParams())}
    </Stack.Navigator>
  );
};
