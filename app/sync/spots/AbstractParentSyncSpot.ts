import { SyncUnit } from "../SyncUnit";
import type { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";
import { SyncUnitFactory } from "../units/SyncUnitFactory";

export interface SyncSpotOptions {
  isJapanese: boolean;
  isStudent: boolean;
}

/** They name the learner's sets, and new ones get their numbers with the list of sets: that goes first. */
const NAMING_SETS = [SyncUnit.PLAYLISTS, SyncUnit.USER_FLASHCARD];

/** One run of an occasion: its units, all at once or strictly one after another. */
export abstract class AbstractParentSyncSpot {
  protected strictQueue = false;
  protected unitTypes: SyncUnit[] = [];
  private units: AbstractParentSyncUnit[] | undefined;
  private onProgressUpdated: ((percentage: number) => void) | undefined;
  private completedUnits = 0;
  private totalUnits = 0;
  private isAborted = false;

  /** Occasions that differ by learner add units here. */
  setOptions(_options: SyncSpotOptions): this {
    return this;
  }

  setOnProgressUpdated(callback: ((percentage: number) => void) | undefined): this {
    this.onProgressUpdated = callback;
    return this;
  }

  async start(): Promise<void> {
    const units = await this.createUnits();
    this.completedUnits = 0;
    this.totalUnits = units.length;
    if (this.strictQueue) for (const unit of units) await this.runUnit(unit);
    else await this.runTogether(units);
  }

  /** Units that are still being built won't start either. */
  abort(): void {
    this.isAborted = true;
    for (const unit of this.units ?? []) unit.abort();
  }

  isSyncing(): boolean {
    return (this.units ?? []).some((unit) => unit.isSyncing());
  }

  /** What this run consists of, for occasions that look at the learner's data first. */
  protected async getUnitTypes(): Promise<readonly SyncUnit[]> {
    return this.unitTypes;
  }

  private async createUnits(): Promise<AbstractParentSyncUnit[]> {
    const types = await this.getUnitTypes();
    this.units ??= await Promise.all(types.map((type) => SyncUnitFactory.getUnit(type)));
    if (this.isAborted) this.abort();
    return this.units;
  }

  /** A failure is told when the others have ended: until then the spot runs. */
  private async runTogether(units: readonly AbstractParentSyncUnit[]): Promise<void> {
    const sets = units.find((unit) => unit.getCode() === SyncUnit.LIST_FLASHCARDS);
    const setsRun = sets && this.runUnit(sets);
    const runs = units.map(async (unit) => {
      if (unit === sets) return setsRun;
      if (NAMING_SETS.includes(unit.getCode())) await setsRun?.catch(() => {});
      return this.runUnit(unit);
    });
    await Promise.allSettled(runs);
    await Promise.all(runs);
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
