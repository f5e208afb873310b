/*
 * Checks that a copied page still has its getter `first`, and that changing the original's nested
 * date doesn't reach the copy.
 */
import { Cloneable } from "./Cloneable";

class Page {
  filters = [{ since: new Date(5) }];
  get first() {
    return this.filters[0];
  }
}

test("a deep copy keeps the class and shares nothing with the original", () => {
  const page = new Page();
  const copy = Cloneable.deepCopy(page);
  page.filters[0]?.since.setTime(9);
  expect(copy.first?.since).toEqual(new Date(5));
});
