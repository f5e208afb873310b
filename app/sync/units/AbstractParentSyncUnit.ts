import type { ApiRequest } from "@/api/ApiRequest";
import { ErrorManager } from "@/api/ErrorManager";
import type { Reader } from "@/api/responseReaders";
import { LogTag } from "@/core/shared/LogTag";
import { clock } from "@/platform/clock";
import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { betweenTransactions, inTransaction } from "../inTransaction";
import { SyncUnit, UNITS_WITH_LEARNERS_DATA } from "../SyncUnit";
import { syncLog } from "../syncLog";
import { beginCall, isLatestCall, takeResponse } from "./responseOrder";

/**
 * Syncs one kind of data: sends what has changed on this device, and saves what has changed on the
 * server. Each object is only used for one run. Subclasses set `syncUnit` and implement `proceed`.
 */
export abstract class AbstractParentSyncUnit {
  protected syncUnit = SyncUnit.UNDEFINED;
  protected minimumIntervalBetweenSyncSEC = 0;
  /** The date of the last successful run, in seconds. 0 before the first one. */
  protected lastSyncedTimestamp = 0;
  protected isCancelled = false;
  private isSyncInProgress = false;
  private hasEnded = false;
  /** Becomes false when something fails. */
  protected isCompletedSuccess = true;
  private isDateKept = false;
  private isDateStored = false;
  private startTimeMS = 0;
  private followUps: (() => void)[] = [];
  private others: readonly Promise<void>[] = [];
  protected request: ApiRequest | undefined;
  private onProgressUpdated: ((percentage: number) => void) | undefined;

  /**
   * The unit syncs the target (`SyncTarget`) of the given dates. All its tools must belong to the
   * same target.
   */
  constructor(protected readonly syncDatesManager: SyncDatesManger) {}

  /** Reads the changes that have to be sent, and passes a request to `exchange`. */
  protected abstract proceed(): Promise<void>;

  getCode(): SyncUnit {
    return this.syncUnit;
  }

  isSyncing(): boolean {
    return this.isSyncInProgress;
  }

  /** Whether the unit has succeeded and left no changes unsent. */
  isComplete(): boolean {
    return this.isDateStored;
  }

  setOnProgressUpdated(callback: (percentage: number) => void): this {
    this.onProgressUpdated = callback;
    return this;
  }

  /** Makes this unit wait for others before it saves its response. */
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

  /** Marks the unit as failed after a timeout, unless it has already ended. */
  fail(): void {
    if (!this.hasEnded) this.noteFailure();
  }

  /** Aborts the unit. It can't be started again. */
  abort(): void {
    if (this.isCancelled) return;
    this.isCancelled = true;
    if (!this.isSyncInProgress) return;
    this.request?.cancel();
    this.isSyncInProgress = false;
    syncLog(`Sync unit has been aborted: ${this.syncUnit}`);
  }

  /** Sends a request and saves the response. */
  protected exchange<Response>(
    request: ApiRequest,
    readResponse: Reader<Response>,
    save: (response: Response) => unknown,
  ): Promise<void> {
    const { language } = this.target;
    this.request = request.setLanguage(language);
    const load = async (call: number) => {
      request.repeatOnlyIf(() => isLatestCall(this.syncUnit, call, language));
      const response = await request.run();
      if (typeof response === "string")
        throw new Error(`The response is incomplete: ${this.syncUnit}`);
      return response;
    };
    // Call `readResponse` later, in the transaction: for a long response, it takes as long as
    // parsing the JSON, and the app should respond to touches in between.
    return this.takeOver(load, (response) => save(readResponse(response)));
  }

  /**
   * Loads data and saves it in one transaction. If anything fails, the unit's date stays the same,
   * so the next run requests the same data again.
   */
  protected async takeOver<Response>(
    load: (call: number) => Promise<Response | undefined>,
    save: (response: Response) => unknown,
  ): Promise<void> {
    const { database, isShown, language } = this.target;
    const call = beginCall(this.syncUnit, language);
    try {
      const response = this.isOutdated() ? undefined : await load(call);
      if (this.others.length) await Promise.allSettled(this.others);
      if (!response) return this.onEmptyResponse();
      await inTransaction(async () => {
        if (this.isOutdated() || !takeResponse(this.syncUnit, call, language))
          return this.onEmptyResponse();
        this.followUps = [];
        await save(response);
      }, database);
      if (isShown) for (const tell of this.followUps.splice(0)) tell();
    } catch (error) {
      this.onError(error);
    }
  }

  /**
   * Calls `tell` after the transaction, but only if the unit syncs the current language. Use it to
   * notify listeners, which may write to the database themselves.
   */
  protected afterSaving(tell: () => void): void {
    this.followUps.push(tell);
  }

  /**
   * Call it if some changes are still unsent: the next run then starts from the same date as this
   * one.
   */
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

  /**
   * The start of this run, in seconds. The next run requests everything that has changed since
   * then.
   */
  protected getStartDate(): number {
    return Math.floor(this.startTimeMS / 1000);
  }

  protected get target() {
    return this.syncDatesManager.target;
  }

  private isOutdated(): boolean {
    return this.isCancelled || this.target.isLeft();
  }

  /**
   * Stores the date of this run, unless the language has changed since the response was saved: the
   * new language has its own dates.
   */
  private async storeDate(): Promise<void> {
    if (this.target.isLeft()) return;
    await this.syncDatesManager.setLastSyncDate(this.syncUnit, this.getStartDate());
    this.isDateStored = true;
  }

  private noteOutcome(): void {
    if (this.isCompletedSuccess) this.syncDatesManager.failedUnits.delete(this.syncUnit);
    else if (!this.isOutdated()) this.noteFailure();
  }

  /** Marks the unit as failed if it syncs the learner's data. Other units needn't be retried. */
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
