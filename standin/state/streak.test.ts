import { dayAfter, streakOf } from "./streak";

const FIRST = "2026-10-30";

/**
 * `story` has one character for each day up to today: "r" if the goal was reached, a capital letter
 * if a freeze was bought.
 */
function streakAfter(story: string) {
  const daysWith = (letters: RegExp) =>
    new Set(
      [...story].flatMap((day, index) => (letters.test(day) ? [dayAfter(FIRST, index)] : [])),
    );
  return streakOf({
    reached: daysWith(/r/i),
    freezes: daysWith(/[RF]/),
    first: FIRST,
    today: dayAfter(FIRST, story.length - 1),
  });
}

test.each([
  ["a day that isn't over doesn't end the streak", "rr-", { days: 2, best: 2, isFrozen: false }],
  ["a missed day ends the streak", "rr-r", { days: 1, best: 2, isFrozen: false }],
  [
    "a streak freeze covers the day on which it was bought",
    "rrF-",
    { days: 2, best: 2, isFrozen: false },
  ],
  ["a streak freeze covers the next missed day", "rRr-r", { days: 4, best: 4, isFrozen: false }],
  ["a streak freeze covers only one missed day", "rR---", { days: 0, best: 2, isFrozen: false }],
  [
    "a streak freeze isn't used up while there is no streak",
    "F-r",
    { days: 1, best: 1, isFrozen: true },
  ],
])("%s", (_name, story, expected) => {
  expect(streakAfter(story)).toEqual(expected);
});
