/*
 * Holds a number and the date it was written, in memory and under two storage keys, so that it
 * outlives a restart but not the day. Loading and `get` compare that date with today's and write 0
 * if they differ. A storage error is logged and the value in memory still counts.
 */
import { ErrorManager } from "@/api/ErrorManager";
import { DateManager } from "@/core/helpers/DateManager";
import { LogTag } from "@/core/shared/LogTag";
import { StorageFactory } from "@/core/storage/StorageFactory";

const today = () => new DateManager().getCurrentDateFormatted();

/** Stores a number that belongs to the current day and becomes 0 at midnight. */
export class DayKeeper {
  private value = 0;
  private date = today();

  constructor(
    private readonly valueKey: string,
    private readonly dateKey: string,
  ) {
    this.guarded((storage) => {
      if (storage.getString(dateKey) === this.date) this.value = storage.getNumber(valueKey);
      else this.set(0);
    });
  }

  get(): number {
    if (this.date !== today()) this.set(0);
    return this.value;
  }

  set(value: number): void {
    this.value = value;
    this.date = today();
    this.guarded((storage) => {
      storage.setNumber(this.valueKey, value);
      storage.setString(this.dateKey, this.date);
    });
  }

  /**
   * Also removes the stored date, so a new instance finds no match and starts from 0.
   */
  forget(): void {
    this.value = 0;
    this.guarded((storage) => {
      storage.remove(this.valueKey);
      storage.remove(this.dateKey);
    });
  }

  private guarded(action: (storage: ReturnType<typeof StorageFactory.getDefault>) => void): void {
    try {
      action(StorageFactory.getDefault());
    } catch (error) {
      new ErrorManager(error).log([LogTag.DAILY_GOAL]);
    }
  }
}
