import { APP_CONFIG } from "@/core/config/APP_CONFIG";
import { DateManager } from "@/core/helpers/DateManager";
import { GUEST_ID, User } from "@/core/session/User";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { currentTarget, type SyncTarget } from "../SyncTarget";
import type { SyncUnit } from "../SyncUnit";
import type { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";
import { LastSyncDatesFetcher } from "./LastSyncDatesFetcher";
import { LastSyncDatesSaver } from "./LastSyncDatesSaver";
import { DATE_PLACES, type SyncDates } from "./syncDateColumns";

let instance: SyncDatesManger | undefined;

/**
 * Reads and stores the date when each unit last succeeded, for the current learner and one target
 * (`SyncTarget`). Dates are in whole seconds.
 */
export class SyncDatesManger {
  /** Units that sync the learner's data and have failed in their last run. */
  readonly failedUnits = new Set<SyncUnit>();
  /** When the running units started, in seconds. If a unit succeeds, this becomes its date. */
  readonly starts = new Map<AbstractParentSyncUnit, number>();
  private loading: Promise<SyncDates> | undefined;
  private readonly fetcher: LastSyncDatesFetcher;
  private readonly saver: LastSyncDatesSaver;

  constructor(readonly target: SyncTarget) {
    this.fetcher = new LastSyncDatesFetcher(target.database);
    this.saver = new LastSyncDatesSaver(target.database);
  }

  /** Returns the instance for the current learner, language and open database. */
  static getInstance(): SyncDatesManger {
    if (!instance || instance.target.isLeft()) instance = new SyncDatesManger(currentTarget());
    return instance;
  }

  /**
   * Returns 0 if the unit has never succeeded. A date in the future also counts as 0: the device's
   * clock was ahead, so it is unknown what has changed since.
   */
  async getLastSyncDate(unit: SyncUnit): Promise<number> {
    const place = DATE_PLACES[unit];
    if (!place) return 0;
    const data = await this.load();
    const { label, key } = place;
    const date = (label ? data[label] : key && this.getStorage().getNumber(key)) || 0;
    return date > new DateManager().currentTimestamp() ? 0 : date;
  }

  /**
   * Returns the date to store with a change. Some units find unsent changes by this date, so it is
   * never before the unit's last sync, even if the clock was set back. It keeps the fraction of a
   * second, which distinguishes the change from those of other devices.
   */
  async getChangeDate(unit: SyncUnit, date = new DateManager().getNow() / 1000): Promise<number> {
    const label = DATE_PLACES[unit]?.label;
    // Don't use `load`, which throws if the learner has no row: such learners can't sync yet, but
    // they can already learn.
    const dates = await this.fetcher.loadDates(User.getCurrent().id);
    const stored = (label && dates?.[label]) ?? 0;
    const running = [...this.starts].filter(([run]) => run.getCode() === unit);
    const latest = Math.max(stored, ...running.map(([, start]) => start));
    return date < latest ? latest + (date % 1) : date;
  }

  /** Does nothing for units that don't store a date. */
  async setLastSyncDate(unit: SyncUnit, seconds: number): Promise<void> {
    const place = DATE_PLACES[unit];
    if (!place) return;
    const data = await this.load();
    const { label, key } = place;
    if (label) {
      await this.saver.save(User.getCurrent().id, { [label]: seconds });
      data[label] = seconds;
    }
    if (key) this.getStorage().setNumber(key, seconds);
  }

  /**
   * Returns the date since which changes to the catalog or the dictionary are requested. Before the
   * first sync, this is the date of the database file.
   */
  async getBrowseDate(unit: SyncUnit): Promise<number> {
    return (await this.getLastSyncDate(unit)) || APP_CONFIG.app.database_version;
  }

  async clearDates(): Promise<void> {
    await this.saver.clear(User.getCurrent().id);
  }

  /** Forgets the dates at a sign-out, so that the next learner doesn't start with them. */
  async flush(): Promise<void> {
    try {
      // The guest has no dates, and clearing them would add a row for the guest.
      if (User.getCurrent().id !== GUEST_ID) await this.clearDates();
    } finally {
      this.loading = undefined;
      // `this` may not be the current instance: the language may have changed since the sign-out
      // began.
      instance = undefined;
    }
  }

  /** Reads the dates once. Units that start at the same time share the same object. */
  private load(): Promise<SyncDates> {
    this.loading ??= this.read().catch((error) => {
      this.loading = undefined;
      throw error;
    });
    return this.loading;
  }

  private async read(): Promise<SyncDates> {
    const dates = await this.fetcher.loadDates(User.getCurrent().id);
    if (!dates) throw new Error("SyncDatesManger: No user data found");
    return dates;
  }

  private getStorage() {
    return StorageFactory.getDefault().setLanguageCode(this.target.language.code);
  }
}
