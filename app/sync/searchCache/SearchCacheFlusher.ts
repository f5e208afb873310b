import { DatabaseToolsFactory } from "@/database/DatabaseToolsFactory";
import { CONTENT_VIRTUAL_TABLE_NAME, DEFINITIONS_VIRTUAL_TABLE_NAME } from "./searchTables";

/** Makes the next search collect its texts anew. */
export class SearchCacheFlusher {
  async flush(): Promise<void> {
    const tables = await DatabaseToolsFactory.getTableManager();
    await tables.dropTable(DEFINITIONS_VIRTUAL_TABLE_NAME);
    await tables.dropTable(CONTENT_VIRTUAL_TABLE_NAME);
  }
}
