import { checkContent, loadPair } from "./load";

test("the sample content has no faults", () => {
  const faults = checkContent().map(({ file, line, message }) => `${file}:${line} ${message}`);
  expect(faults).toEqual([]);
});

test("a note may hold colons", () => {
  const word = loadPair("fr-en").definitions.find(({ simplified }) => simplified === "besoin");
  expect(word?.note).toBe('"vous avez besoin de": you need');
});
