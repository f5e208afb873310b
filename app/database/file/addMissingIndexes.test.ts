/*
 * Checks that addMissingIndexes cleans up duplicate rows before it adds its unique indexes, and
 * that a later insert then replaces the row with the same key.
 */
import { CurrentDatabase } from "../CurrentDatabase";
import { DatabaseFactory } from "../DatabaseFactory";
import { fillDatabase } from "../testing/fillDatabase";
import { installDatabase } from "../testing/installDatabase";
import { DatabaseInsertHelper } from "../writing/DatabaseInsertHelper";
import { addMissingIndexes } from "./addMissingIndexes";

afterAll(() => DatabaseFactory.forceCloseDatabase());

test("adding a missing unique index keeps only the latest of duplicate rows", async () => {
  await installDatabase();
  // A table that still has a unique index over these columns is skipped by addMissingIndexes,
  // which would then remove no duplicates.
  for (const key of ["QVExample_definition_uuid", "QVVocab_user_definition"])
    await CurrentDatabase.execute(`DROP INDEX ${key}`);
  await fillDatabase({
    QVExample: [
      { definition: 1, uuid: "a", engtext: "old" },
      { definition: 1, uuid: "a", engtext: "new" },
      { definition: 2, uuid: "a" },
      { definition: 2, uuid: null },
      { definition: 2, uuid: null },
    ],
    QVVocab: [
      { user: 7, definition: 1, adddate: 9, isvisible: 0 },
      { user: 7, definition: 1, adddate: 5, isvisible: 1 },
      { user: 8, definition: 1, adddate: 5, isvisible: 1 },
    ],
  });
  const path = (await DatabaseFactory.getPathToCurrentDatabase()) ?? "";
  await DatabaseFactory.forceCloseDatabase();
  await addMissingIndexes(path);
  const inserter = new DatabaseInsertHelper(await CurrentDatabase.get());
  await inserter.insertFields("QVExample", ["definition", "uuid", "engtext"], [[1, "a", "newer"]]);
  // "old" went as a duplicate and "new" was replaced by the insert. The three rows of definition 2
  // stay, because NULL uuids don't count as duplicates.
  expect(await CurrentDatabase.getColumn("SELECT engtext FROM QVExample ORDER BY pk DESC")).toEqual(
    ["newer", null, null, null],
  );
  // For user 7, adddate 9 beats 5, although that row was inserted first.
  expect(
    await CurrentDatabase.getList("SELECT user, isvisible FROM QVVocab ORDER BY user"),
  ).toEqual([
    { user: 7, isvisible: 0 },
    { user: 8, isvisible: 1 },
  ]);
});
