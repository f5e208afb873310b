import { fireEvent, render, screen } from "@testing-library/react";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { QuizEventCreator } from "@/quiz/events/QuizEventCreator";
import type { RunningQuiz } from "@/quiz/game/RunningQuiz";
import { word } from "@/quiz/testing/records";
import { NavigationTree } from "@/scenes/shared/navigation/NavigationTree";
import { QuizWordWQ25CollectQuestion } from "./QuizWordWQ25CollectQuestion";

const press = (name: string) => fireEvent.click(screen.getByRole("button", { name }));
const write = (text: string) =>
  fireEvent.change(screen.getByRole("textbox"), { target: { value: text } });

test("a word of characters can be written freely: only what has a place becomes blocks", () => {
  LanguageFactory.setCurrent(LanguageFactory.getByCode("ja-en") ?? LanguageFactory.getDefault());
  const event = QuizEventCreator.createWithData(word(1, { traditional: "おはよう" }), 5);
  const game = { getProgress: () => 0 } as unknown as RunningQuiz;
  render(
    <NavigationTree>
      <QuizWordWQ25CollectQuestion event={event} game={game} variants={{} as never} />
    </NavigationTree>,
  );
  press("Use Keyboard");
  write("ohayo");
  press("Hint 2 >");
  press("Hint 3 >");
  expect(screen.getByRole("textbox")).toHaveProperty("value", "お");
  write("お はようございます");
  press("Use Blocks");
  screen.getByRole("group", { name: "Your answer: おはよう" });
});
