/*
 * Shows a player with its follow-up pages and adds a route for the quiz. The parameters of the
 * stack's own route go to `playerScreens`, which chooses the player by them. The stack passes
 * itself as the next stack, so the next item's player opens nested inside this one.
 */
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { PAGES } from "@/core/routes/PAGES";
import { useStudying } from "@/scenes/shared/hooks/useStudying";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { lazyPage } from "./lazyPage";
import { playerScreens } from "./playerScreens";

const Stack = createNativeStackNavigator();

const QuizStack = lazyPage(async () => (await import("../lazyModules")).QuizStack);

/** The player on top of the tabs, and the quiz that may follow it. */
export const PlayerModalStack = () => {
  useStudying();
  const navigator = useAppNavigator<typeof PAGES.MODAL.PLAYER>();
  // The quiz's presentation keeps the player rendered below it, visible wherever the quiz is
  // transparent.
  return (
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      {playerScreens(Stack, PlayerModalStack, navigator.getRouteParams())}
      <Stack.Screen
        name={PAGES.QUIZ.STACK}
        component={QuizStack}
        options={{ presentation: "containedTransparentModal", animation: "none" }}
      />
    </Stack.Navigator>
  );
};
