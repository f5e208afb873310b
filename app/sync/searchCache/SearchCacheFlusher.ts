import type { DatabaseTableManager } from "@/database/writing/DatabaseTableManager";

/** Temporary full-text tables. The search makes them when they are missing. */
export const DEFINITIONS_VIRTUAL_TABLE_NAME = "TMP_VIRTUAL_DEFINITIONS";
export const CONTENT_VIRTUAL_TABLE_NAME = "TMP_VIRTUAL_ENTITIES";

export const MAX_RESULTS_LIMIT = 300;
/** Rows of each section while the learner types. */
export const MAX_SMALL_RESULTS_LIMIT = 3;

/** Makes the next search collect its texts anew. */
export class SearchCacheFlusher {
  constructor(private readonly tables: DatabaseTableManager) {}

  async flush(): Promise<void> {
    await this.tables.dropTable(DEFINITIONS_VIRTUAL_TABLE_NAME);
    await this.tables.dropTable(CONTENT_VIRTUAL_TABLE_NAME);
  }
}
