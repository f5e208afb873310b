import { DateManager } from "@/core/helpers/DateManager";
import { LogFactory } from "@/core/logging/LogFactory";
import { User } from "@/core/session/User";
import { LogTag } from "@/core/shared/LogTag";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { SyncStateStore } from "@/core/stores/SyncStateStore";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { clock } from "@/platform/clock";
import { timers } from "@/platform/timers";
import { startTimeout } from "@/platform/timers/startTimeout";
import { SyncDatesManger } from "./dates/SyncDatesManger";
import { OtherLanguages } from "./OtherLanguages";
import { SyncSpot } from "./SyncSpot";
import type { SyncUnit } from "./SyncUnit";
import type { AbstractParentSyncSpot } from "./spots/AbstractParentSyncSpot";
import { createSpot } from "./spots/spots";
import { syncLog } from "./syncLog";
import type { AbstractParentSyncUnit } from "./units/AbstractParentSyncUnit";
import { SyncUnitFactory } from "./units/SyncUnitFactory";

export interface SyncOptions {
  /** A second spot for the same run. Started separately, it would abort the first one. */
  with?: SyncSpot;
  /** The run starts when this promise has resolved, unless another run has started by then. */
  after?: Promise<void>;
  /** Waits a moment before the run, so that a loader can be rendered first. */
  useDelay?: boolean;
  timeoutMS?: number;
  /** Called with the progress as a whole percentage. */
  progressCallback?: (percentage: number) => void;
}

const DELAY_MS = 100;
/** A run that takes longer counts as stuck. */
const USUAL_MS = 10_000;

/**
 * After these spots, changes in the device's other languages are sent in the background. `LOGOUT`
 * isn't listed, because it already sends these changes during its run.
 */
const FOLLOWED_BY_OTHER_LANGUAGES: readonly SyncSpot[] = [
  SyncSpot.All,
  SyncSpot.FIRST_ENTRANCE_LOGIN,
  SyncSpot.FOREGROUND,
];

const warn = (message: string) => LogFactory.getOuter().warning(message, [LogTag.SYNC]);
const nowInSeconds = () => new DateManager().currentTimestamp();

let instance: SynchronizeManager | undefined;

/**
 * Runs one spot at a time. Single units can run at the same time. A new spot aborts everything that
 * is still running.
 */
export class SynchronizeManager {
  private spot: AbstractParentSyncSpot | undefined;
  private otherLanguages: OtherLanguages | undefined;
  private syncingUnits: AbstractParentSyncUnit[] = [];
  private completionListeners: (() => void)[] = [];
  private stopWaiting = () => {};
  private abortsCount = 0;
  private spotStartMS = 0;

  static getInstance(): SynchronizeManager {
    instance ??= new SynchronizeManager();
    return instance;
  }

  /** Resolves when the run has ended, whether it was completed, aborted or timed out. */
  async sync(spot: SyncSpot, options: SyncOptions = {}): Promise<void> {
    syncLog(`Start sync spot: ${spot}`);
    SyncStateStore.getState().setIsSyncing(true);
    if (options.useDelay) await timers.wait(DELAY_MS);
    await this.run(spot, options);
  }

  async syncUnit(code: SyncUnit): Promise<void> {
    const { abortsCount } = this;
    const unit = await SyncUnitFactory.getUnit(code);
    if (abortsCount !== this.abortsCount) return;
    this.syncingUnits.push(unit);
    try {
      await unit.start();
    } finally {
      this.syncingUnits = this.syncingUnits.filter((running) => running !== unit);
      this.tellOutcome();
    }
  }

  /**
   * Aborts all running syncs. `isSyncing` returns false immediately, even if requests are still
   * being canceled.
   */
  abort(): void {
    this.abortsCount += 1;
    this.spot?.abort();
    this.otherLanguages?.abort();
    for (const unit of this.syncingUnits) unit.abort();
  }

  isSyncing(): boolean {
    return Boolean(this.spot?.isSyncing()) || this.syncingUnits.some((unit) => unit.isSyncing());
  }

  /** Whether all units of the latest spot have succeeded and left no changes unsent. */
  isComplete(): boolean {
    return this.spot?.isComplete() ?? false;
  }

  /**
   * Whether a sync is running although the last spot began more than `USUAL_MS` ago. The server may
   * be slow or not respond.
   */
  isStuck(): boolean {
    return this.isSyncing() && clock.now() - this.spotStartMS > USUAL_MS;
  }

  /**
   * When the last run ended, in seconds since the epoch, or 0 before the first run. Runs after a
   * quiz don't count.
   */
  getLastSyncTimestamp(): number {
    return StorageFactory.getDefault().getNumber(STORAGE_KEYS.SYNC.LAST);
  }

  addCompletionListener(listener: () => void): this {
    this.completionListeners.push(listener);
    return this;
  }

  removeCompletionListener(listener: () => void): this {
    this.completionListeners = this.completionListeners.filter((other) => other !== listener);
    return this;
  }

  private async run(code: SyncSpot, options: SyncOptions) {
    const { timeoutMS = 0, progressCallback } = options;
    this.stopWaiting();
    if (this.isSyncing())
      warn(`Syncing is in progress while another one is required. Aborting the old one: ${code}`);
    this.abort();
    const learner = {
      isJapanese: LanguageFactory.getHelper().isJapanese(),
      isStudent: User.getCurrent().role.isStudent(),
    };
    const spot = createSpot(code, learner).setOnProgressUpdated(progressCallback);
    if (options.with) spot.join(createSpot(options.with, learner));
    this.spot = spot;
    const otherLanguages = new OtherLanguages();
    this.otherLanguages = otherLanguages;
    this.spotStartMS = clock.now();
    SyncStateStore.getState().setIsSyncing(true);
    const stopWaiting =
      timeoutMS > 0 ? startTimeout(timeoutMS, () => this.giveUp(spot, code)) : () => {};
    this.stopWaiting = stopWaiting;
    try {
      await options.after;
      await Promise.all([spot.start(), code === SyncSpot.LOGOUT && otherLanguages.exchange()]);
      if (code !== SyncSpot.QUIZ_COMPLETED)
        StorageFactory.getDefault().setNumber(STORAGE_KEYS.SYNC.LAST, nowInSeconds());
      this.tellOutcome(!spot.hasBeenAborted());
      for (const listener of [...this.completionListeners]) listener();
      syncLog(`Spot sync has been completed. Spot: ${code}`);
    } finally {
      stopWaiting();
      this.tellIdle(spot);
    }
    if (FOLLOWED_BY_OTHER_LANGUAGES.includes(code)) void otherLanguages.exchange();
  }

  private giveUp(spot: AbstractParentSyncSpot, code: SyncSpot): void {
    warn(`Abort sync ${code} due to timeout.`);
    spot.fail();
    this.abort();
    this.tellOutcome();
    this.tellIdle(spot);
  }

  /**
   * Updates the sync status in the store. While any unit counts as failed, the time of the last
   * successful sync stays the same.
   */
  private tellOutcome(isWholeRun = false): void {
    const { hasFailed: hadFailed, setHasFailed, setLastSyncTimestamp } = SyncStateStore.getState();
    const hasFailed = SyncDatesManger.getInstance().failedUnits.size > 0;
    setHasFailed(hasFailed);
    if (!hasFailed && (isWholeRun || hadFailed)) setLastSyncTimestamp(nowInSeconds());
  }

  /** Tells the store that no sync is running, unless a newer run has started. */
  private tellIdle(spot: AbstractParentSyncSpot): void {
    if (this.spot === spot) SyncStateStore.getState().setIsSyncing(false);
  }
}
