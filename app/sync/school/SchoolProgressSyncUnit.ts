import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { ApiAccessUserData } from "../requests/ApiAccessUserData";
import { SyncUnit } from "../SyncUnit";
import { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";
import type { SchoolProgressFetcher } from "./SchoolProgressFetcher";

export class SchoolProgressSyncUnit extends AbstractParentSyncUnit {
  protected override syncUnit = SyncUnit.SCHOOL_PROGRESS;

  constructor(
    dates: SyncDatesManger,
    private readonly fetcher: SchoolProgressFetcher,
  ) {
    super(dates);
  }

  protected override async proceed(): Promise<void> {
    const actions = await this.fetcher.fetchSchoolProgress();
    const request = ApiAccessUserData.saveSchoolProgressRequest(actions);
    this.request = request;
    // Any answer will do, be it a plain text.
    const isAnswered = async () => Boolean(await request.run());
    await this.takeOver(isAnswered, () => this.fetcher.clearDataToSync());
  }
}
