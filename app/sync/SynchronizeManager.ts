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
import { giveUpAfter } from "@/platform/timers/giveUpAfter";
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
  /** Another occasion that comes at the same time: a run of its own would end this one. */
  with?: SyncSpot;
  /** It begins then, unless another run has taken its place. */
  after?: Promise<void>;
  /** Gives the screen time to show that it waits. */
  useDelay?: boolean;
  timeoutMS?: number;
  /** Whole percentages. */
  progressCallback?: (percentage: number) => void;
}

const DELAY_MS = 100;
/** With a server that answers, hardly a run takes longer. */
const USUAL_MS = 10_000;

/** After them, what was done in other languages goes to the server, too. A sign-out waits for it. */
const FOLLOWED_BY_OTHER_LANGUAGES: readonly SyncSpot[] = [
  SyncSpot.All,
  SyncSpot.FIRST_ENTRANCE_LOGIN,
  SyncSpot.FOREGROUND,
];

const warn = (message: string) => LogFactory.getOuter().warning(message, [LogTag.SYNC]);
const nowInSeconds = () => new DateManager().currentTimestamp();

let instance: SynchronizeManager | undefined;

/** Runs one spot at a time, and single units beside it. A new spot ends everything that runs. */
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

  /** Ends with the run, be it complete, aborted or out of time. */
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

  /** Nothing counts as running afterwards, though requests may still be on their way out. */
  abort(): void {
    this.abortsCount += 1;
    this.spot?.abort();
    this.otherLanguages?.abort();
    for (const unit of this.syncingUnits) unit.abort();
  }

  isSyncing(): boolean {
    return Boolean(this.spot?.isSyncing()) || this.syncingUnits.some((unit) => unit.isSyncing());
  }

  /** Whether the latest run has told the server all that there was to tell. */
  isComplete(): boolean {
    return this.spot?.isComplete() ?? false;
  }

  /** It still waits for a slow or silent server, which can take minutes. */
  isStuck(): boolean {
    return this.isSyncing() && clock.now() - this.spotStartMS > USUAL_MS;
  }

  /** Seconds since the epoch; 0 before the first run on this device. */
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
      timeoutMS > 0 ? giveUpAfter(timeoutMS, () => this.giveUp(spot, code)) : () => {};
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

  /** While something that failed isn't made up for, the time stays that of the last success. */
  private tellOutcome(isWholeRun = false): void {
    const { hasFailed: hadFailed, setHasFailed, setLastSyncTimestamp } = SyncStateStore.getState();
    const hasFailed = SyncDatesManger.getInstance().failedUnits.size > 0;
    setHasFailed(hasFailed);
    if (!hasFailed && (isWholeRun || hadFailed)) setLastSyncTimestamp(nowInSeconds());
  }

  /** A newer run has the word from the moment it begins. */
  private tellIdle(spot: AbstractParentSyncSpot): void {
    if (this.spot === spot) SyncStateStore.getState().setIsSyncing(false);
  }
}
