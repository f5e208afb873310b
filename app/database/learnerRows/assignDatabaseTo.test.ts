/*
 * Checks that `assignDatabaseTo` keeps one learner's rows from the next, even if no row in the
 * user table names their owner. The tests write rows as an earlier session would have left them,
 * then pass the learner's ID explicitly, so the stored one isn't used. An empty result only shows
 * that the rows have left their table: they may have been deleted or set aside.
 */
import { CurrentDatabase } from "../CurrentDatabase";
import { DatabaseFactory } from "../DatabaseFactory";
import { fillDatabase } from "../testing/fillDatabase";
import { installDatabase } from "../testing/installDatabase";
import { assignDatabaseTo } from "./assignDatabaseTo";

beforeEach(() => installDatabase());
afterAll(() => DatabaseFactory.forceCloseDatabase());

test("an answer saved after a sign-out isn't assigned to the next learner", async () => {
  const answers = { QVFluency: [{ definition: 5, l1_corr_quiz: 1 }] };
  const log = { QVOfflineList: [{ listtype: "word-answer", entitytype: 5, obj_id: 5, date: 1 }] };
  const findAnswers = () => CurrentDatabase.getColumn("SELECT definition FROM QVFluency");
  await fillDatabase({ ...answers, ...log, QVUser: [{ pk: 7 }] });
  // Learner 7 already owns the database, so this call must leave the answers alone.
  await assignDatabaseTo(await CurrentDatabase.get(), 7);
  expect(await findAnswers()).toEqual([5]);
  // With only the guest's row, no owner is found. The log entry still counts as unsent, which
  // marks the answers as nobody's, so they are cleared for learner 8.
  await fillDatabase({ QVUser: [{ pk: 0 }] });
  await assignDatabaseTo(await CurrentDatabase.get(), 8);
  expect(await findAnswers()).toEqual([]);
});

test("a word added after a sign-out isn't assigned to the next learner", async () => {
  // This log entry doesn't count as unsent, because only the type `contentStatus` does. What gives
  // the word away is its `user`, 7, which differs from 8.
  await fillDatabase({
    QVVocab: [{ definition: 3, user: 7 }],
    QVOfflineConnection: [{ date: 1, obj_id: 1, type: "vocab" }],
  });
  await assignDatabaseTo(await CurrentDatabase.get(), 8);
  expect(await CurrentDatabase.getColumn("SELECT definition FROM QVVocab")).toEqual([]);
});

test("the answers in a database that couldn't be migrated are kept for their owner", async () => {
  const findAnswers = () => CurrentDatabase.getColumn("SELECT definition FROM QVFluency");
  await fillDatabase({
    QVFluency: [{ definition: 5 }],
    QVGamePoints: [{ points: 5, is_synced: 0 }],
    QVUser: [{ pk: 0 }],
  });
  await CurrentDatabase.execute("CREATE TABLE QVUser_a (pk INTEGER)");
  await CurrentDatabase.execute("INSERT INTO QVUser_a VALUES (0), (6), (7)");
  const database = await CurrentDatabase.get();
  await assignDatabaseTo(database, 7);
  expect(await findAnswers()).toEqual([5]);
  await assignDatabaseTo(database, 8);
  expect(await findAnswers()).toEqual([]);
  // Otherwise, the next launch would migrate this table, although its owner's rows are gone.
  expect(await database.getList("PRAGMA table_info(QVUser_a)")).toEqual([]);
});
