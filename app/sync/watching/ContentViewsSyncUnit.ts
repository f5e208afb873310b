/*
 * Exchanges the device's view counts for the server's. The sync unit sends the stored counts in a
 * single request and hands the response to the saver. The saver replaces the rows of the contents
 * in the response, then copies the counts into the content table, so both tables show the same
 * numbers.
 */
import { type Infer, read } from "@/api/responseReaders";
import { DateUnit } from "@/core/helpers/DateManager";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { FIELDS } from "@/database/schema/FIELDS";
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import type { DatabaseRemoveHelper } from "@/database/writing/DatabaseRemoveHelper";
import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { ApiAccessContent } from "../requests/ApiAccessContent";
import { SyncUnit } from "../SyncUnit";
import { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";
import type { ContentViewsFetcher } from "./ContentViewsFetcher";

/** Numbers of views by item ID. */
const readResponse = read.record({}, { data: read.table(read.number) });

export class ContentViewsSyncUnit extends AbstractParentSyncUnit {
  protected override syncUnit = SyncUnit.CONTENT_VIEWS;
  protected override minimumIntervalBetweenSyncSEC = DateUnit.DAY;

  constructor(
    dates: SyncDatesManger,
    private readonly fetcher: ContentViewsFetcher,
    private readonly saver: ContentViewsSaver,
  ) {
    super(dates);
  }

  /**
   * Saving happens inside the callback, so the old counts stay in place until a response has been
   * read.
   */
  protected override async proceed(): Promise<void> {
    const views = await this.fetcher.fetchNotSyncedViewsForServer();
    const request = ApiAccessContent.getViewsCountRequest(views);
    await this.exchange(request, readResponse, (response) => this.saver.saveFromServer(response));
  }
}

/**
 * The final update compares with `IS NOT`, because in SQL `<>` yields null if one side is null,
 * which would skip contents that have no count yet. Contents whose count is already right aren't
 * written again.
 */
export class ContentViewsSaver {
  constructor(
    private readonly insertHelper: DatabaseInsertHelper,
    private readonly removeHelper: DatabaseRemoveHelper,
  ) {}

  /** Deletes old rows first: the response has no primary keys, so new rows don't replace them. */
  async saveFromServer({ data = {} }: Infer<typeof readResponse>): Promise<void> {
    // Turns `{ "12": 340 }` into `[[12, 340]]`, in the column order that the insert below names. A
    // response without `data` gives no rows.
    const rows = Object.entries(data).map(([id, views]) => [Number(id), views] as const);
    const contents = rows.map(([content]) => content);
    await this.removeHelper.removeWithFieldData(TABLES.CONTENT_VIEWS, "content", contents);
    await this.insertHelper.insertFields(TABLES.CONTENT_VIEWS, ["content", "views"], rows);
    // Lists are sorted by this column.
    await CurrentDatabase.execute(
      `UPDATE ${TABLES.CONTENT} SET ${FIELDS.VIEWS_COUNT} = views FROM ${TABLES.CONTENT_VIEWS} counted
       WHERE counted.content = ${TABLES.CONTENT}.pk AND ${FIELDS.VIEWS_COUNT} IS NOT views`,
    );
  }
}
