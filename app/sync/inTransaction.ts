import { CurrentDatabase } from "@/database/CurrentDatabase";

/**
 * Either all of it is written or nothing, should the application be ended in between. For each edit of
 * the learner's that consists of several steps: its rows and its entry in the change log.
 */
export async function inTransaction<Result>(work: () => Promise<Result>): Promise<Result> {
  const database = await CurrentDatabase.get();
  await database.transactionStart();
  try {
    return await work();
  } finally {
    await database.transactionEnd();
  }
}
