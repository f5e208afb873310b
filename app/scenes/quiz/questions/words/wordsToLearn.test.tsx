import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, render, screen } from "@testing-library/react";
import type { ComponentType } from "react";
import type { ExampleType } from "@/database/definitions/DefinitionType";
import { fakeTextToSpeech, spoken } from "@/platform/textToSpeech/index.node";
import { QuizEventCreator } from "@/quiz/events/QuizEventCreator";
import type { RunningQuiz } from "@/quiz/game/RunningQuiz";
import { word } from "@/quiz/testing/records";
import { NavigationTree } from "@/scenes/shared/navigation/NavigationTree";
import type { QuestionProps } from "../QuestionProps";
import { QuizWordCard } from "./QuizWordCard";
import { QuizWordCorrection } from "./QuizWordCorrection";

const Stack = createNativeStackNavigator();
const example = { id: 1, translation: "", words: [{ id: 1, traditional: "Miau" }] };
const sentences = [example as unknown as ExampleType];

const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));

function show(Question: ComponentType<QuestionProps>, loaded: ExampleType[]) {
  const event = QuizEventCreator.createWithData(word(1, { traditional: "gato" }), 6);
  event.sentences = loaded;
  const game = {
    getProgress: () => 0,
    keepWord: () => {},
    allSentencesCame: () => new Promise((resolve) => setTimeout(resolve, 9000)),
  } as unknown as RunningQuiz;
  const getScreen = () => <Question event={event} game={game} variants={{} as never} />;
  render(
    <NavigationTree>
      <Stack.Navigator>
        <Stack.Screen name="Question">{getScreen}</Stack.Screen>
      </Stack.Navigator>
    </NavigationTree>,
  );
  return event;
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test("the correction after a question plays the word, then its example sentence", async () => {
  fakeTextToSpeech(1000);
  show(QuizWordCorrection, sentences);
  await pass(1500);
  expect(spoken.map(({ text }) => text)).toEqual(["gato"]);
  await pass(5000);
  expect(spoken.map(({ text }) => text)).toEqual(["gato", "Miau"]);
});

test("the card of a word also shows sentences that are loaded later", async () => {
  const event = show(QuizWordCard, []);
  await pass(5000);
  event.sentences = sentences;
  await pass(5000);
  screen.getByText("Miau");
});
