import { ANIMATIONS } from "./ANIMATIONS";

test.each(Object.entries(ANIMATIONS))("%s is a document that can play", (_name, read) => {
  const { v, op, layers } = read();
  expect(v).toBe("5.5.7");
  expect(op).toBeGreaterThan(0);
  expect(layers).not.toHaveLength(0);
});
