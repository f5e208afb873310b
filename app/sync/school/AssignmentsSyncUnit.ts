import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { ApiAccessUserList } from "../requests/ApiAccessUserList";
import { SyncUnit } from "../SyncUnit";
import { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";
import type { AssignmentsAnswer, AssignmentsSaver } from "./AssignmentsSaver";

export class AssignmentsSyncUnit extends AbstractParentSyncUnit {
  protected override syncUnit = SyncUnit.ASSIGNMENTS;
  protected override minimumIntervalBetweenSyncSEC = 43200;

  constructor(
    dates: SyncDatesManger,
    private readonly saver: AssignmentsSaver,
  ) {
    super(dates);
  }

  protected override async proceed(): Promise<void> {
    const { lastSyncedTimestamp: date } = this;
    const request = ApiAccessUserList.getAssignmentsRequest<AssignmentsAnswer>(date);
    await this.exchange(request, (answer) => this.saver.saveFromServer(answer));
  }
}
