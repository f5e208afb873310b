/*
 * Reads waiting school progress from the change log, drops what can't be used, and clears the log
 * on request. Fetching deletes nothing, so records stay available until the caller clears them.
 */
import { ErrorManager } from "@/api/ErrorManager";
import type { OfflineContentFetcher } from "@/database/changeLog/OfflineContentFetcher";

interface SchoolProgressAction {
  id: unknown;
  type: unknown;
  action: unknown;
}

const KIND = "schoolProgress";

/**
 * Checks that the fields exist, not what they contain, so `{ id: null, type: 1, action: "" }`
 * passes. The first two tests must come first, because `in` throws an error on null and on
 * primitives.
 */
export const isApiAccessRequestSchoolProgressActionType = (
  value: unknown,
): value is SchoolProgressAction =>
  typeof value === "object" &&
  value !== null &&
  "id" in value &&
  "type" in value &&
  "action" in value;

/** Records for schools wait in the change log as JSON. */
export class SchoolProgressFetcher {
  constructor(private readonly changeLog: OfflineContentFetcher) {}

  async fetchSchoolProgress(): Promise<SchoolProgressAction[]> {
    const rows = await this.changeLog.getContent(KIND);
    // An empty array makes `flatMap` skip a row. Of three rows, one without `additional` and one
    // with broken JSON, a single action remains.
    return rows.flatMap(({ additional }) => (additional ? (parse(additional) ?? []) : []));
  }

  clearDataToSync(): Promise<void> {
    return this.changeLog.clearContent(KIND);
  }
}

/** One bad record must not hold the others back. */
function parse(text: string): SchoolProgressAction | undefined {
  try {
    const value: unknown = JSON.parse(text);
    if (isApiAccessRequestSchoolProgressActionType(value)) return value;
    new ErrorManager("Incorrect school progress data format").log();
  } catch (error) {
    new ErrorManager(error).log();
  }
}
