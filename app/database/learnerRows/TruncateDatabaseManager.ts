import { CurrentDatabase } from "../CurrentDatabase";
import { clearLearnerRows } from "./clearLearnerRows";

/** Empties the current file of what its learner did, at sign-out. */
export class TruncateDatabaseManager {
  async truncateUserDatabaseData(): Promise<void> {
    await clearLearnerRows(await CurrentDatabase.get());
  }
}
