import { DateManager } from "@/core/helpers/DateManager";
import type { LocalStorage } from "@/core/storage/LocalStorage";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";

const { ENABLED, TIME } = STORAGE_KEYS.SETTINGS.REMINDERS;

/** When the learner wants to be reminded to practise, every day. */
export class ReminderSettings {
  constructor(private readonly storage: LocalStorage) {}

  /** On a clock of 24 hours. */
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

  /** The server writes "7:05PM". Whatever isn't such a time changes nothing. */
  setReminderTimeFromServerData(text: string): this {
    const time = new DateManager().convertTimeStringToDate(text);
    return time ? this.setReminderTime(time.getHours(), time.getMinutes()) : this;
  }
}
