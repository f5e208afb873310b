import type { SpeechOptions } from "expo-speech";
import { textToSpeech } from "./index.native";

/** Mocks the device's speech engine, which isn't ready until a test calls `start`. */
const engine = vi.hoisted(() => {
  let start = () => {};
  const ready = new Promise<void>((resolve) => {
    start = resolve;
  });
  return { ready, start, speak: vi.fn(), isSpeaking: true };
});
vi.mock("expo-speech", () => ({
  getAvailableVoicesAsync: async () => {
    await engine.ready;
    return ["pt-PT-language", "pt-br-x-afs-network", "pt-BR-language"].map((identifier) => ({
      identifier,
    }));
  },
  isSpeakingAsync: async () => engine.isSpeaking,
  speak: engine.speak,
  stop: async () => {},
}));

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const say = (text: string) => textToSpeech.speak(text, { language: "pt-BR", rate: 1 });

test("only the last word is spoken if several are pressed before the speech engine is ready", async () => {
  engine.speak.mockImplementation((_text: string, { onDone }: SpeechOptions) => onDone?.());
  const first = say("um");
  textToSpeech.stop();
  const second = say("dois");
  engine.start();
  await Promise.all([first, second]);
  expect(engine.speak.mock.calls).toEqual([
    ["dois", expect.objectContaining({ language: "pt-BR", voice: "pt-BR-language" })],
  ]);
});

test("a word counts as spoken once the speech engine is silent", async () => {
  engine.speak.mockImplementation(() => {});
  const onEnd = vi.fn();
  void say("três").then(onEnd);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(onEnd).not.toHaveBeenCalled();
  engine.isSpeaking = false;
  void say("quatro").then(onEnd);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(onEnd).toHaveBeenCalledTimes(1);
});
