/*
 * Checks that an edit writes its row and its change log entry together or not at all. The tests
 * make edits fail at different points, then compare the IDs in both tables. They also cover edits
 * that meet other work: a second edit, a plain transaction, a nested edit and a change of
 * language.
 */
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { OfflineTrackType } from "@/database/changeLog/OfflineDataManager";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { installDatabase } from "@/database/testing/installDatabase";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { betweenTransactions, inTransaction } from "./inTransaction";

beforeEach(() => installDatabase());
afterAll(() => DatabaseFactory.forceCloseDatabase());

/**
 * With `isBroken`, the error comes after both writes, so only a rollback can remove them.
 */
const like = (id: number, isBroken = false) =>
  inTransaction(async ({ inserter, track }) => {
    await inserter.insertFields("QVLearning", ["pk", "isfavorite"], [[id, 1]]);
    await track(OfflineTrackType.FAVORITE, { id, type: "content", isAdd: true });
    if (isBroken) throw new Error("The third step failed");
  });

const written = async () => [
  await CurrentDatabase.getColumn("SELECT pk FROM QVLearning"),
  await CurrentDatabase.getColumn("SELECT obj_id FROM QVOfflineList"),
];

test.each([
  ["its row", "QVLearning"],
  ["its entry in the change log", "QVOfflineList"],
])("an edit is rolled back completely if %s can't be written", async (_, table) => {
  // The trigger rejects ID 1 only. If it sits on the log, the row in `QVLearning` has already been
  // inserted by then and has to be undone.
  await CurrentDatabase.execute(
    `CREATE TRIGGER full BEFORE INSERT ON ${table} WHEN new.${table === "QVLearning" ? "pk" : "obj_id"} = 1
     BEGIN SELECT RAISE(ABORT, 'The disk is full'); END`,
  );
  // Both edits start without waiting for each other, so the failure of the first must leave the
  // second intact.
  const [first, second] = await Promise.allSettled([like(1), like(2)]);
  expect([first.status, second.status]).toEqual(["rejected", "fulfilled"]);
  expect(await written()).toEqual([[2], [2]]);
});

test("a failed edit doesn't undo what another task is writing", async () => {
  const database = await CurrentDatabase.get();
  // Opened on the database itself, not through `inTransaction`. The failing edit is requested
  // while this is still open, and row 7 has to survive it.
  await database.inTransaction(async () => {
    await CurrentDatabase.execute("INSERT INTO QVLearning (pk) VALUES (7)");
    await expect(like(1, true)).rejects.toThrow("The third step failed");
  });
  expect(await written()).toEqual([[7], []]);
});

test("an edit inside another edit is rejected, and neither is written", async () => {
  const nested = inTransaction(async ({ inserter }) => {
    await inserter.insertFields("QVLearning", ["pk"], [[1]]);
    await like(2);
  });
  await expect(nested).rejects.toThrow("A transaction can't hold another one");
  // Shows that the rejected edit doesn't block later ones.
  await like(3);
  expect(await written()).toEqual([[3], [3]]);
});

test("an edit that is still waiting is rejected if the language changes", async () => {
  await installDatabase("ja-en");
  await installDatabase("es-en");
  // Not awaited yet: the edit below has to be requested under the old language and get its turn
  // after the switch.
  const change = betweenTransactions(async () => {
    LanguageFactory.setCurrent(LanguageFactory.getByCode("ja-en") ?? LanguageFactory.getDefault());
  });
  const edit = like(1);
  await change;
  await expect(edit).rejects.toThrow("The language has changed");
  expect(await written()).toEqual([[], []]);
});
