import { type Infer, read } from "@/api/responseReaders";
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import type { DatabaseRemoveHelper } from "@/database/writing/DatabaseRemoveHelper";
import { ApiAccessInfo } from "../requests/ApiAccessCoreData";
import { SyncUnit } from "../SyncUnit";
import { DownloadingSyncUnit } from "../units/DownloadingSyncUnit";

/** Rates by type of item, then by ID. */
const readRates = read.record({}, { data: read.table(read.optional(read.table(read.number))) });
type CTRResponse = Infer<typeof readRates>;

/** Syncs how often learners come back to an item. The app doesn't use this data yet. */
export class CTRSyncUnit extends DownloadingSyncUnit<CTRResponse> {
  protected override syncUnit = SyncUnit.CTR_SORT;
  protected override readResponse = readRates;

  protected override createRequest() {
    return ApiAccessInfo.getContentReEngagementRateRequest();
  }
}

export class CTRSaver {
  constructor(
    private readonly insertHelper: DatabaseInsertHelper,
    private readonly removeHelper: DatabaseRemoveHelper,
  ) {}

  async saveFromServer({ data = {} }: CTRResponse): Promise<void> {
    for (const [kind, rates = {}] of Object.entries(data)) {
      const column = kind === "content" ? "content" : "flashcard";
      const rows = Object.entries(rates).map(([id, rate]) => [Number(id), rate]);
      const ids = rows.map(([id]) => id as number);
      // Delete old rows first: the response has no primary keys, so new rows don't replace them.
      await this.removeHelper.removeWithFieldData(TABLES.CTR, column, ids);
      await this.insertHelper.insertFields(TABLES.CTR, [column, "rate"], rows);
    }
  }
}
