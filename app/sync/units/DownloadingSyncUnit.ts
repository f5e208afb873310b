import type { ApiRequest } from "@/api/ApiRequest";
import type { Reader } from "@/api/answerReaders";
import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { AbstractParentSyncUnit } from "./AbstractParentSyncUnit";

interface Saver<Answer> {
  saveFromServer(answer: Answer): Promise<void>;
}

/** Takes what the server has, and has no news of its own. */
export abstract class DownloadingSyncUnit<Answer> extends AbstractParentSyncUnit {
  constructor(
    dates: SyncDatesManger,
    private readonly saver: Saver<Answer>,
  ) {
    super(dates);
  }

  protected abstract readonly readAnswer: Reader<Answer>;

  /** The date is that of the last successful run. */
  protected abstract createRequest(date: number): ApiRequest;

  protected override proceed(): Promise<void> {
    const request = this.createRequest(this.lastSyncedTimestamp);
    return this.exchange(request, this.readAnswer, (answer) => this.saver.saveFromServer(answer));
  }
}
