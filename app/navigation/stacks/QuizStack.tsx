/*
 * Runs a quiz in a stack of its own, together with the pages that can open from it. The parameters
 * of the stack's route become the initial parameters of the first page. The stack also registers
 * itself and the player, so a quiz can lead to a player or to another quiz, each nested in the
 * current one.
 */
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { DeviceInfo } from "@/core/config/DeviceInfo";
import { DevTools } from "@/core/developer/DevTools";
import { PAGES } from "@/core/routes/PAGES";
import { QuizFinishScreen } from "@/scenes/quiz/finish/QuizFinishScreen";
import { QuizPage } from "@/scenes/quiz/QuizPage";
import { QuizScreens } from "@/scenes/quiz/QuizScreens";
import { useStudying } from "@/scenes/shared/hooks/useStudying";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { lazyPage } from "./lazyPage";

const Stack = createNativeStackNavigator();

const DailyGoalPage = lazyPage(async () => (await import("../lazyModules")).DailyGoalPage);
/**
 * Serves two routes below: the plain player, and the quiz's own player with `isOneTime` set.
 */
const PlayerStack = lazyPage(async () => (await import("../lazyModules")).PlayerStack);
const WordLookupStack = lazyPage(async () => (await import("../lazyModules")).WordLookupStack);
const QuizDevToolsMap = lazyPage(async () => (await import("../lazyModules")).QuizDevToolsMap);

/**
 * Defined outside `QuizStack` to keep its identity. An inline component would be a new type on
 * each render, and React would remount the quiz and drop its state.
 */
const Quiz = () => <QuizPage Questions={QuizScreens} />;

/** A quiz and the pages that can follow it. */
export const QuizStack = () => {
  useStudying();
  const params = useAppNavigator<typeof PAGES.QUIZ.STACK>().getRouteParams();
  // Only the first page has a transparent background, so what lies below the stack can show
  // through there. `isOneTime: true` makes `playerFor` choose the one-time player, even if
  // captions are requested as well.
  return (
    <Stack.Navigator screenOptions={{ headerShown: false, animation: "none" }}>
      <Stack.Screen
        name={PAGES.QUIZ.INDEX}
        component={Quiz}
        initialParams={params}
        options={{ contentStyle: { backgroundColor: "transparent" } }}
      />
      <Stack.Screen name={PAGES.WORD_LOOKUP.STACK} component={WordLookupStack} />
      <Stack.Screen name={PAGES.QUIZ.FINISH} component={QuizFinishScreen} />
      <Stack.Screen name={PAGES.QUIZ.DAILY_GOAL} component={DailyGoalPage} />
      {DevTools.getCurrent() && (
        <Stack.Screen
          name={PAGES.QUIZ.MAP}
          component={QuizDevToolsMap}
          options={{ presentation: DeviceInfo.isTablet() ? "modal" : "transparentModal" }}
        />
      )}
      <Stack.Screen name={PAGES.PLAYER.STACK} component={PlayerStack} />
      <Stack.Screen name={PAGES.QUIZ.STACK} component={QuizStack} />
      <Stack.Screen
        name={PAGES.QUIZ.PLAYER}
        component={PlayerStack}
        initialParams={{ isOneTime: true }}
        options={{ presentation: "transparentModal" }}
      />
    </Stack.Navigator>
  );
};
