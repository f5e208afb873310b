import { DatabaseToolsFactory } from "@/database/DatabaseToolsFactory";

/** Temporary full-text tables. The search makes them when they are missing. */
export const DEFINITIONS_VIRTUAL_TABLE_NAME = "TMP_VIRTUAL_DEFINITIONS";
export const CONTENT_VIRTUAL_TABLE_NAME = "TMP_VIRTUAL_ENTITIES";

export const MAX_RESULTS_LIMIT = 300;
/** Rows of each section while the learner types. */
export const MAX_SMALL_RESULTS_LIMIT = 3;

/** Makes the next search collect its texts anew. */
export class SearchCacheFlusher {
  async flush(): Promise<void> {
    const tables = await DatabaseToolsFactory.getTableManager();
    await tables.dropTable(DEFINITIONS_VIRTUAL_TABLE_NAME);
    await tables.dropTable(CONTENT_VIRTUAL_TABLE_NAME);
  }
}
