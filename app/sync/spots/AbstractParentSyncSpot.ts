import { CurrentDatabase } from "@/database/CurrentDatabase";
import { findUnsent } from "@/database/learnerRows/findUnsent";
import { SyncUnit } from "../SyncUnit";
import type { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";
import { SyncUnitFactory } from "../units/SyncUnitFactory";

export interface SyncSpotOptions {
  isJapanese: boolean;
  isStudent: boolean;
}

/** For each unit, all units that it has to wait for, directly or indirectly. */
type Order = Partial<Record<SyncUnit, readonly SyncUnit[]>>;

/** These units refer to sets by ID, and new sets get their server IDs from `LIST_FLASHCARDS`. */
const SENT_AFTER: Order = {
  [SyncUnit.PLAYLISTS]: [SyncUnit.LIST_FLASHCARDS],
  [SyncUnit.USER_FLASHCARD]: [SyncUnit.LIST_FLASHCARDS],
};

/**
 * If these units ran earlier, the learner would see outdated numbers. The server calculates
 * progress from words, answers, sets and playlists. The user data contains the daily goal, and an
 * older points total, which must not replace the one from `DAILY_GOAL`.
 */
const SHOWN_AFTER: Order = {
  [SyncUnit.PROGRESS]: [
    SyncUnit.VOCAB,
    SyncUnit.FLUENCY,
    SyncUnit.LIST_FLASHCARDS,
    SyncUnit.PLAYLISTS,
  ],
  [SyncUnit.USER_ACHIEVEMENTS]: [SyncUnit.VOCAB, SyncUnit.FLUENCY],
  [SyncUnit.DAILY_GOAL]: [SyncUnit.USER_DATA_AND_SETTINGS],
};

/** Runs the units for one occasion, either in parallel or one after another (`strictQueue`). */
export abstract class AbstractParentSyncSpot {
  protected strictQueue = false;
  protected unitTypes: SyncUnit[] = [];
  /**
   * Set it if the learner won't see the results. Then `SHOWN_AFTER` is ignored, so that changes are
   * sent as early as possible.
   */
  protected isFarewell = false;
  /**
   * Set it if there is usually nothing to send yet. If there really is nothing, all requests are
   * sent at the same time, and units only wait for others before they save their responses.
   */
  protected isFirst = false;
  private units: AbstractParentSyncUnit[] | undefined;
  private onProgressUpdated: ((percentage: number) => void) | undefined;
  private completedUnits = 0;
  private totalUnits = 0;
  private isAborted = false;

  /** Override it to add units for certain learners. */
  setOptions(_options: SyncSpotOptions): this {
    return this;
  }

  setOnProgressUpdated(callback: ((percentage: number) => void) | undefined): this {
    this.onProgressUpdated = callback;
    return this;
  }

  /** Adds the units of another spot, so that both run together. */
  join(other: AbstractParentSyncSpot): this {
    this.unitTypes.push(...other.unitTypes);
    this.isFirst ||= other.isFirst;
    return this;
  }

  async start(): Promise<void> {
    const units = await this.createUnits();
    this.completedUnits = 0;
    this.totalUnits = units.length;
    if (this.strictQueue) for (const unit of units) await this.runUnit(unit);
    else await this.runTogether(units);
  }

  /** Aborts all units. Those that are still being created won't start. */
  abort(): void {
    this.isAborted = true;
    for (const unit of this.units ?? []) unit.abort();
  }

  /**
   * Marks unfinished units with the learner's data as failed. Units that others wait for come
   * first, because failed units are retried in this order.
   */
  fail(): void {
    for (const unit of this.inOrder(this.units ?? [])) unit.fail();
  }

  hasBeenAborted(): boolean {
    return this.isAborted;
  }

  isSyncing(): boolean {
    return (this.units ?? []).some((unit) => unit.isSyncing());
  }

  /** Whether all units have succeeded and left no changes unsent. */
  isComplete(): boolean {
    return this.units?.every((unit) => unit.isComplete()) ?? false;
  }

  /** Returns the units to run. Override it if they depend on the learner's data. */
  protected async getUnitTypes(): Promise<readonly SyncUnit[]> {
    return this.unitTypes;
  }

  private async createUnits(): Promise<AbstractParentSyncUnit[]> {
    const types = await this.getUnitTypes();
    this.units ??= await Promise.all(types.map((type) => SyncUnitFactory.getUnit(type)));
    if (this.isAborted) this.abort();
    return this.units;
  }

  /** Runs units in parallel. Even if one throws an error, waits until all others have ended. */
  private async runTogether(units: readonly AbstractParentSyncUnit[]): Promise<void> {
    const isAskedAtOnce = this.isFirst && !(await findUnsent(await CurrentDatabase.get())).length;
    const runs = new Map<SyncUnit, Promise<void>>();
    for (const unit of this.inOrder(units)) {
      const others = this.neededBy(unit).flatMap((code) => runs.get(code) ?? []);
      if (isAskedAtOnce) unit.takeInAfter(others);
      runs.set(unit.getCode(), isAskedAtOnce ? this.runUnit(unit) : this.runAfter(others, unit));
    }
    await Promise.allSettled(runs.values());
    await Promise.all(runs.values());
  }

  /** Sorts the units so that each comes after those that it waits for. */
  private inOrder(units: readonly AbstractParentSyncUnit[]): AbstractParentSyncUnit[] {
    return [...units].sort((a, b) => this.neededBy(a).length - this.neededBy(b).length);
  }

  private neededBy(unit: AbstractParentSyncUnit): readonly SyncUnit[] {
    const code = unit.getCode();
    return SENT_AFTER[code] ?? (this.isFarewell ? [] : (SHOWN_AFTER[code] ?? []));
  }

  private async runAfter(others: readonly Promise<void>[], unit: AbstractParentSyncUnit) {
    if (others.length) await Promise.allSettled(others);
    await this.runUnit(unit);
  }

  private async runUnit(unit: AbstractParentSyncUnit): Promise<void> {
    unit.setOnProgressUpdated((percentage) => this.reportProgress(percentage));
    await unit.start();
    this.completedUnits += 1;
    this.reportProgress();
  }

  private reportProgress(percentageOfUnit = 0): void {
    const done = this.completedUnits * 100 + percentageOfUnit;
    this.onProgressUpdated?.(Math.round(done / this.totalUnits));
  }
}
