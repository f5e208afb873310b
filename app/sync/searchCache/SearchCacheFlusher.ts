import type { DatabaseTableManager } from "@/database/writing/DatabaseTableManager";

/** Tables for full-text search. The search creates them again if they are missing. */
export const DEFINITIONS_VIRTUAL_TABLE_NAME = "TMP_VIRTUAL_DEFINITIONS";
export const CONTENT_VIRTUAL_TABLE_NAME = "TMP_VIRTUAL_ENTITIES";

export const MAX_RESULTS_LIMIT = 300;
/** The number of results in each section while the learner is typing. */
export const MAX_SMALL_RESULTS_LIMIT = 3;

/** Deletes the search tables, so that the next search creates them with current data. */
export class SearchCacheFlusher {
  constructor(private readonly tables: DatabaseTableManager) {}

  async flush(): Promise<void> {
    await this.tables.dropTable(DEFINITIONS_VIRTUAL_TABLE_NAME);
    await this.tables.dropTable(CONTENT_VIRTUAL_TABLE_NAME);
  }
}
