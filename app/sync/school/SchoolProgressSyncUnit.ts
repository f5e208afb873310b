/*
 * Sends the school progress that has gathered in the change log and clears it afterwards.
 * `proceed` gets the parsed records from the fetcher, puts them into one request and gives
 * `takeOver` two callbacks: one that sends and one that clears. The fetcher skips unusable
 * records, so they never reach the request.
 */
import { ErrorManager } from "@/api/ErrorManager";
import type { OfflineContentFetcher } from "@/database/changeLog/OfflineContentFetcher";
import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { ApiAccessUserData } from "../requests/ApiAccessUserData";
import { SyncUnit } from "../SyncUnit";
import { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";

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
    // Keeps the request on the unit before it is sent, not just in a local variable.
    this.request = request;
    // Any response means success, even plain text.
    const isAnswered = async () => Boolean(await request.run());
    // Clearing is passed as a callback instead of being called here, because records deleted
    // before the server has answered would be lost if the request failed.
    await this.takeOver(isAnswered, () => this.fetcher.clearDataToSync());
  }
}

interface SchoolProgressAction {
  id: unknown;
  type: unknown;
  action: unknown;
}

/**
 * Reading and clearing have to use the same kind, or sent records would stay in the log.
 */
const KIND = "schoolProgress";

/**
 * Only the presence of the fields is checked, which is why their types stay `unknown`. `typeof
 * null` is "object", so null needs its own test before `in`.
 */
export const isApiAccessRequestSchoolProgressActionType = (
  value: unknown,
): value is SchoolProgressAction =>
  typeof value === "object" &&
  value !== null &&
  "id" in value &&
  "type" in value &&
  "action" in value;

/** Reads the progress records for schools, which the change log stores as JSON. */
export class SchoolProgressFetcher {
  constructor(private readonly changeLog: OfflineContentFetcher) {}

  async fetchSchoolProgress(): Promise<SchoolProgressAction[]> {
    const rows = await this.changeLog.getContent(KIND);
    // Rows without `additional` are skipped silently, while those that `parse` rejects are logged
    // first.
    return rows.flatMap(({ additional }) => (additional ? (parse(additional) ?? []) : []));
  }

  clearDataToSync(): Promise<void> {
    return this.changeLog.clearContent(KIND);
  }
}

/** Returns undefined for an invalid record, so that the other records can still be sent. */
function parse(text: string): SchoolProgressAction | undefined {
  try {
    // Text such as `null` or `5` is valid JSON and doesn't throw an error here, so the type guard
    // has to reject it.
    const value: unknown = JSON.parse(text);
    if (isApiAccessRequestSchoolProgressActionType(value)) return value;
    new ErrorManager("Incorrect school progress data format").log();
  } catch (error) {
    new ErrorManager(error).log();
  }
}
