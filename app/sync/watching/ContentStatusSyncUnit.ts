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

  protected override async proceed(): Promise<void> {
    const request = ApiAccessUserContent.updateContentStatusesRequest(
      this.lastSyncedTimestamp,
      await this.fetcher.fetchNotSyncedStatusesForServer(this.changeLog),
    );
    await this.exchange(request, readContentStatuses, async ({ actions }) => {
      await this.changeLog.clearData(CONTENT_STATUS_QUEUE);
      // What was watched while the server was asked goes with the next exchange.
      const queued = await this.changeLog.getData(CONTENT_STATUS_QUEUE);
      const watchedSince = new Set(queued.map(({ object_id }) => object_id));
      await this.saver.saveFromServer({
        actions: actions?.filter(({ content_id }) => !watchedSince.has(content_id)),
      });
    });
  }
}
