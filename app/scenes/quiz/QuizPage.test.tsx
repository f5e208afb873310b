import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, fireEvent, render, screen } from "@testing-library/react";
import { Text } from "react-native";
import { PAGES } from "@/core/routes/PAGES";
import { AlertStore } from "@/core/stores/AlertStore";
import { SyncStateStore } from "@/core/stores/SyncStateStore";
import { prepareQuiz } from "@/quiz/game/prepareQuiz";
import type { RunningQuiz } from "@/quiz/game/RunningQuiz";
import { NavigationTree } from "@/scenes/shared/navigation/NavigationTree";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { QuizPage } from "./QuizPage";

vi.mock("@/quiz/game/prepareQuiz");

const Stack = createNativeStackNavigator();

/** A simple question: pressing it ends the quiz. */
class Questions {
  constructor(private readonly game: RunningQuiz) {}

  getScreen() {
    return <Text onPress={() => this.game.finish()}>Question</Text>;
  }
}

const Home = () => {
  const navigator = useAppNavigator();
  const open = (events?: []) => {
    SyncStateStore.getState().setIsForegroundSyncAllowed(false);
    navigator.go(PAGES.QUIZ.INDEX, { entityTag: "video-1", events });
  };
  return (
    <>
      <Text onPress={() => open()}>Quiz</Text>
      <Text onPress={() => open([])}>Own quiz</Text>
    </>
  );
};

const press = (text: string) => act(async () => void fireEvent.click(screen.getByText(text)));
const isSyncAllowed = () => SyncStateStore.getState().isForegroundSyncAllowed;

/** Mocks a quiz with one question. When the question ends the quiz, the result is `plan`. */
function holdQuiz(plan: object[] = [{}]): void {
  let finish = () => {};
  const game = {
    finish: () => finish(),
    run: async (_plan: [], listeners: { onNextEvent(): void; onFinish(plan: object[]): void }) => {
      finish = () => listeners.onFinish(plan);
      listeners.onNextEvent();
    },
  };
  vi.mocked(prepareQuiz).mockResolvedValue({ game, plan, variants: {} } as never);
}

beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  render(
    <NavigationTree>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Home" component={Home} />
        <Stack.Screen name={PAGES.QUIZ.INDEX}>
          {() => <QuizPage Questions={Questions} />}
        </Stack.Screen>
        <Stack.Screen name={PAGES.QUIZ.FINISH}>{() => <Text>Finish</Text>}</Stack.Screen>
      </Stack.Navigator>
    </NavigationTree>,
  );
});

test.each([
  ["a quiz leads to its results", "Quiz", [{}], "Finish"],
  ["a quiz without results leads back to the previous page", "Quiz", [], "Quiz"],
  ["a developer's own quiz leads back to the previous page", "Own quiz", [{}], "Quiz"],
])("%s at the end", async (_what, quiz, plan, end) => {
  holdQuiz(plan);
  await press(quiz);
  expect(isSyncAllowed()).toBe(false);
  await press("Question");
  expect(screen.queryByText("Question")).toBeNull();
  screen.getByText(end);
  expect(isSyncAllowed()).toBe(true);
});

test("a quiz that can't start shows an error and can be retried", async () => {
  vi.mocked(prepareQuiz).mockRejectedValue("The captions are missing");
  await press("Quiz");
  screen.getByText("The captions are missing");
  holdQuiz();
  await press("Try again");
  screen.getByText("Question");
});

test("the learner can quit while the next question is loading", async () => {
  const run = async (_plan: [], listeners: { onNextEvent(): void; onWait(): void }) => {
    listeners.onNextEvent();
    listeners.onWait();
  };
  vi.mocked(prepareQuiz).mockResolvedValue({ game: { run }, plan: [], variants: {} } as never);
  await press("Quiz");
  expect(screen.queryByText("Question")).toBeNull();
  await act(async () => void fireEvent.click(screen.getByRole("button", { name: "Back" })));
  expect(AlertStore.getState().alerts.at(-1)?.title).toBe("Quit");
});
