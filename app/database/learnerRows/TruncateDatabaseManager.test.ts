/*
 * Checks that an error during the deletion reaches the caller and leaves the learner's rows in
 * place.
 */
import { CurrentDatabase } from "../CurrentDatabase";
import { DatabaseFactory } from "../DatabaseFactory";
import { fillDatabase } from "../testing/fillDatabase";
import { installDatabase } from "../testing/installDatabase";
import { TruncateDatabaseManager } from "./TruncateDatabaseManager";

afterAll(() => DatabaseFactory.forceCloseDatabase());

test("deleting the learner's data on a full disk fails and deletes nothing", async () => {
  await installDatabase();
  await fillDatabase({ QVRating: [{ entity: 3 }], QVVocab: [{ definition: 3 }] });
  // `ROLLBACK` ends the whole transaction, as a full disk can, whereas `ABORT` would only undo the
  // failed statement. The rating row is needed, because the trigger fires once per deleted row.
  await CurrentDatabase.execute(
    "CREATE TRIGGER fill BEFORE DELETE ON QVRating BEGIN SELECT RAISE(ROLLBACK, 'disk is full'); END",
  );
  await expect(new TruncateDatabaseManager().truncateUserDatabaseData()).rejects.toThrow("full");
  expect(await CurrentDatabase.getColumn("SELECT definition FROM QVVocab")).toEqual([3]);
});
