import { ApiAccessUserList } from "../requests/ApiAccessUserList";
import { SyncUnit } from "../SyncUnit";
import { DownloadingSyncUnit } from "../units/DownloadingSyncUnit";
import type { AssignmentsAnswer } from "./AssignmentsSaver";

export class AssignmentsSyncUnit extends DownloadingSyncUnit<AssignmentsAnswer> {
  protected override syncUnit = SyncUnit.ASSIGNMENTS;
  protected override minimumIntervalBetweenSyncSEC = 43200;

  protected override createRequest(date: number) {
    return ApiAccessUserList.getAssignmentsRequest<AssignmentsAnswer>(date);
  }
}
