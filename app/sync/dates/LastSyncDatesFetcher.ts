import { CurrentDatabase } from "@/database/CurrentDatabase";
import { SQLLastSyncDates } from "./SQLLastSyncDates";
import type { SyncDates } from "./syncDateColumns";

export class LastSyncDatesFetcher {
  /** Nothing when the learner has no row. */
  loadDates(userId: number): Promise<SyncDates | undefined> {
    return CurrentDatabase.getRow<SyncDates>(new SQLLastSyncDates(userId).toSqlString());
  }
}
