/*
 * Checks the text and list helpers against fixed inputs and expected results. Each table runs one
 * helper with a row per edge case, while the plain tests cover several small helpers at once. No
 * case depends on the result of another.
 */
import { ArrayHelper } from "./ArrayHelper";
import { StringHelper } from "./StringHelper";

// Numbers with leading zeros aren't placeholders. Inserted values aren't searched again, so "{1}"
// stays although "b" is there, and "$&" has no special meaning because the replacement is a
// function. Null counts as a missing value.
test.each([
  ["{0} of {1}", [3], "3 of {1}"],
  ["{01}{00}", ["a"], "{01}{00}"],
  ["{0}{0}", ["a"], "aa"],
  ["Hi {0}", ["{1}", "b"], "Hi {1}"],
  ["{0}", ["$&"], "$&"],
  ["{0} {1}", [1.5, null], "1.5 {1}"],
])("formats %j with %j as %j", (text, values, expected) => {
  expect(StringHelper.format(text, ...values)).toBe(expected);
});

// Only the ends are trimmed and the pattern leaves whitespace alone, so the inner space makes "!
// ?" false.
test.each([
  ["", true],
  ["  ", true],
  ["!?", true],
  ["—", true],
  ["! ?", false],
  ["a!", false],
  ["2", false],
  ["ー", false],
  ["ª½Ⅷ", false],
  ["。〜", true],
])("%j is punctuation: %s", (text, expected) => {
  expect(StringHelper.isPunctuation(text)).toBe(expected);
});

// The text comes last because the title uses just the first two values, and some of these texts
// would be invisible in it.
test.each([
  ["a combining accent", true, "\u0301"],
  ["a combining iota", false, "\u0345"],
  ["an emoji with invisible characters", true, "😀\u00ad\ue000"],
  ["a letter added in Unicode 16.0", false, "\u{10D4A}"],
  ["a letter added in Unicode 17.0, which isn't supported yet,", true, "\u{16EA0}"],
])("%s is punctuation: %s", (_name, expected, text) => {
  expect(StringHelper.isPunctuation(text)).toBe(expected);
});

// Case isn't ignored, so "A" and "a" differ. The diacritics include the voicing mark split off
// from "が" and the long vowel mark "ー".
test.each([
  [undefined, "a", "unknown"],
  ["", "", "full-correct"],
  ["e", "é", "almost-correct"],
  ["が", "か", "almost-correct"],
  ["コーヒー", "コヒ", "almost-correct"],
  ["A", "a", "full-incorrect"],
])("comparing %j with %j returns %s", (first, second, expected) => {
  expect(StringHelper.compareWithAccents(first, second)).toBe(expected);
});

test('comparing "é" with "e" and a combining accent returns almost-correct', () => {
  expect(StringHelper.compareWithAccents("é", "e\u0301")).toBe("almost-correct");
});

test("text helpers remove accents, punctuation and extra spaces, and shorten long texts", () => {
  expect(StringHelper.prepareFormattedString("L'été, c'est ça !")).toBe("létécestça");
  // A separate combining accent is removed as punctuation, while the single character "é" above
  // stays as a letter.
  expect(StringHelper.prepareFormattedString("e\u0301")).toBe("e");
  // Only U+0300 to U+036F are removed, so the Japanese voicing mark U+3099 remains.
  expect(StringHelper.removeAccents("ñandú が")).toBe("nandu か\u3099");
  // A run of curly apostrophes becomes one, but a straight one isn't part of the run.
  expect(StringHelper.normalizeApostrophes("it’’s '’")).toBe("it's ''");
  expect(StringHelper.removeExtraWhitespaces("  a \n b  ")).toBe("a b");
  expect(StringHelper.replaceEllipsis("a....b")).toBe("a .b");
  expect(StringHelper.limitedText("😀bcdef", 3)).toBe("😀bc...");
});

test.each([
  ["ana.maria+1@mail.example.org", true],
  ["`_{}@a-.bc", true],
  ["ana@example", false],
  ["ana@example..org", false],
  ["ana@example.org\n", false],
  ["ana@example.c1", false],
  ["aña@example.org", false],
])("%j is an email address: %s", (text, expected) => {
  expect(StringHelper.getEmailRegex().test(text)).toBe(expected);
});

test("shuffling a word returns the same letters, in a different order if possible", () => {
  // "ab" has just one other order, so this result is certain despite the randomness.
  expect(["a", "aa", "ab"].map(StringHelper.shuffle)).toEqual(["a", "aa", "ba"]);
  const shuffled = StringHelper.shuffle("wörter");
  expect(shuffled).not.toBe("wörter");
  expect([...shuffled].sort()).toEqual([..."wörter"].sort());
});

test("lists can be filled up to a maximum, split into chunks, and sampled", () => {
  expect(ArrayHelper.addUnique([1, 1, 2], [2, 3, 4], 3)).toEqual([1, 2, 3]);
  // A list that is already longer than the maximum isn't cut.
  expect(ArrayHelper.addUnique([1, 2, 3, 4], [5], 3)).toEqual([1, 2, 3, 4]);
  expect(ArrayHelper.splitArrayToChunks([1, 2, 3, 4, 5], 2)).toEqual([[1, 2], [3, 4], [5]]);
  expect(ArrayHelper.randomElements([1, 2, 3], 5).sort()).toEqual([1, 2, 3]);
  expect(ArrayHelper.getRandomElement([])).toBeUndefined();
});
