/*
 * Syncs watch statuses in one or two exchanges. If anything is queued, an exchange with an empty
 * list first brings in the server's statuses; the queued items are then read from the merged rows
 * and sent. Both responses are merged with the device's own rows before they are saved.
 */
import type { OfflineContentFetcher } from "@/database/changeLog/OfflineContentFetcher";
import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { ApiAccessUserContent } from "../requests/ApiAccessUserContent";
import { SyncUnit } from "../SyncUnit";
import { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";
import { CONTENT_STATUS_QUEUE, type ContentStatusFetcher } from "./ContentStatusFetcher";
import { type ContentStatusSaver, readContentStatuses } from "./ContentStatusSaver";

export class ContentStatusSyncUnit extends AbstractParentSyncUnit {
  protected override syncUnit = SyncUnit.CONTENT_STATUS;

  constructor(
    dates: SyncDatesManger,
    private readonly changeLog: OfflineContentFetcher,
    private readonly fetcher: ContentStatusFetcher,
    private readonly saver: ContentStatusSaver,
  ) {
    super(dates);
  }

  /**
   * The server may replace the status of an item with the last one that it receives. So what was
   * watched on other devices is fetched first, and included in what is sent.
   */
  protected override async proceed(): Promise<void> {
    if ((await this.changeLog.getData(CONTENT_STATUS_QUEUE)).length) await this.tell([]);
    // If the first exchange has failed, nothing is sent and the queue is kept for a later sync.
    if (!this.isCompletedSuccess) return;
    // Must be read after the first exchange has saved: if the server had a count of 5 and this
    // device 2, 5 is sent.
    const statuses = await this.fetcher.fetchNotSyncedStatusesForServer(this.changeLog);
    await this.tell(statuses, () => this.changeLog.clearData(CONTENT_STATUS_QUEUE));
  }

  private tell(statuses: readonly object[], onHeard?: () => Promise<void>): Promise<void> {
    const { lastSyncedTimestamp: date } = this;
    const request = ApiAccessUserContent.updateContentStatusesRequest(date, statuses);
    return this.exchange(request, readContentStatuses, async ({ actions = [] }) => {
      await onHeard?.();
      // The device's rows are read when the response arrives, so an item watched during the
      // request also stays watched.
      await this.saver.saveFromServer({ actions: await this.fetcher.addWatchedHere(actions) });
    });
  }
}
