/*
 * Loads each animation and checks its format version, length and layers.
 */
import { ANIMATIONS } from "./ANIMATIONS";

test.each(Object.entries(ANIMATIONS))("%s is a valid animation", async (_name, load) => {
  const { v, op, layers } = (await load()).default;
  expect(v).toBe("5.5.7");
  expect(op).toBeGreaterThan(0);
  expect(layers).not.toHaveLength(0);
});
