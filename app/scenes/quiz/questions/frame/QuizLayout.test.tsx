import { act, fireEvent, render } from "@testing-library/react";
import { Dimensions, View } from "react-native";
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

const draw = (used?: number, props = {}) => (
  <NavigationTree>
    <QuizLayout game={game} buttonType={CONTINUE} {...props}>
      {used !== undefined && <Letter y={used} />}
    </QuizLayout>
  </NavigationTree>
);

/** Mocks the layout: the visible part of a question is 100 high. Returns a spy on scrolling. */
function watchScrolling() {
  vi.spyOn(Element.prototype, "getBoundingClientRect").mockImplementation(function (this: Element) {
    return { x: 0, y: Number(this.id), width: 0, height: this.id ? 30 : 100 } as DOMRect;
  });
  return vi.spyOn(Element.prototype, "scrollTop", "set");
}

afterEach(() => void vi.restoreAllMocks());

test("where the learner has scrolled to stays while the next letter is in sight", () => {
  const scroll = watchScrolling();
  const { rerender } = render(draw(10));
  scroll.mockClear();
  rerender(draw(60));
  expect(scroll).not.toHaveBeenCalled();
  rerender(draw(90));
  expect(scroll).toHaveBeenCalledWith(20);
});

type Measured = Element & { __reactLayoutHandler?: (event: object) => void };

/** Simulates a footer that grows, or a keyboard that opens or closes. */
function changeRoom(container: Element) {
  for (const view of container.querySelectorAll<Measured>("*")) {
    act(() => view.__reactLayoutHandler?.({ nativeEvent: { layout: { height: 600 } } }));
  }
}

test.each([
  ["shows its top", undefined, {}, 0],
  ["shows its top while its end has to be seen", undefined, { isEndInSight: true }, 0],
  ["shows its top once it is solved", undefined, { showBadge: true }, 0],
  ["shows all of what the learner uses", 90, {}, 20],
])("a question on its side %s when the footer grows", (_what, used, props, depth) => {
  const scroll = watchScrolling();
  const { container } = render(draw(used, props));
  scroll.mockClear();
  changeRoom(container);
  expect(scroll).toHaveBeenLastCalledWith(depth);
});

test("upright, a question follows what is typed, and returns to its top after the keyboard", () => {
  vi.spyOn(Dimensions, "get").mockReturnValue({ width: 360, height: 640, scale: 1, fontScale: 1 });
  const scroll = watchScrolling();
  const { container, rerender } = render(draw(60));
  rerender(draw(90));
  expect(scroll).toHaveBeenLastCalledWith(20);
  rerender(draw());
  changeRoom(container);
  expect(scroll).toHaveBeenLastCalledWith(0);
});
