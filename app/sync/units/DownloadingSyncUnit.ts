import type { ApiRequest } from "@/api/ApiRequest";
import type { Reader } from "@/api/answerReaders";
import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { AbstractParentSyncUnit } from "./AbstractParentSyncUnit";

interface Saver<Answer> {
  saveFromServer(answer: Answer): Promise<void>;
}

/** Base class for units that only download data and never send any. */
export abstract class DownloadingSyncUnit<Answer> extends AbstractParentSyncUnit {
  constructor(
    dates: SyncDatesManger,
    private readonly saver: Saver<Answer>,
  ) {
    super(dates);
  }

  protected abstract readonly readAnswer: Reader<Answer>;

  /** `date` is the date of the last successful run. */
  protected abstract createRequest(date: number): ApiRequest;

  protected override proceed(): Promise<void> {
    const request = this.createRequest(this.lastSyncedTimestamp);
    return this.exchange(request, this.readAnswer, (answer) => this.saver.saveFromServer(answer));
  }
}
