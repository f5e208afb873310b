/*
 * Runs the phone's speech recognition against a simulated device module, and checks how it asks
 * for permission and how a recognition ends. `start` registers its listeners with the mock, and
 * `tell` sends them events. The mocked `stop` sends nothing, so a recognition ends here through
 * `abort`, which a timer calls.
 */
import { speechRecognition } from "./index.native";

type Listener = (event: object) => void;

/**
 * Mocks the device's service, which sends events to all listeners, even those of other
 * recognitions.
 */
const device = vi.hoisted(() => {
  const listeners = new Set<[name: string, listener: Listener]>();
  const tell = (name: string, event = {}) => {
    for (const [told, listener] of [...listeners]) if (told === name) listener(event);
  };
  return {
    tell,
    isRecognitionAvailable: vi.fn(() => true),
    getPermissionsAsync: vi.fn(async () => ({ granted: false })),
    requestPermissionsAsync: vi.fn(async () => ({ granted: true })),
    getSpeechRecognitionServices: () => [],
    supportsRecording: () => true,
    start: vi.fn(),
    stop: vi.fn(),
    abort: vi.fn(() => {
      // The recording has to come first: "end" resolves the promise with undefined, and a later
      // path would be ignored.
      tell("audioend", { uri: "file:///said.wav" });
      tell("end");
    }),
    addListener(name: string, listener: Listener) {
      const entry: [string, Listener] = [name, listener];
      listeners.add(entry);
      return { remove: () => listeners.delete(entry) };
    },
  };
});
// Vitest moves this call above the imports, so `device` has to come from `vi.hoisted` to exist by
// then.
vi.mock("expo-speech-recognition", () => ({ ExpoSpeechRecognitionModule: device }));

beforeEach(() => vi.clearAllMocks());

const listen = () => {
  const events = { onStart: vi.fn(), onResult: vi.fn(), onError: vi.fn(), onEnd: vi.fn() };
  return { ...events, ...speechRecognition.start("es-ES", events) };
};

test("permission for speech recognition is only requested if it is missing", async () => {
  expect(await speechRecognition.requestPermission()).toBe(true);
  expect(device.requestPermissionsAsync).toHaveBeenCalledTimes(1);
  device.getPermissionsAsync.mockResolvedValueOnce({ granted: true });
  expect(await speechRecognition.requestPermission()).toBe(true);
  device.isRecognitionAvailable.mockReturnValueOnce(false);
  expect(await speechRecognition.requestPermission()).toBe(false);
  expect(device.requestPermissionsAsync).toHaveBeenCalledTimes(1);
});

test("speech recognition returns the recording even if the device's service hangs", async () => {
  vi.useFakeTimers();
  const first = listen();
  device.tell("result", { results: [{ transcript: "uno", confidence: 1 }], isFinal: true });
  // The final result has called `stop`, but nothing ends until the timer aborts the recognition.
  expect([device.stop.mock.calls.length, first.onEnd.mock.calls.length]).toEqual([1, 0]);
  vi.runAllTimers();
  expect(first.onEnd).toHaveBeenCalledTimes(1);
  expect(await first.recording).toBe("/said.wav");

  const second = listen();
  // Both must do nothing now: an `abort` that reached the device would send "end" to the second
  // recognition's listeners, too.
  first.abort();
  first.stop();
  vi.runAllTimers();
  expect(second.onEnd).not.toHaveBeenCalled();
  vi.useRealTimers();
});
