/*
 * Checks, with made-up heights, that `QuizCarousel` reserves room for its longest slide through
 * the shared `growth`.
 */
import { act, fireEvent, render } from "@testing-library/react";
import { Text } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { NavigationTree } from "@/scenes/shared/navigation/NavigationTree";
import { Column } from "../frame/fitting";
import { QuizCarousel } from "./QuizCarousel";

test("the room for a carousel stays the same once its longest slide has been visible", async () => {
  const slides = ["short", "a very long sentence"];
  const heightOf = (text: string | null) => (text === "short" ? 50 : 120);
  // Derives each height from the rendered text, so the measured carousel is 50 high with the short
  // slide and 120 with the long one.
  vi.spyOn(Element.prototype, "getBoundingClientRect").mockImplementation(function (this: Element) {
    return new DOMRect(0, 0, 300, heightOf(this.textContent));
  });
  // The carousel writes the missing height into `growth`, which the test reads back. There is no
  // picture to subtract.
  const growth = { current: 0 };
  const column = { picture: { current: null }, pictureHeight: 200, growth, fitAgain: () => {} };
  const { container } = render(
    <NavigationTree>
      <SafeAreaInsetsContext value={{ top: 0, left: 0, right: 0, bottom: 0 }}>
        <Column value={column}>
          <QuizCarousel
            lengths={slides.map(({ length }) => length)}
            renderItem={(index, isCurrent) => isCurrent && <Text>{slides[index]}</Text>}
            onChange={() => {}}
            onSnap={() => {}}
          />
        </Column>
      </SafeAreaInsetsContext>
    </NavigationTree>,
  );
  const room = () => heightOf(container.textContent) + growth.current;
  // Estimates the height of the long sentence, which is four times as long.
  expect(room()).toBe(200);
  // The long slide needs no growth. The second step goes round to the short slide, where the
  // height measured before replaces the estimate: 50 + 70 is 120 again.
  for (const text of [slides[1], slides[0]]) {
    await act(async () => void fireEvent.keyDown(document.body, { key: "ArrowRight" }));
    expect(container.textContent).toBe(text);
    expect(room()).toBe(120);
  }
});
