import { checkContent } from "./load";

test("the sample content has no faults", () => {
  const faults = checkContent().map(({ file, line, message }) => `${file}:${line} ${message}`);
  expect(faults).toEqual([]);
});
