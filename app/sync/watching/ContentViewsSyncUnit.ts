import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { ApiAccessContent } from "../requests/ApiAccessContent";
import { SyncUnit } from "../SyncUnit";
import { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";
import type { ContentViewsFetcher } from "./ContentViewsFetcher";
import type { ContentViewsAnswer, ContentViewsSaver } from "./ContentViewsSaver";

export class ContentViewsSyncUnit extends AbstractParentSyncUnit {
  protected override syncUnit = SyncUnit.CONTENT_VIEWS;
  protected override minimumIntervalBetweenSyncSEC = 86400;

  constructor(
    dates: SyncDatesManger,
    private readonly fetcher: ContentViewsFetcher,
    private readonly saver: ContentViewsSaver,
  ) {
    super(dates);
  }

  protected override async proceed(): Promise<void> {
    const views = await this.fetcher.fetchNotSyncedViewsForServer();
    const request = ApiAccessContent.getViewsCountRequest<ContentViewsAnswer>(views);
    await this.exchange(request, (answer) => this.saver.saveFromServer(answer));
  }
}
