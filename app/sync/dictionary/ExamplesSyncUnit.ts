/*
 * Asks which examples have changed since the last sync and has the saver delete them. The response
 * holds IDs and no sentences, so this unit inserts nothing itself.
 */
import { type Infer, read } from "@/api/responseReaders";
import { DateUnit } from "@/core/helpers/DateManager";
import type { DatabaseRemoveHelper } from "@/database/writing/DatabaseRemoveHelper";
import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { ApiAccessContent } from "../requests/ApiAccessContent";
import { SyncUnit } from "../SyncUnit";
import { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";
import type { ExamplesSaver } from "./ExamplesSaver";

/** IDs of changed examples. */
const readResponse = read.record({}, { data: read.list(read.text) });
/**
 * `data` may be missing, and the saver then works with an empty list.
 */
export type UpdatedExamplesResponse = Infer<typeof readResponse>;

export class ExamplesSyncUnit extends AbstractParentSyncUnit {
  protected override syncUnit = SyncUnit.EXAMPLES;
  protected override minimumIntervalBetweenSyncSEC = DateUnit.DAY;

  constructor(
    dates: SyncDatesManger,
    private readonly saver: ExamplesSaver,
    private readonly removeHelper: DatabaseRemoveHelper,
  ) {
    super(dates);
  }

  protected override async proceed(): Promise<void> {
    const request = ApiAccessContent.getExamplesRequest(await this.getLastBrowseSyncDate());
    // The saver has no database helper of its own, so the remove helper is passed with each call.
    await this.exchange(request, readResponse, (response) =>
      this.saver.refreshFromServer(this.removeHelper, response),
    );
  }
}
