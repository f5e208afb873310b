import { act, renderHook } from "@testing-library/react";
import { QuizAnswerType } from "@/quiz/events/QuizAnswerType";
import { QuizEventCreator } from "@/quiz/events/QuizEventCreator";
import type { RunningQuiz } from "@/quiz/game/RunningQuiz";
import { word } from "@/quiz/testing/records";
import { useTypedAnswer } from "./useTypedAnswer";

const { CORRECT, INCORRECT, NONE } = QuizAnswerType;

const game = { answer: vi.fn(async () => {}), next: vi.fn() };
beforeEach(() => vi.clearAllMocks());

function begin() {
  const event = QuizEventCreator.createWithData(word(1, { traditional: "gato" }), 6);
  const question = { event, game: game as unknown as RunningQuiz, variants: {} as never };
  const check = (text: string) => (text === "gato" ? CORRECT : INCORRECT);
  return { event, result: renderHook(() => useTypedAnswer(question, check)).result };
}

test("a wrong answer can be corrected, and only the last answer is saved", async () => {
  const { event, result } = begin();
  act(() => result.current.change("gata"));
  await act(() => result.current.frame.onCheckPress());
  expect(result.current.frame.answer).toBe(INCORRECT);
  act(() => result.current.change("gato"));
  expect(result.current.frame.answer).toBe(NONE);
  await act(() => result.current.frame.onCheckPress());
  await act(() => result.current.frame.onContinuePress());
  expect(game.answer.mock.calls).toEqual([
    [false, { saveResults: false, feedback: true }],
    [true, { saveResults: false, feedback: true }],
    [true, { saveResults: true, feedback: false }],
  ]);
  expect(game.next).toHaveBeenCalledOnce();
  expect(event.previousAnswer).toBe("gato");
});

test("a wrong answer is saved if the learner continues without typing", async () => {
  const { result } = begin();
  expect(result.current.frame.availableToCheck).toBe(false);
  await act(() => result.current.frame.onContinuePress());
  expect(game.answer.mock.calls).toEqual([[false, { saveResults: true, feedback: false }]]);
});
