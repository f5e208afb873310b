import { CurrentDatabase } from "../CurrentDatabase";
import { clearLearnerRows } from "./clearLearnerRows";

/**
 * Deletes the learner's data in one transaction, because the next sync wouldn't restore partly
 * deleted data.
 */
export class TruncateDatabaseManager {
  async truncateUserDatabaseData(): Promise<void> {
    const database = await CurrentDatabase.get();
    await database.inTransaction(() => clearLearnerRows(database));
  }
}
