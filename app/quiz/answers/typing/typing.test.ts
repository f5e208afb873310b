/*
 * Runs examples through the checkers for typed answers: the whole-word check of a text field, the
 * letter-by-letter check of the tiles, and the hints for both. Most cases are table rows whose
 * wording becomes the test name, so a failing row tells which rule broke. Each test builds its own
 * objects from the answer, so the cases don't depend on one another or on their order.
 */
import { QuizAnswerType } from "../../events/QuizAnswerType";
import { word } from "../../testing/records";
import { LetterTiles } from "./LetterTiles";
import { QuizAnswer } from "./QuizAnswer";
import { revealNextLetter } from "./revealNextLetter";

const { CORRECT, INCORRECT, NONE, PARTIALLY_CORRECT, WARNING } = QuizAnswerType;

test.each([
  [" ICE-cream! ", "ice cream", "right", CORRECT, CORRECT],
  ["ice creams", "ice cream", "wrong", INCORRECT, INCORRECT],
  ["?!", "ice cream", "treated as no answer", NONE, NONE],
  ["cafe", "café", "right except for the accent", WARNING, WARNING],
  ["caf", "café", "incomplete, but right so far", INCORRECT, PARTIALLY_CORRECT],
  ["l'ete", "l’été", "right except for the accents", WARNING, WARNING],
  ["nin", "niño", "incomplete, but right so far except for the accent", INCORRECT, WARNING],
  ["好", "hǎo", "right", CORRECT, CORRECT],
])(
  "the typed text %j for the answer %j is %s",
  (typed, answer, _verdict, whenChecked, whileTyping) => {
    // All rows share this definition, so "好" is accepted for the answer "hǎo" through the written
    // forms, although the two texts have nothing in common.
    const definition = word(1, { traditional: "好", simplified: "好", pinyin: "hǎo" });
    // The option is set explicitly because its default depends on the current language.
    const checker = new QuizAnswer({ answer, definition }, { isUseAdditionalCheckVariants: true });
    // For "nin", the finished check fails. While typing, "niño" doesn't start with "nin" either,
    // but "nino" does once accents are removed, hence `WARNING`.
    expect([checker.checkCorrect(typed), checker.checkCorrectPartially(typed)]).toEqual([
      whenChecked,
      whileTyping,
    ]);
  },
);

// An accent that NFC can merge into its letter, as in "él", is judged. The stress mark in "мо́ре"
// stays a separate code point, and `judge` compares just the first code point of each letter, so
// typing without it is fully right.
test.each([
  ["hund", "Hund", "is right", "++++", CORRECT],
  ["lhomne", "l'homme", "has one wrong letter", "++++-+", INCORRECT],
  ["abc", "ab...cd", "has one missing letter", "+++-", INCORRECT],
  ["el", "él", "lacks only an accent", "~+", PARTIALLY_CORRECT],
  ["море", "мо\u0301ре", "is right", "++++", CORRECT],
  ["strase", "Straße", "has one wrong letter", "++++-+", INCORRECT],
  ["かく", "がく", "lacks only a diacritic", "~+", PARTIALLY_CORRECT],
])("the text %j on letter tiles for %j %s", (typed, answer, _verdict, letters, verdict) => {
  const tiles = new LetterTiles(answer);
  // `NONE` needs no sign, because `judge` counts a missing letter as wrong: the fourth letter of
  // "ab...cd" gives "-".
  const signs = { [CORRECT]: "+", [PARTIALLY_CORRECT]: "~", [INCORRECT]: "-" };
  const judged = tiles.judge(typed).map((one) => signs[one as keyof typeof signs]);
  expect([judged.join(""), tiles.checkAnswer(typed)]).toEqual([letters, verdict]);
});

