import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { ApiAccessInfo } from "../requests/ApiAccessInfo";
import { SyncUnit } from "../SyncUnit";
import { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";
import type { CTRAnswer, CTRSaver } from "./CTRSaver";

export class CTRSyncUnit extends AbstractParentSyncUnit {
  protected override syncUnit = SyncUnit.CTR_SORT;

  constructor(
    dates: SyncDatesManger,
    private readonly saver: CTRSaver,
  ) {
    super(dates);
  }

  protected override async proceed(): Promise<void> {
    const request = ApiAccessInfo.getContentReEngagementRateRequest<CTRAnswer>();
    await this.exchange(request, (answer) => this.saver.saveFromServer(answer));
  }
}
