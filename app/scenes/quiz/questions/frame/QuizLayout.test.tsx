import { act, fireEvent, render } from "@testing-library/react";
import { Dimensions, View } from "react-native";
import { QuizButtonType } from "@/quiz/events/QuizButtonType";
import type { RunningQuiz } from "@/quiz/game/RunningQuiz";
import { NavigationTree } from "@/scenes/shared/navigation/NavigationTree";
import { useKeepVisible } from "./QuestionFrame";
import { QuizLayout } from "./QuizLayout";

const { CANT_SPEAK, CONTINUE, DONT_KNOW } = QuizButtonType;
const game = { getProgress: () => 0 } as unknown as RunningQuiz;

test.each([
  [CONTINUE, [50, 300, 100], 1],
  [CONTINUE, [300, 300], 2],
  [DONT_KNOW, [300], 0],
  [CANT_SPEAK, [300], 0],
])(
  "with the button %s, pressing Enter after pauses of %j ms counts %i times",
  async (buttonType, pauses, count) => {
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
  },
);

const Letter = ({ y }: { y: number }) => <View key={y} ref={useKeepVisible()} id={`${y}`} />;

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

test("keeps the learner's scroll position while the next letter is visible", () => {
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
  ["scrolls to the top", undefined, {}, 0],
  ["scrolls to the top even if its end should be visible", undefined, { isEndInSight: true }, 0],
  ["scrolls to the top after a right answer", undefined, { showBadge: true }, 0],
  ["keeps the element visible that the learner is using", 90, {}, 20],
])("when the footer grows in landscape, a question %s", (_what, used, props, depth) => {
  const scroll = watchScrolling();
  const { container } = render(draw(used, props));
  scroll.mockClear();
  changeRoom(container);
  expect(scroll).toHaveBeenLastCalledWith(depth);
});

test("in portrait, a question follows the typed letters, and scrolls to the top when the keyboard closes", () => {
  vi.spyOn(Dimensions, "get").mockReturnValue({ width: 360, height: 640, scale: 1, fontScale: 1 });
  const scroll = watchScrolling();
  const { container, rerender } = render(draw(60));
  rerender(draw(90));
  expect(scroll).toHaveBeenLastCalledWith(20);
  rerender(draw());
  changeRoom(container);
  expect(scroll).toHaveBeenLastCalledWith(0);
});
