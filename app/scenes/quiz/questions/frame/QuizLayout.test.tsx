import { fireEvent, render } from "@testing-library/react";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { QuizButtonType } from "@/quiz/events/QuizButtonType";
import type { RunningQuiz } from "@/quiz/game/RunningQuiz";
import { NavigationTree } from "@/scenes/shared/navigation/NavigationTree";
import { QuizLayout } from "./QuizLayout";

const { CANT_SPEAK, CONTINUE, DONT_KNOW } = QuizButtonType;
const game = { getProgress: () => 0 } as unknown as RunningQuiz;

const NO_INSETS = { top: 0, left: 0, right: 0, bottom: 0 };

test.each([
  [
    "Enter is ignored right after a question appears and right after another press",
    CONTINUE,
    [50, 300, 100],
    1,
  ],
  ['Enter presses "Continue" again after a pause', CONTINUE, [300, 300], 2],
  ['Enter never presses "Don\'t know"', DONT_KNOW, [300], 0],
  ['Enter never presses "Can\'t speak now"', CANT_SPEAK, [300], 0],
])("%s", async (_what, buttonType, pauses, count) => {
  vi.useFakeTimers();
  const press = vi.fn();
  render(
    <SafeAreaInsetsContext value={NO_INSETS}>
      <NavigationTree>
        <QuizLayout game={game} buttonType={buttonType} onButtonPress={press} />
      </NavigationTree>
    </SafeAreaInsetsContext>,
  );
  for (const pause of pauses) {
    await vi.advanceTimersByTimeAsync(pause);
    fireEvent.keyDown(document.body, { key: "Enter" });
  }
  expect(press).toHaveBeenCalledTimes(count);
  vi.useRealTimers();
});
