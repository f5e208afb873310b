import type { ApiRequest } from "@/api/ApiRequest";
import type { Reader } from "@/api/responseReaders";
import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { AbstractParentSyncUnit } from "./AbstractParentSyncUnit";

interface Saver<Response> {
  saveFromServer(response: Response): Promise<void>;
}

/** Base class for units that only download data and never send any. */
export abstract class DownloadingSyncUnit<Response> extends AbstractParentSyncUnit {
  constructor(
    dates: SyncDatesManger,
    private readonly saver: Saver<Response>,
  ) {
    super(dates);
  }

  protected abstract readonly readResponse: Reader<Response>;

  /** `date` is the date of the last successful run. */
  protected abstract createRequest(date: number): ApiRequest;

  protected override proceed(): Promise<void> {
    const request = this.createRequest(this.lastSyncedTimestamp);
    return this.exchange(request, this.readResponse, (response) =>
      this.saver.saveFromServer(response),
    );
  }
}
