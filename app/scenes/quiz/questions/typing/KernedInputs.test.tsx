import { fireEvent, render, screen } from "@testing-library/react";
import { useState } from "react";
import { Text } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { LetterTiles } from "@/quiz/answers/typing/LetterTiles";
import { NavigationTree } from "@/scenes/shared/navigation/NavigationTree";
import { KernedInputs } from "./KernedInputs";

const answer = new LetterTiles("pijama");
const NO_INSETS = { top: 0, left: 0, right: 0, bottom: 0 };
const Question = () => {
  const [text, setText] = useState("");
  return (
    <SafeAreaInsetsContext value={NO_INSETS}>
      <NavigationTree>
        <KernedInputs answer={answer} text={text} onChange={setText} />
        <Text role="button" onPress={() => setText(answer.reveal(text, 2))}>
          Hint
        </Text>
      </NavigationTree>
    </SafeAreaInsetsContext>
  );
};

test("typed letters keep their places, and missing letters leave gaps", () => {
  const { container } = render(<Question />);
  const field = screen.getByRole<HTMLInputElement>("textbox");
  const type = (value: string) => {
    fireEvent.change(field, { target: { value } });
    fireEvent.select(field);
  };
  const places = [...container.querySelectorAll("[tabindex='-1']")];
  const shown = () => places.map((place) => place.textContent || "_").join("");

  type("p");
  fireEvent.click(places[2] ?? field);
  type(`${field.value}j`);
  expect(shown()).toBe("p_j___");
  fireEvent.click(places[2] ?? field);
  type(field.value.slice(0, -1));
  type(`${field.value}jama`);
  expect(shown()).toBe("p_jama");
  fireEvent.click(screen.getByText("Hint"));
  expect(shown()).toBe("pijama");
});
