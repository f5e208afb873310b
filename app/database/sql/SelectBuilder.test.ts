/*
 * Checks the text and the bound values that the builders produce, without running them in a
 * database.
 */
import { DeleteBuilder } from "./DeleteBuilder";
import { SelectBuilder } from "./SelectBuilder";

// The calls are deliberately out of order, with the limit first and the table last.
test("SQL clauses are in the right order, whatever the order of the method calls", () => {
  const inner = new SelectBuilder().from("QVWord", "w").field("w.caption").where("w.pk > ?", 5);
  const statement = new SelectBuilder()
    .limit(20)
    .where("a.x = ? OR a.y = ?", "O'Neil", null)
    .where("a.pk IN (?)", [1, 2])
    .where("a.pk IN (?)", inner)
    .order("a.x", false)
    .left_join("QVCaption", "c", "c.pk = a.caption AND c.audio = ?", 7)
    .field("a.x", "X")
    .from("QVContent", "a")
    .toStatement();
  // The clauses are joined by line breaks, so white space is reduced to single spaces before the
  // comparison.
  expect(statement.text.replace(/\s+/g, " ")).toBe(
    'SELECT a.x AS "X" FROM QVContent a LEFT JOIN QVCaption c ON (c.pk = a.caption AND c.audio = ?)' +
      " WHERE (a.x = ? OR a.y = ?) AND (a.pk IN (?,?))" +
      " AND (a.pk IN (SELECT w.caption FROM QVWord w WHERE (w.pk > ?)))" +
      " ORDER BY a.x DESC LIMIT ?",
  );
  // The values follow the "?" in the text, not the calls: the 7 of the join comes first, and the
  // limit of 20 last. The list adds 1 and 2, the subquery 5.
  expect(statement.values).toEqual([7, "O'Neil", null, 1, 2, 5, 20]);
});

// SQLite accepts an empty list and finds nothing in it, so this statement deletes no rows.
test('an empty list becomes "IN ()"', () => {
  expect(new DeleteBuilder().from("QVVocab").where("pk IN (?)", []).toStatement()).toEqual({
    text: "DELETE FROM QVVocab WHERE (pk IN ())",
    values: [],
  });
});
