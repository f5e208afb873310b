import { CurrentDatabase } from "@/database/CurrentDatabase";

/**
 * Either all of it is written or nothing, should the application be ended in between. For each edit of
 * the learner's that consists of several steps: its rows and its entry in the change log.
 */
export async function inTransaction(work: () => Promise<unknown>): Promise<void> {
  const database = await CurrentDatabase.get();
  await database.inTransaction(async () => void (await work()));
}
