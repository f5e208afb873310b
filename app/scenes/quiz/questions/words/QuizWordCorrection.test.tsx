import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, render } from "@testing-library/react";
import type { ExampleType } from "@/database/definitions/DefinitionType";
import { fakeTextToSpeech, spoken } from "@/platform/textToSpeech/index.node";
import { QuizEventCreator } from "@/quiz/events/QuizEventCreator";
import type { RunningQuiz } from "@/quiz/game/RunningQuiz";
import { word } from "@/quiz/testing/records";
import { NavigationTree } from "@/scenes/shared/navigation/NavigationTree";
import { QuizWordCorrection } from "./QuizWordCorrection";

const Stack = createNativeStackNavigator();
const example = { id: 1, translation: "", words: [{ id: 1, traditional: "Miau" }] };

test("the correction after a question plays the word, then its example sentence", async () => {
  vi.useFakeTimers();
  fakeTextToSpeech(1000);
  const event = QuizEventCreator.createWithData(word(1, { traditional: "gato" }), 6);
  event.sentences = [example as unknown as ExampleType];
  const game = { getProgress: () => 0 } as unknown as RunningQuiz;
  render(
    <NavigationTree>
      <Stack.Navigator>
        <Stack.Screen name="Question">
          {() => <QuizWordCorrection event={event} game={game} variants={{} as never} />}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationTree>,
  );
  const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));
  await pass(1500);
  expect(spoken.map(({ text }) => text)).toEqual(["gato"]);
  await pass(5000);
  expect(spoken.map(({ text }) => text)).toEqual(["gato", "Miau"]);
  vi.useRealTimers();
});
