import { CurrentDatabase } from "@/database/CurrentDatabase";
import { findUnsent } from "@/database/learnerRows/findUnsent";
import { SyncUnit } from "../SyncUnit";
import type { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";
import { SyncUnitFactory } from "../units/SyncUnitFactory";

export interface SyncSpotOptions {
  isJapanese: boolean;
  isStudent: boolean;
}

/** For each unit, all units that it waits for, including those that these wait for in turn. */
type Order = Partial<Record<SyncUnit, readonly SyncUnit[]>>;

/** These name the learner's sets, and new ones get their numbers with the list of sets. */
const SENT_AFTER: Order = {
  [SyncUnit.PLAYLISTS]: [SyncUnit.LIST_FLASHCARDS],
  [SyncUnit.USER_FLASHCARD]: [SyncUnit.LIST_FLASHCARDS],
};

/**
 * Otherwise the learner would see outdated numbers: the server calculates progress from words, answers,
 * sets and playlists. The user data contain the daily goal, and a total that lacks points sent meanwhile.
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

/** One run of an occasion: its units, all at once or strictly one after another. */
export abstract class AbstractParentSyncSpot {
  protected strictQueue = false;
  protected unitTypes: SyncUnit[] = [];
  /** Nobody looks at what comes back: everything leaves as soon as it can. */
  protected isFarewell = false;
  /** There is hardly anything to tell yet: then all is asked for at once, and only taken in in order. */
  protected isFirst = false;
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

  /** Takes in another occasion that comes at the same time. */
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

  /** Units that are still being built won't start either. */
  abort(): void {
    this.isAborted = true;
    for (const unit of this.units ?? []) unit.abort();
  }

  /** What hasn't ended has failed, in the order in which it is asked for again. */
  fail(): void {
    for (const unit of this.inOrder(this.units ?? [])) unit.fail();
  }

  hasBeenAborted(): boolean {
    return this.isAborted;
  }

  isSyncing(): boolean {
    return (this.units ?? []).some((unit) => unit.isSyncing());
  }

  /** Each of its units has told the server everything. */
  isComplete(): boolean {
    return this.units?.every((unit) => unit.isComplete()) ?? false;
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

  /** Each unit comes after those that it waits for, because they wait for fewer units themselves. */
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
