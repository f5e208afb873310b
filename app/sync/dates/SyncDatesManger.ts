import { APP_CONFIG } from "@/core/config/APP_CONFIG";
import { DateManager } from "@/core/helpers/DateManager";
import { GUEST_ID, User } from "@/core/session/User";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { currentPlace, type SyncPlace } from "../SyncPlace";
import type { SyncUnit } from "../SyncUnit";
import type { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";
import { LastSyncDatesFetcher } from "./LastSyncDatesFetcher";
import { LastSyncDatesSaver } from "./LastSyncDatesSaver";
import { DATE_PLACES, type SyncDates } from "./syncDateColumns";

let instance: SyncDatesManger | undefined;

/** When each unit last succeeded in one place, for the current learner. Whole seconds. */
export class SyncDatesManger {
  /** Those with the learner's data whose last run failed: the server refused, or didn't answer. */
  readonly failedUnits = new Set<SyncUnit>();
  /** When the running units started, in seconds. If a unit succeeds, this becomes its date. */
  readonly starts = new Map<AbstractParentSyncUnit, number>();
  private loading: Promise<SyncDates> | undefined;
  private readonly fetcher: LastSyncDatesFetcher;
  private readonly saver: LastSyncDatesSaver;

  constructor(readonly place: SyncPlace) {
    this.fetcher = new LastSyncDatesFetcher(place.database);
    this.saver = new LastSyncDatesSaver(place.database);
  }

  /** Another one for each opening of a database: the pair's file may be a new one, without any dates. */
  static getInstance(): SyncDatesManger {
    if (!instance || instance.place.isLeft()) instance = new SyncDatesManger(currentPlace());
    return instance;
  }

  /**
   * 0 before the first success. So is a date in the future: the device's clock was ahead then, and
   * nobody knows what has changed since.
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
   * The time to write on a change, for units that find changes by their time. If the clock was set back,
   * this is the time of the last successful sync or of the running one: otherwise, the next sync would
   * overlook the change. The fraction tells it from changes of other devices in the same situation.
   */
  async getChangeDate(unit: SyncUnit, date = new DateManager().getNow() / 1000): Promise<number> {
    const label = DATE_PLACES[unit]?.label;
    // Whoever has no row can't exchange anything yet, but can learn.
    const dates = await this.fetcher.loadDates(User.getCurrent().id);
    const stored = (label && dates?.[label]) ?? 0;
    const running = [...this.starts].filter(([run]) => run.getCode() === unit);
    const latest = Math.max(stored, ...running.map(([, start]) => start));
    return date < latest ? latest + (date % 1) : date;
  }

  /** Does nothing for units that keep no date. */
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

  /** Since when changes of the catalogue are wanted: at first since the database file was made. */
  async getBrowseDate(unit: SyncUnit): Promise<number> {
    return (await this.getLastSyncDate(unit)) || APP_CONFIG.app.database_version;
  }

  async clearDates(): Promise<void> {
    await this.saver.clear(User.getCurrent().id);
  }

  /** For the sign-out: the next learner starts with dates of their own. */
  async flush(): Promise<void> {
    try {
      // The guest has no dates, and clearing them would leave it a row.
      if (User.getCurrent().id !== GUEST_ID) await this.clearDates();
    } finally {
      this.loading = undefined;
      // The language may have changed since the sign-out began.
      instance = undefined;
    }
  }

  /** Units that start together share one reading, and so one record. */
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
    return StorageFactory.getDefault().setLanguageCode(this.place.language.code);
  }
}
