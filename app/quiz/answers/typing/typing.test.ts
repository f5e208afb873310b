import { QuizAnswerType } from "../../events/QuizAnswerType";
import { word } from "../../testing/records";
import { LetterTiles } from "./LetterTiles";
import { QuizAnswer } from "./QuizAnswer";
import { revealNextLetter } from "./revealNextLetter";

const { CORRECT, INCORRECT, NONE, PARTIALLY_CORRECT, WARNING } = QuizAnswerType;

test.each([
  ["ice cream", " ICE-cream! ", CORRECT, CORRECT],
  ["ice cream", "ice creams", INCORRECT, INCORRECT],
  ["ice cream", "?!", NONE, NONE],
  ["café", "cafe", WARNING, WARNING],
  ["café", "caf", INCORRECT, PARTIALLY_CORRECT],
  ["l’été", "l'ete", WARNING, WARNING],
  ["niño", "nin", INCORRECT, WARNING],
  ["hǎo", "好", CORRECT, CORRECT],
])(
  "checks a whole word: the answer is '%s', the learner types '%s'",
  (answer, typed, whenChecked, whileTyping) => {
    const definition = word(1, { traditional: "好", simplified: "好", pinyin: "hǎo" });
    const checker = new QuizAnswer({ answer, definition }, { isUseAdditionalCheckVariants: true });
    expect([checker.checkCorrect(typed), checker.checkCorrectPartially(typed)]).toEqual([
      whenChecked,
      whileTyping,
    ]);
  },
);

test.each([
  ["Hund", "hund", "++++", CORRECT],
  ["l'homme", "lhomne", "++++-+", INCORRECT],
  ["ab...cd", "abc", "+++-", INCORRECT],
  ["él", "el", "~+", PARTIALLY_CORRECT],
  ["мо\u0301ре", "море", "++++", CORRECT],
  ["Straße", "strase", "++++-+", INCORRECT],
  ["がく", "かく", "~+", PARTIALLY_CORRECT],
])(
  "checks each letter: the answer is '%s', the learner types '%s'",
  (answer, typed, letters, verdict) => {
    const tiles = new LetterTiles(answer);
    const signs = { [CORRECT]: "+", [PARTIALLY_CORRECT]: "~", [INCORRECT]: "-" };
    const judged = tiles.judge(typed).map((one) => signs[one as keyof typeof signs]);
    expect([judged.join(""), tiles.checkAnswer(typed)]).toEqual([letters, verdict]);
  },
);

/** The "|" is the caret, before and after the change. */
test.each([
  ["casa", "ca|", "cas", "cas|"],
  ["a b-c", "a|", "a b", "ab|"],
  ["pijama", "p |", "p j", "p j|"],
  ["pijama", "p| jama", "pi jama", "pi|jama"],
  ["pijama", "pi|jama", "pjama", "p| jama"],
  ["pijama", "pijama|", "pijam", "pijam|"],
  ["casa", "|casa", "xcasa", "x|asa"],
  ["casa", "casa|", "casax", "casx|"],
  ["casa", "ca|s", "ca s", "ca|s"],
  ["canción", "c|aac", "caaac", "ca|ac"],
  ["canción", "ca|ac", "cac", "c| ac"],
  ["casa", "|", "casa blanca", "casa|"],
  ["かさ", "か|", "かsh", "かsh|"],
  ["かさ", "かsh|", "かし", "かし|"],
])(
  "for the answer '%s', changing the text from '%s' to '%s' results in '%s' (| is the cursor)",
  (answer, before, typed, kept) => {
    const { text, caret } = new LetterTiles(answer).edit(
      before.replace("|", ""),
      typed,
      before.indexOf("|"),
    );
    expect(`${text.slice(0, caret)}|${text.slice(caret)}`.trimEnd()).toBe(kept);
  },
);

test("tapped letters fill the gaps first, and are deleted from the end", () => {
  const tiles = new LetterTiles("casa");
  expect(tiles.put("c sa", "a")).toBe("casa");
  expect(tiles.put("casa", "a")).toBe("casa");
  expect(tiles.removeLast("c s")).toBe("c");
  expect(tiles.judgeEntered("c x")).toEqual([CORRECT, NONE, INCORRECT, NONE]);
});

test.each([
  ["a estas horas", "aesteshoras", "a estes horas"],
  ["a estas horas", "aestas", "a estas"],
  ["a estas horas", " e tas", "_ e_tas"],
  ["a estas horas", "", ""],
])("for the answer '%s', the letters '%s' are shown as '%s'", (answer, text, read) => {
  expect(new LetterTiles(answer).place(text)).toBe(read);
});

test("the keyboard has each letter of the answer once, and no others", () => {
  expect([...new LetterTiles("Banana, ¡no!").getKeys()].sort()).toEqual(["a", "b", "n", "o"]);
});

test("hints reveal letters from the beginning, and the learner's other letters only stay if the answer has letter tiles", () => {
  const tiles = new LetterTiles("Casa");
  expect([tiles.reveal("xyz", 1), tiles.reveal("", 3)]).toEqual(["cyz", "cas"]);
  expect(revealNextLetter("Cx", "Casa")).toEqual({ text: "Ca", isLastHint: true });
  expect(revealNextLetter("casa", "Casa")).toEqual({ text: "C", isLastHint: true });
  expect(revealNextLetter("no", "no...sé")).toEqual({ text: "no ", isLastHint: false });
});
