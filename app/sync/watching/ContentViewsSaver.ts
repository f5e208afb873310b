/*
 * Replaces the view counts of the contents in a response. Rows of other contents stay as they are.
 */
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import type { DatabaseRemoveHelper } from "@/database/writing/DatabaseRemoveHelper";

export interface ContentViewsAnswer {
  data?: Record<string, number>;
}

export class ContentViewsSaver {
  constructor(
    private readonly insertHelper: DatabaseInsertHelper,
    private readonly removeHelper: DatabaseRemoveHelper,
  ) {}

  /** A content has one row, which no key of the server's finds. */
  async saveFromServer({ data = {} }: ContentViewsAnswer): Promise<void> {
    // Object keys are strings, so the IDs are converted: `{ "12": 340 }` becomes `[[12, 340]]`.
    const rows = Object.entries(data).map(([content, views]) => [Number(content), views]);
    const contents = rows.map(([content]) => content as number);
    // Has to run before the insert, or it would delete the new rows as well.
    await this.removeHelper.removeWithFieldData(TABLES.CONTENT_VIEWS, "content", contents);
    await this.insertHelper.insertFields(TABLES.CONTENT_VIEWS, ["content", "views"], rows);
  }
}
