/*
 * Tests which question rounds a developer can choose, how they are named, and how a custom quiz is
 * stored. Rounds are compared by their names, so the first test covers `roundsOf` and
 * `nameOfQuestion` together.
 */
import { keyValueStore } from "@/platform/keyValue";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import { EventsKeeper } from "./EventsKeeper";
import { nameOfQuestion, roundsOf } from "./questionRounds";

/**
 * An empty object is enough, because `nameOfQuestion` only checks whether there is a caption.
 */
const caption = {} as QuizEventType["caption"];

test.each([
  [
    "a card, questions 4 to 6 and a speaking question for a word",
    "C WQ4 WQ5 WQ6 SWQ",
    undefined,
    false,
  ],
  [
    "a card, questions 1 to 6 and a speaking question for a Chinese word",
    "C WQ1 WQ2 WQ3 WQ4 WQ5 WQ6 SWQ",
    undefined,
    true,
  ],
  ["questions 4 to 6 and a speaking question for a sentence", "CQ4 CQ5 CQ6 SCQ", caption, false],
  [
    "questions 1 to 6 and a speaking question for a Chinese sentence",
    "CQ1 CQ2 CQ3 CQ4 CQ5 CQ6 SCQ",
    caption,
    true,
  ],
])("developers can choose %s", (_name, names, asked, isWithTranscription) => {
  const rounds = roundsOf(asked !== undefined, isWithTranscription);
  expect(rounds.map((round) => nameOfQuestion({ caption: asked, round })).join(" ")).toBe(names);
});

test("a quiz on a sentence starts with a question instead of a card", () => {
  // Round 0 is the card's round. A sentence has no card, so the name is that of the first written
  // question, 4, and not "CQ0".
  expect(nameOfQuestion({ caption, round: 0 })).toBe("CQ4");
});

test("a developer's quiz can be stored even if the previous one is damaged", () => {
  const key = "en-en_devtoolsCustomEventsListStorageKey";
  // Broken JSON must count as an empty list. The second keeper then shows that the new quiz is
  // read from storage.
  keyValueStore.set(key, "[{");
  const keeper = new EventsKeeper();
  expect(keeper.load()).toEqual([]);
  keeper.update([{ round: 5 } as QuizEventType]);
  expect(keyValueStore.get(key)).toBe('[{"round":5}]');
  expect(new EventsKeeper().load()).toEqual([{ round: 5 }]);
});
