import { fireEvent, render, screen } from "@testing-library/react";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { QuizEventCreator } from "@/quiz/events/QuizEventCreator";
import type { RunningQuiz } from "@/quiz/game/RunningQuiz";
import { word } from "@/quiz/testing/records";
import { NavigationTree } from "@/scenes/shared/navigation/NavigationTree";
import { QuizWordWQ25CollectQuestion } from "./QuizWordWQ25CollectQuestion";

const press = (name: string) => fireEvent.click(screen.getByRole("button", { name }));
const write = (text: string) =>
  fireEvent.change(screen.getByRole("textbox"), { target: { value: text } });

/** The insets of a phone with its camera on the left and the system's buttons on the right. */
const INSETS = { top: 0, left: 36, right: 48, bottom: 0 };

function ask(answer: string) {
  const event = QuizEventCreator.createWithData(word(1, { traditional: answer }), 5);
  const game = { getProgress: () => 0 } as unknown as RunningQuiz;
  return render(
    <SafeAreaInsetsContext value={INSETS}>
      <NavigationTree>
        <QuizWordWQ25CollectQuestion event={event} game={game} variants={{} as never} />
      </NavigationTree>
    </SafeAreaInsetsContext>,
  );
}

test("switching to blocks removes surplus characters from a typed Japanese answer", () => {
  LanguageFactory.setCurrent(LanguageFactory.getByCode("ja-en") ?? LanguageFactory.getDefault());
  ask("おはよう");
  press("Use Keyboard");
  write("ohayo");
  press("Hint 2 >");
  press("Hint 3 >");
  expect(screen.getByRole("textbox")).toHaveProperty("value", "お");
  write("お はようございます");
  press("Use Blocks");
  screen.getByRole("group", { name: "Your answer: おはよう" });
});

test("the letter blocks take up at most half the width on a phone in landscape", () => {
  const { container } = ask("herzlichen Glückwunsch");
  expect(container.querySelector("[style*='max-width: 454px']")).not.toBeNull();
});
