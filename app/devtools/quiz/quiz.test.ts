import { keyValueStore } from "@/platform/keyValue";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import { EventsKeeper } from "./EventsKeeper";
import { nameOfQuestion, roundsOf } from "./questionRounds";

const caption = {} as QuizEventType["caption"];

test.each([
  ["a word", undefined, false, "C WQ4 WQ5 WQ6 SWQ"],
  ["a Chinese word", undefined, true, "C WQ1 WQ2 WQ3 WQ4 WQ5 WQ6 SWQ"],
  ["a sentence", caption, false, "CQ4 CQ5 CQ6 SCQ"],
  ["a Chinese sentence", caption, true, "CQ1 CQ2 CQ3 CQ4 CQ5 CQ6 SCQ"],
])(
  "developers can choose from the right questions for %s",
  (_name, asked, isWithTranscription, names) => {
    const rounds = roundsOf(asked !== undefined, isWithTranscription);
    expect(rounds.map((round) => nameOfQuestion({ caption: asked, round })).join(" ")).toBe(names);
  },
);

test("a sentence starts with its first question, because only words have a card", () => {
  expect(nameOfQuestion({ caption, round: 0 })).toBe("CQ4");
});

test("a developer's quiz is stored for each language pair, and is empty if it can't be read", () => {
  const key = "en-en_devtoolsCustomEventsListStorageKey";
  keyValueStore.set(key, "[{");
  const keeper = new EventsKeeper();
  expect(keeper.load()).toEqual([]);
  keeper.update([{ round: 5 } as QuizEventType]);
  expect(keyValueStore.get(key)).toBe('[{"round":5}]');
  expect(new EventsKeeper().load()).toEqual([{ round: 5 }]);
});
