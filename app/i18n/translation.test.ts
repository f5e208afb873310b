import { Language } from "./Language";
import { markedSpans } from "./markedSpans";
import { Translation } from "./Translation";

vi.mock("./dictionaries", () => ({
  DICTIONARIES: {
    en: () => ({
      "Do %1%this%1% or %2%that%2%": "Do this or that",
      "%1%this%1%": "this",
      "%2%that%2%": "that",
      "Only %1%English%1%": "Only English",
      "%1%English%1%": "English",
    }),
    ja: () => ({
      "{0} of {1}": "{1}のうち{0}",
      "Do %1%this%1% or %2%that%2%": "あれかこれをしてください",
      "%1%this%1%": "これ",
      "%2%that%2%": "あれ",
    }),
  },
}));

const speaks = (locale: string) => Translation.getCurrent().update({ ...new Language(), locale });
afterEach(() => speaks("en"));

test("a text comes back in the learner's language, in English where it has no entry", () => {
  const translation = Translation.getCurrent();
  expect(translation.translateFormat("{0} of {1}", 1, 3)).toBe("1 of 3");
  speaks("ja");
  expect(translation.translateFormat("{0} of {1}", 1, 3)).toBe("3のうち1");
  expect(translation.translateFormat("Back")).toBe("Back");
  expect(translation.translateFormat("constructor")).toBe("constructor");
  speaks("xx");
  expect(translation.translateFormat("{0} of {1}", 1, 3)).toBe("3のうち1");
});

test("marked phrases are found where the translation has them", () => {
  const text = "Do %1%this%1% or %2%that%2%";
  expect(markedSpans(text)).toEqual([
    { text: "Do " },
    { text: "this", mark: 1 },
    { text: " or " },
    { text: "that", mark: 2 },
  ]);
  speaks("ja");
  expect(markedSpans(text)).toEqual([
    { text: "あれ", mark: 2 },
    { text: "か" },
    { text: "これ", mark: 1 },
    { text: "をしてください" },
  ]);
  expect(markedSpans("Only %1%English%1%")).toEqual([
    { text: "Only " },
    { text: "English", mark: 1 },
  ]);
});
