import { CurrentDatabase } from "@/database/CurrentDatabase";
import { taskQueue } from "@/platform/taskQueue";

/**
 * For what must not meet an edit or an answer half written: closing or emptying the
 * database, or reading rows that an answer replaces.
 */
export const betweenTransactions = taskQueue();

/**
 * Either all of it is written or nothing, should the application be ended in between. For each edit of
 * the learner's, with its entry in the change log, and for each answer of the server. One waits for the
 * other: an answer that is being saved would undo an edit that it doesn't see. So none may hold another.
 */
export function inTransaction<Result>(work: () => Promise<Result>): Promise<Result> {
  return betweenTransactions(async () => {
    const database = await CurrentDatabase.get();
    let result: Result | undefined;
    await database.inTransaction(async () => {
      result = await work();
    });
    return result as Result;
  });
}
