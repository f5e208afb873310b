/*
 * Tests the order in which `Translation` looks for a text: in the learner's language, in English,
 * and then the text itself. Small dictionaries replace the real ones. The tests share one
 * `Translation`, so English is restored after each.
 */
import { Language } from "./Language";
import { showTextsIn } from "./showTextsIn";
import { Translation } from "./Translation";

vi.mock("./dictionaries/en", () => ({
  en: () => ({ "Do %1%this%1%": "Do this", "%1%this%1%": "this" }),
}));
vi.mock("./dictionaries/ja", () => ({
  ja: () => ({ "{0} of {1}": "{1}のうち{0}", "%1%this%1%": "これ" }),
}));

const speaks = (locale: string) => showTextsIn({ ...new Language(), locale });
afterEach(() => speaks("en"));

test("texts stay in English if there is no translation", async () => {
  const translation = Translation.getCurrent();
  expect(translation.translateFormat("{0} of {1}", 1, 3)).toBe("1 of 3");
  await speaks("ja");
  expect(translation.translateFormat("{0} of {1}", 1, 3)).toBe("3のうち1");
  expect(translation.translateFormat("Back")).toBe("Back");
  // Every plain object inherits a `constructor`, so a lookup that didn't check for own keys would
  // find a function here.
  expect(translation.translateFormat("constructor")).toBe("constructor");
  await speaks("xx");
  // There is no dictionary for "xx", so the Japanese one stays in use.
  expect(translation.translateFormat("{0} of {1}", 1, 3)).toBe("3のうち1");
});

test("markers such as %1% aren't shown", async () => {
  const texts = ["Do %1%this%1%", "%1%this%1%"];
  const shown = () => texts.map((text) => Translation.getCurrent().translate(text));
  expect(shown()).toEqual(["Do this", "this"]);
  await speaks("ja");
  // The Japanese dictionary has only the phrase, so the sentence comes from the English one.
  expect(shown()).toEqual(["Do this", "これ"]);
});
