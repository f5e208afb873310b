import type { ApiRequest } from "@/api/ApiRequest";
import type { Reader } from "@/api/answerReaders";
import { ErrorManager } from "@/api/ErrorManager";
import { LogTag } from "@/core/shared/LogTag";
import { clock } from "@/platform/clock";
import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { betweenTransactions, inTransaction } from "../inTransaction";
import { SyncUnit, UNITS_WITH_LEARNERS_DATA } from "../SyncUnit";
import { syncLog } from "../syncLog";
import { beginCall, isLatestCall, takeAnswer } from "./newestAnswers";

/**
 * One exchange of one kind of data: what changed here goes to the server, what changed there comes
 * back. A unit serves one run; it says its code and its work, the rest is here.
 */
export abstract class AbstractParentSyncUnit {
  protected syncUnit = SyncUnit.UNDEFINED;
  protected minimumIntervalBetweenSyncSEC = 0;
  /** Of the last successful run, in seconds; 0 before the first one. */
  protected lastSyncedTimestamp = 0;
  protected isCancelled = false;
  private isSyncInProgress = false;
  private hasEnded = false;
  /** Until something fails. */
  protected isCompletedSuccess = true;
  private isDateKept = false;
  private isDateStored = false;
  private startTimeMS = 0;
  private followUps: (() => void)[] = [];
  private others: readonly Promise<void>[] = [];
  protected request: ApiRequest | undefined;
  private onProgressUpdated: ((percentage: number) => void) | undefined;

  /** The unit works where its dates belong, and so do all its tools. */
  constructor(protected readonly syncDatesManager: SyncDatesManger) {}

  /** Reads what has to go to the server, then hands the request to `exchange`. */
  protected abstract proceed(): Promise<void>;

  getCode(): SyncUnit {
    return this.syncUnit;
  }

  isSyncing(): boolean {
    return this.isSyncInProgress;
  }

  /** The server has heard of everything that there was. */
  isComplete(): boolean {
    return this.isDateStored;
  }

  setOnProgressUpdated(callback: (percentage: number) => void): this {
    this.onProgressUpdated = callback;
    return this;
  }

  /** What they bring has to be there before its own answer is saved. */
  takeInAfter(others: readonly Promise<void>[]): void {
    this.others = others;
  }

  async start(): Promise<void> {
    if (this.isOutdated()) return;
    const { syncUnit } = this;
    syncLog(`Starting sync unit: ${syncUnit}`);
    this.isSyncInProgress = true;
    try {
      this.lastSyncedTimestamp = await this.syncDatesManager.getLastSyncDate(syncUnit);
      this.startTimeMS = clock.now();
      const secondsSince = this.startTimeMS / 1000 - this.lastSyncedTimestamp;
      if (secondsSince < this.minimumIntervalBetweenSyncSEC) {
        syncLog(`Sync unit "${syncUnit}" skipped.`);
        return;
      }
      this.syncDatesManager.starts.set(this, this.getStartDate());
      await this.proceed();
      await this.finish();
    } finally {
      this.syncDatesManager.starts.delete(this);
      this.isSyncInProgress = false;
      this.hasEnded = true;
    }
  }

  /** Unless it has ended: the server has had its time. */
  fail(): void {
    if (!this.hasEnded) this.noteFailure();
  }

  /** Final: the unit never starts again. */
  abort(): void {
    if (this.isCancelled) return;
    this.isCancelled = true;
    if (!this.isSyncInProgress) return;
    this.request?.cancel();
    this.isSyncInProgress = false;
    syncLog(`Sync unit has been aborted: ${this.syncUnit}`);
  }

  /** Asks the server and saves what it answers. */
  protected exchange<Answer>(
    request: ApiRequest,
    readAnswer: Reader<Answer>,
    save: (answer: Answer) => unknown,
  ): Promise<void> {
    const { language } = this.place;
    this.request = request.setLanguage(language);
    const load = async (call: number) => {
      request.repeatOnlyIf(() => isLatestCall(this.syncUnit, call, language));
      const answer = await request.run();
      if (typeof answer === "string") throw new Error(`The answer broke off: ${this.syncUnit}`);
      return answer;
    };
    // Reading a long answer takes as long as parsing it: touches pass while the transaction begins.
    return this.takeOver(load, (answer) => save(readAnswer(answer)));
  }

  /** Writes what was loaded in one go. Whatever fails here leaves the unit's date as it was. */
  protected async takeOver<Answer>(
    load: (call: number) => Promise<Answer | undefined>,
    save: (answer: Answer) => unknown,
  ): Promise<void> {
    const { database, isShown, language } = this.place;
    const call = beginCall(this.syncUnit, language);
    try {
      const answer = this.isOutdated() ? undefined : await load(call);
      if (this.others.length) await Promise.allSettled(this.others);
      if (!answer) return this.onEmptyResponse();
      await inTransaction(async () => {
        if (this.isOutdated() || !takeAnswer(this.syncUnit, call, language))
          return this.onEmptyResponse();
        this.followUps = [];
        await save(answer);
      }, database);
      if (isShown) for (const tell of this.followUps.splice(0)) tell();
    } catch (error) {
      this.onError(error);
    }
  }

  /** For those who hear of new data: what they write in turn has to wait until this is written. */
  protected afterSaving(tell: () => void): void {
    this.followUps.push(tell);
  }

  /** While something is left to be exchanged, the next run starts from the same date as this one. */
  protected keepDate(isSomethingLeft = true): void {
    this.isDateKept = isSomethingLeft;
  }

  protected onEmptyResponse(): void {
    this.isCompletedSuccess = false;
  }

  protected onError(error: unknown): void {
    this.isCompletedSuccess = false;
    new ErrorManager(error).log([LogTag.SYNC]);
  }

  protected getLastBrowseSyncDate(): Promise<number> {
    return this.syncDatesManager.getBrowseDate(this.syncUnit);
  }

  /** The run's start in seconds, rounded down: the next run asks for everything since. */
  protected getStartDate(): number {
    return Math.floor(this.startTimeMS / 1000);
  }

  protected get place() {
    return this.syncDatesManager.place;
  }

  private isOutdated(): boolean {
    return this.isCancelled || this.place.isLeft();
  }

  /** The language may have changed since the answer was saved: the new one has dates of its own. */
  private async storeDate(): Promise<void> {
    if (this.place.isLeft()) return;
    await this.syncDatesManager.setLastSyncDate(this.syncUnit, this.getStartDate());
    this.isDateStored = true;
  }

  private noteOutcome(): void {
    if (this.isCompletedSuccess) this.syncDatesManager.failedUnits.delete(this.syncUnit);
    else if (!this.isOutdated()) this.noteFailure();
  }

  /** Nobody misses the rest of the catalogue before the next exchange. */
  private noteFailure(): void {
    if (UNITS_WITH_LEARNERS_DATA.includes(this.syncUnit))
      this.syncDatesManager.failedUnits.add(this.syncUnit);
  }

  private async finish(): Promise<void> {
    this.noteOutcome();
    if (this.isCompletedSuccess && !this.isDateKept)
      await betweenTransactions(() => this.storeDate());
    this.isSyncInProgress = false;
    this.onProgressUpdated?.(100);
    const seconds = ((clock.now() - this.startTimeMS) / 1000).toFixed(3);
    syncLog(
      `Finished sync unit: ${this.syncUnit} in ${seconds} sec. Success: ${this.isCompletedSuccess}`,
    );
  }
}
