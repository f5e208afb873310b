import { fireEvent, render } from "@testing-library/react";
import { QuizButtonType } from "@/quiz/events/QuizButtonType";
import type { RunningQuiz } from "@/quiz/game/RunningQuiz";
import { NavigationTree } from "@/scenes/shared/navigation/NavigationTree";
import { QuizLayout } from "./QuizLayout";

const { CANT_SPEAK, CONTINUE, DONT_KNOW } = QuizButtonType;
const game = { getProgress: () => 0 } as unknown as RunningQuiz;

test.each([
  [CONTINUE, [50, 300, 100], 1],
  [CONTINUE, [300, 300], 2],
  [DONT_KNOW, [300], 0],
  [CANT_SPEAK, [300], 0],
])("at %s the enter key after each of %o ms counts %i times", async (buttonType, pauses, count) => {
  vi.useFakeTimers();
  const press = vi.fn();
  render(
    <NavigationTree>
      <QuizLayout game={game} buttonType={buttonType} onButtonPress={press} />
    </NavigationTree>,
  );
  for (const pause of pauses) {
    await vi.advanceTimersByTimeAsync(pause);
    fireEvent.keyDown(document.body, { key: "Enter" });
  }
  expect(press).toHaveBeenCalledTimes(count);
  vi.useRealTimers();
});
