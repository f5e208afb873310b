import { ApiAccessInfo } from "../requests/ApiAccessInfo";
import { SyncUnit } from "../SyncUnit";
import { DownloadingSyncUnit } from "../units/DownloadingSyncUnit";
import type { CTRAnswer } from "./CTRSaver";

export class CTRSyncUnit extends DownloadingSyncUnit<CTRAnswer> {
  protected override syncUnit = SyncUnit.CTR_SORT;

  protected override createRequest() {
    return ApiAccessInfo.getContentReEngagementRateRequest<CTRAnswer>();
  }
}