/** The "|" is the cursor, before and after the change. */
test.each([
  ["a letter typed at the end is added", "casa", "ca|", "cas", "cas|"],
  ["a space typed between the words of an answer is left out", "a b-c", "a|", "a b", "ab|"],
  ["a gap stays if a letter is typed after it", "pijama", "p |", "p j", "p j|"],
  ["a letter typed in a gap fills the gap", "pijama", "p| jama", "pi jama", "pi|jama"],
  ["a letter deleted in the middle leaves a gap", "pijama", "pi|jama", "pjama", "p| jama"],
  ["a letter deleted at the end leaves no gap", "pijama", "pijama|", "pijam", "pijam|"],
  ["a typed letter replaces the letter after the cursor", "casa", "|casa", "xcasa", "x|asa"],
  [
    "a letter typed after a complete answer replaces the last letter",
    "casa",
    "casa|",
    "casax",
    "casx|",
  ],
  ["a space typed between two letters is ignored", "casa", "ca|s", "ca s", "ca|s"],
  [
    "a typed letter replaces the letter after the cursor even if it is the same letter",
    "canción",
    "c|aac",
    "caaac",
    "ca|ac",
  ],
  [
    "deleting one of two equal letters leaves a gap at the cursor",
    "canción",
    "ca|ac",
    "cac",
    "c| ac",
  ],
  ["a pasted text is cut to the length of the answer", "casa", "|", "casa blanca", "casa|"],
  ["Latin letters stay while a Japanese character is being typed", "かさ", "か|", "かsh", "かsh|"],
  [
    "Latin letters are replaced by the finished Japanese character",
    "かさ",
    "かsh|",
    "かし",
    "かし|",
  ],
])("%s", (_, answer, before, typed, kept) => {
  // For "pi|jama" the caret is 2. After "pjama" is typed, the four letters behind the caret still
  // match, so the change is the "i" at index 1. It becomes a gap, and the caret moves to 1.
  const { text, caret } = new LetterTiles(answer).edit(
    before.replace("|", ""),
    typed,
    before.indexOf("|"),
  );
  // Gaps at the end don't count here: deleting the last letter of "pijama" gives "pijam" plus a
  // space, which is trimmed before comparing.
  expect(`${text.slice(0, caret)}|${text.slice(caret)}`.trimEnd()).toBe(kept);
});

test("a tapped letter fills the first gap", () => {
  const tiles = new LetterTiles("casa");
  expect(tiles.put("c sa", "a")).toBe("casa");
  // The first open place is 4, which is past the last tile, so the text stays as it is.
  expect(tiles.put("casa", "a")).toBe("casa");
  // Removing "s" also drops the gap before it.
  expect(tiles.removeLast("c s")).toBe("c");
});

test("letters that are still missing aren't marked as wrong", () => {
  expect(new LetterTiles("casa").judgeEntered("c x")).toEqual([CORRECT, NONE, INCORRECT, NONE]);
});

test.each([
  ["aesteshoras", "a estes horas"],
  ["aestas", "a estas"],
  [" e tas", "_ e_tas"],
  ["", ""],
])('the typed letters %j are shown as %j if the answer is "a estas horas"', (text, read) => {
  // Only tiles up to the last typed letter are shown, so "aestas" ends before the second space.
  // For an empty text no tile matches index -1, and nothing is shown.
  expect(new LetterTiles("a estas horas").place(text)).toBe(read);
});

test("the keyboard has each letter of the answer exactly once", () => {
  // Sorting makes the shuffled keys comparable. "B" and "b" would share one key, as letters are
  // put in lower case first.
  expect([...new LetterTiles("Banana, ¡no!").getKeys()].sort()).toEqual(["a", "b", "n", "o"]);
});

test("a hint on letter tiles reveals the first letters", () => {
  const tiles = new LetterTiles("Casa");
  expect([tiles.reveal("xyz", 1), tiles.reveal("", 3)]).toEqual(["cyz", "cas"]);
});

test("a hint in a text field reveals the next letter", () => {
  // The comparison is case-sensitive, so "casa" has no right letter and the hint starts again at
  // "C". `isLastHint` depends on the typed length, mistakes included: "Cx" has 2 of 4 letters, and
  // 2 >= 4 - 2.
  expect(revealNextLetter("Cx", "Casa")).toEqual({ text: "Ca", isLastHint: true });
  expect(revealNextLetter("casa", "Casa")).toEqual({ text: "C", isLastHint: true });
  expect(revealNextLetter("no", "no...sé")).toEqual({ text: "no ", isLastHint: false });
});
