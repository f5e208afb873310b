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
])("for '%s' the word '%s' is judged", (answer, typed, whenChecked, whileTyping) => {
  const definition = word(1, { traditional: "好", simplified: "好", pinyin: "hǎo" });
  const checker = new QuizAnswer({ answer, definition }, { isUseAdditionalCheckVariants: true });
  expect([checker.checkCorrect(typed), checker.checkCorrectPartially(typed)]).toEqual([
    whenChecked,
    whileTyping,
  ]);
});

test.each([
  ["Hund", "hund", "++++", CORRECT],
  ["l'homme", "lhomne", "++++-+", INCORRECT],
  ["ab...cd", "abc", "+++-", INCORRECT],
  ["él", "el", "~+", PARTIALLY_CORRECT],
  ["мо\u0301ре", "море", "++++", CORRECT],
  ["Straße", "strase", "++++-+", INCORRECT],
  ["がく", "かく", "~+", PARTIALLY_CORRECT],
])("letter by letter '%s' is compared with '%s'", (answer, typed, letters, verdict) => {
  const tiles = new LetterTiles(answer);
  const signs = { [CORRECT]: "+", [PARTIALLY_CORRECT]: "~", [INCORRECT]: "-" };
  const judged = tiles.judge(typed).map((one) => signs[one as keyof typeof signs]);
  expect([judged.join(""), tiles.checkAnswer(typed)]).toEqual([letters, verdict]);
});

/** The bar is the caret before the key. */
test.each([
  ["casa", "ca|", "cas", "cas"],
  ["a b-c", "a|", "a b", "ab"],
  ["casa", "cas|a", "casxa", "casx"],
  ["casa", "|casa", "xcasa", "xasa"],
  ["casa", "casa|", "casax", "casx"],
  ["casa", "|", "casa blanca", "casa"],
  ["かさ", "か|", "かsh", "かsh"],
])("for '%s' the field '%s' that becomes '%s' keeps '%s'", (answer, before, typed, kept) => {
  const caret = before.indexOf("|");
  expect(new LetterTiles(answer).accept(before.replace("|", ""), typed, caret)).toBe(kept);
});

test.each([
  ["a estas horas", "aesteshoras", "a estes horas"],
  ["a estas horas", "aestas", "a estas"],
  ["a estas horas", "", ""],
])("for '%s' the letters '%s' are read as '%s'", (answer, text, read) => {
  expect(new LetterTiles(answer).place(text)).toBe(read);
});

test("the keyboard has each letter of the answer once, and no other", () => {
  expect([...new LetterTiles("Banana, ¡no!").getKeys()].sort()).toEqual(["a", "b", "n", "o"]);
});

test("hints give all but the last letter, and keep what was entered behind them", () => {
  const tiles = new LetterTiles("Casa");
  expect([tiles.reveal("xyz", 1), tiles.reveal("", 3)]).toEqual(["cyz", "cas"]);
  expect(revealNextLetter("Cx", "Casa")).toEqual({ text: "Ca", isLastHint: true });
  expect(revealNextLetter("casa", "Casa")).toEqual({ text: "C", isLastHint: true });
  expect(revealNextLetter("no", "no...sé")).toEqual({ text: "no ", isLastHint: false });
});
