import { CurrentDatabase } from "../CurrentDatabase";
import { clearLearnerRows } from "./clearLearnerRows";

/**
 * Empties the current file of what its learner did, at sign-out. Should the application end meanwhile, nothing
 * is gone: rows that lack only some of the others would never come back.
 */
export class TruncateDatabaseManager {
  async truncateUserDatabaseData(): Promise<void> {
    const database = await CurrentDatabase.get();
    await database.inTransaction(() => clearLearnerRows(database));
  }
}
