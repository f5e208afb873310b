import { DateManager } from "@/core/helpers/DateManager";
import type { LocalStorage } from "@/core/storage/LocalStorage";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";

const { ENABLED, TIME } = STORAGE_KEYS.SETTINGS.REMINDERS;

/** Whether and when the learner wants a daily reminder to practice. */
export class ReminderSettings {
  constructor(private readonly storage: LocalStorage) {}

  /** The hour is from 0 to 23. */
  getReminderTime(): [hour: number, minute: number] {
    return this.storage.getAny(TIME, [0, 0]);
  }

  isEnabled(): boolean {
    return this.storage.getBool(ENABLED);
  }

  setIsEnabled(isEnabled: boolean): this {
    this.storage.setBool(ENABLED, isEnabled);
    return this;
  }

  setReminderTime(hour: number, minute: number): this {
    this.storage.setAny(TIME, [hour, minute]);
    return this;
  }

  /** Expects a time such as "7:05PM". Any other text is ignored. */
  setReminderTimeFromServerData(text: string): this {
    const time = new DateManager().convertTimeStringToDate(text);
    return time ? this.setReminderTime(time.getHours(), time.getMinutes()) : this;
  }
}
