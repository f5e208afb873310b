import { CurrentDatabase } from "../CurrentDatabase";
import { clearLearnerRows } from "./clearLearnerRows";

/**
 * Deletes the learner's data from the current database at sign-out. If the app is closed meanwhile,
 * nothing is deleted, because the next sync wouldn't restore data that is only partly missing.
 */
export class TruncateDatabaseManager {
  async truncateUserDatabaseData(): Promise<void> {
    const database = await CurrentDatabase.get();
    await database.inTransaction(() => clearLearnerRows(database));
  }
}
