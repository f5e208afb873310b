import { keyValueStore } from "@/platform/keyValue";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import { EventsKeeper } from "./EventsKeeper";
import { nameOfQuestion, roundsOf } from "./questionRounds";

const caption = {} as QuizEventType["caption"];

test.each([
  ["a word", "C WQ4 WQ5 WQ6 SWQ", undefined, false],
  ["a Chinese word", "C WQ1 WQ2 WQ3 WQ4 WQ5 WQ6 SWQ", undefined, true],
  ["a sentence", "CQ4 CQ5 CQ6 SCQ", caption, false],
  ["a Chinese sentence", "CQ1 CQ2 CQ3 CQ4 CQ5 CQ6 SCQ", caption, true],
])(
  "the questions that developers can choose for %s are %s",
  (_name, names, asked, isWithTranscription) => {
    const rounds = roundsOf(asked !== undefined, isWithTranscription);
    expect(rounds.map((round) => nameOfQuestion({ caption: asked, round })).join(" ")).toBe(names);
  },
);

test("a quiz on a sentence starts with a question, because only words have a card", () => {
  expect(nameOfQuestion({ caption, round: 0 })).toBe("CQ4");
});

test("a developer's quiz is stored for each language pair, and is empty if the stored data is invalid", () => {
  const key = "en-en_devtoolsCustomEventsListStorageKey";
  keyValueStore.set(key, "[{");
  const keeper = new EventsKeeper();
  expect(keeper.load()).toEqual([]);
  keeper.update([{ round: 5 } as QuizEventType]);
  expect(keyValueStore.get(key)).toBe('[{"round":5}]');
  expect(new EventsKeeper().load()).toEqual([{ round: 5 }]);
});
