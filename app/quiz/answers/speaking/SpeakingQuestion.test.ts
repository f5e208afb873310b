/*
 * Drives a speaking question from the learner's first tap to its verdict, with a fake recognizer,
 * a stubbed quiz and a fake clock. Tests turn the microphone on with `listen`, then play the
 * recognizer by calling the callbacks of the latest recognition, and read the outcome from the
 * question's store, the calls to the quiz and whether the microphone is on. Time passes only
 * through `pass`, so the waits given here must fit the delays in `SpeakingQuestion` and
 * `RecognitionRun`.
 */
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { files } from "@/platform/files/index.node";
import { fakeSpeechRecognition, recognitions } from "@/platform/speechRecognition/index.node";
import { QuizButtonType } from "@/quiz/events/QuizButtonType";
import { QuizEventCreator } from "@/quiz/events/QuizEventCreator";
import type { RunningQuiz } from "@/quiz/game/RunningQuiz";
import { word } from "@/quiz/testing/records";
import { RecognitionButtonStateType } from "./RecognitionButtonStateType";
import { SpeakingQuestion } from "./SpeakingQuestion";

const { Default, Success, Incorrect, Recording, RepeatNeeded, CantSpeakNow } =
  RecognitionButtonStateType;

const event = QuizEventCreator.createWithData(word(1, { traditional: "perro" }), -1);
const game = {
  answer: vi.fn(async () => {}),
  next: vi.fn(),
  skipSpeakingQuestion: vi.fn(async () => {}),
  // Must return the very object given to the question: after the feedback delay, it compares the
  // two by identity, and shows no success if they differ.
  getCurrentEvent: () => event,
} satisfies Partial<RunningQuiz>;
const showHelp = vi.fn();

let question: SpeakingQuestion;
const shown = () => RecognitionButtonStateType[question.state.getState().type];
const pass = async (milliseconds: number) => void (await vi.advanceTimersByTimeAsync(milliseconds));
const latest = () => recognitions.at(-1) ?? expect.fail("The microphone was never on.");
const hear = (text: string, isFinal = false) =>
  latest().onResult(text ? [{ text, confidence: 1 }] : [], isFinal);

async function listen(): Promise<void> {
  question.listen();
  // Covers the start delay of 300 ms. Advancing asynchronously also lets the permission promise
  // settle first, without which that delay wouldn't have begun.
  await pass(300);
  latest().onStart();
}

beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  vi.spyOn(console, "error").mockImplementation(() => {});
  LanguageFactory.setCurrent(LanguageFactory.getByCode("es-en") ?? LanguageFactory.getDefault());
  fakeSpeechRecognition();
  question = new SpeakingQuestion(event, game as unknown as RunningQuiz, showHelp);
});
afterEach(() => vi.useRealTimers());

test("a right spoken answer turns off the microphone", async () => {
  await listen();
  hear("mesa");
  expect(latest().isOn).toBe(true);
  hear("perro");
  expect(latest().isOn).toBe(false);
  expect(game.answer.mock.calls).toEqual([[true, { feedback: false }]]);
  // This late final result must not count as a second answer. The button still says "Can't speak
  // now" until the 200 ms of feedback delay are over, so `goOn` must not skip a question that is
  // already answered.
  hear("perro", true);
  await question.goOn();
  expect(game.skipSpeakingQuestion).not.toHaveBeenCalled();
  await pass(200);
  expect(game.answer.mock.calls.slice(1)).toEqual([[true, { saveResults: false }]]);
  expect(question.state.getState()).toMatchObject({
    type: Success,
    text: "perro",
    button: QuizButtonType.CONTINUE_SUCCESS,
  });
});

test.each<[string, () => void | Promise<void>, RecognitionButtonStateType, boolean]>([
  ["a wrong word", () => hear("mesa", true), Incorrect, false],
  [
    "a wrong word that the recognizer never reports as final",
    () => {
      hear("mesa");
      // 5000 ms of silence, then 300 ms for a last result. As none comes, the run finishes with
      // the last text it heard, "mesa".
      return pass(5300);
    },
    Incorrect,
    false,
  ],
  ["a few seconds of silence", () => pass(5300), RepeatNeeded, false],
  ["the recognizer reports silence", () => latest().onError("No-Speech: ", 7), RepeatNeeded, false],
  [
    "an error because the microphone is busy",
    () => latest().onError("Audio input is busy", 3),
    RecognitionButtonStateType.Error,
    true,
  ],
])("the learner can try again after %s", async (_, happen, type, isHelpShown) => {
  await listen();
  await happen();
  // The recognizer also ends after a result or an error. The run is already over then, so this
  // must not replace the verdict.
  latest().onEnd();
  expect(shown()).toBe(RecognitionButtonStateType[type]);
  expect(showHelp).toHaveBeenCalledTimes(isHelpShown ? 1 : 0);
  await listen();
  expect(shown()).toBe(RecognitionButtonStateType[Recording]);
  expect(recognitions.map(({ isOn }) => isOn)).toEqual([false, true]);
  expect(game.answer).not.toHaveBeenCalled();
});

test("the microphone stays on while the learner is speaking", async () => {
  await listen();
  // The three pauses add up to 12 seconds, more than the 5 seconds of silence allowed, but each
  // text restarts that countdown.
  for (const text of ["la", "la me", "la mesa"]) {
    await pass(4000);
    hear(text);
  }
  expect(latest().isOn).toBe(true);
});

test("a speaking question shows an error if the app has no access to the microphone", async () => {
  fakeSpeechRecognition({ isPermitted: false });
  question.listen();
  await pass(300);
  expect(shown()).toBe("Error");
});

describe.each([
  ["leaving", () => question.close(), Default],
  ["skipping", () => question.goOn(), CantSpeakNow],
])("%s a speaking question", (_, leave, type) => {
  test("keeps the microphone off if the microphone was still starting", async () => {
    question.listen();
    await leave();
    // Longer than the start delay, so a run that ignored the cancellation would have turned on the
    // microphone by now.
    await pass(1000);
    expect(recognitions).toEqual([]);
    expect(question.state.getState()).toMatchObject({ type });
  });

  test("turns off the microphone and deletes the recording", async () => {
    const recording = `${files.directories.cache}recording_1.wav`;
    await files.writeText(recording, "sound");
    fakeSpeechRecognition({ recording });
    await listen();
    await leave();
    expect(latest().isOn).toBe(false);
    hear("perro", true);
    // Longer than the 5300 ms after which a run that is still active would report a result by
    // itself.
    await pass(6000);
    expect(game.answer).not.toHaveBeenCalled();
    vi.useRealTimers();
    // Leaving starts the deletion but doesn't wait for it, so the file is polled on the real
    // clock.
    await vi.waitFor(async () => expect(await files.exists(recording)).toBe(false));
  });
});
