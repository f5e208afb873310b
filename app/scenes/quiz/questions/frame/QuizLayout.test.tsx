import { act, fireEvent, render } from "@testing-library/react";
import { View } from "react-native";
import { QuizButtonType } from "@/quiz/events/QuizButtonType";
import type { RunningQuiz } from "@/quiz/game/RunningQuiz";
import { NavigationTree } from "@/scenes/shared/navigation/NavigationTree";
import { useKeepInSight } from "./QuestionFrame";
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

const Letter = ({ y }: { y: number }) => <View key={y} ref={useKeepInSight()} id={`${y}`} />;

test("where the learner has scrolled to stays while the next letter is in sight", () => {
  vi.spyOn(Element.prototype, "getBoundingClientRect").mockImplementation(function (this: Element) {
    return { x: 0, y: Number(this.id), width: 0, height: this.id ? 30 : 100 } as DOMRect;
  });
  const scroll = vi.spyOn(Element.prototype, "scrollTop", "set");
  const draw = (y: number) => (
    <NavigationTree>
      <QuizLayout game={game} buttonType={CONTINUE}>
        <Letter y={y} />
      </QuizLayout>
    </NavigationTree>
  );
  const { rerender } = render(draw(10));
  scroll.mockClear();
  rerender(draw(60));
  expect(scroll).not.toHaveBeenCalled();
  rerender(draw(90));
  expect(scroll).toHaveBeenCalledWith(20);
  vi.restoreAllMocks();
});

type Measured = Element & { __reactLayoutHandler?: (event: object) => void };

test.each([
  ["stays where the learner has scrolled to", {}, false, false],
  ["stays at its end if the learner has scrolled there", {}, true, true],
  ["shows its top while its end has to be seen", { isEndInSight: true }, false, true],
  ["shows its top once it is solved", { showBadge: true }, false, true],
])("a question on its side %s when the footer grows", (_what, props, isAtEnd, isMoved) => {
  const scroll = vi.spyOn(Element.prototype, "scrollTop", "set");
  const { container } = render(
    <NavigationTree>
      <QuizLayout game={game} {...props} />
    </NavigationTree>,
  );
  // Nothing has a height here: any place is the end.
  if (isAtEnd) for (const view of container.querySelectorAll("*")) fireEvent.scroll(view);
  scroll.mockClear();
  for (const view of container.querySelectorAll<Measured>("*")) {
    act(() => view.__reactLayoutHandler?.({ nativeEvent: { layout: { height: 600 } } }));
  }
  expect(scroll.mock.calls.length > 0).toBe(isMoved);
  vi.restoreAllMocks();
});
