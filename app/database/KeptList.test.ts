/*
 * Checks when KeptList reads its list again: after a write to a table of the query or a rollback,
 * but not after writes to other tables or statements that leave rows alone.
 */
import { KeptList } from "./KeptList";

const QUERY = "SELECT d.pk AS id FROM QVVocab v INNER JOIN QVDefinition d ON (d.pk = v.definition)";

test.each([
  ["INSERT OR REPLACE INTO qvvocab (pk) VALUES (?)", true],
  ["DELETE FROM QVDefinition WHERE pk = 1", true],
  ["UPDATE QVVocab SET isvisible = 0", true],
  ["INSERT INTO QVFluency SELECT 1 FROM QVVocab", false],
  ["SAVEPOINT scope1", false],
  ["COMMIT;", false],
  ["ROLLBACK TO scope1", true],
  ["WITH known AS (SELECT 1) DELETE FROM QVVocab", true],
])("%s: the list is read again: %s", async (statement, isReadAgain) => {
  const list = new KeptList();
  const read = vi.fn(async () => [{ id: 1 }]);
  const [record] = await list.get(QUERY, [], read);
  // Changes the returned copy. The kept row must still have id 1, even where the list isn't read
  // again.
  if (record) record.id = 2;
  list.noteWrite(statement);
  expect(await list.get(QUERY, [], read)).toEqual([{ id: 1 }]);
  expect(read).toHaveBeenCalledTimes(isReadAgain ? 2 : 1);
});

test("a list that is written to while it is read is read again, and so is one that failed", async () => {
  const list = new KeptList();
  const first = list.get(QUERY, [], async () => [{ id: 1 }]);
  // Raises the count for qvvocab while the read is running, so the next key differs from the kept
  // one.
  list.noteWrite("DELETE FROM QVVocab");
  await first;
  const failing = list.get(QUERY, [], () => Promise.reject(new Error("disk")));
  await expect(failing).rejects.toThrow("disk");
  expect(await list.get(QUERY, [], async () => [{ id: 3 }])).toEqual([{ id: 3 }]);
});
