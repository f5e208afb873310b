import { clock } from "@/platform/clock";

/** Seconds in each unit of time. */
export enum DateUnit {
  MINUTE = 60,
  HOUR = 3600,
  DAY = 86400,
  WEEK = 604800,
  SMALL_MONTH = 2592000,
  BIG_MONTH = 2678400,
  YEAR = 31536000,
}

const TIME = /(\d{1,2}):(\d{2})(AM|PM)/i;

const twoDigits = (value: number) => String(value).padStart(2, "0");
const hourOfHalfDay = (date: Date) => date.getHours() % 12 || 12;
const halfOfDay = (date: Date) => (date.getHours() < 12 ? "AM" : "PM");

/** Timestamps are whole seconds since 1970. Dates are in the device's time zone. */
export class DateManager {
  /** Milliseconds since 1970. */
  getNow(): number {
    return clock.now();
  }

  currentTimestamp(): number {
    return Math.floor(this.getNow() / 1000);
  }

  /** Seconds that have passed since the timestamp. */
  nowDifference(timestamp: number): number {
    return this.currentTimestamp() - timestamp;
  }

  isDueCome(due?: number | null): boolean {
    return typeof due === "number" && due <= this.currentTimestamp();
  }

  /** Today as "2025-03-07". */
  getCurrentDateFormatted(): string {
    return this.getDateFormatted(this.currentTimestamp());
  }

  /** Formats a date as "2025-03-07". */
  getDateFormatted(timestamp: number): string {
    const date = new Date(timestamp * 1000);
    return [date.getFullYear(), twoDigits(date.getMonth() + 1), twoDigits(date.getDate())].join(
      "-",
    );
  }

  /** Formats a date as "03/07/25, 09:05 pm". */
  getSyncDateString(timestamp: number): string {
    const date = new Date(timestamp * 1000);
    const day = [date.getMonth() + 1, date.getDate(), date.getFullYear() % 100];
    const time = [hourOfHalfDay(date), date.getMinutes()];
    return `${day.map(twoDigits).join("/")}, ${time.map(twoDigits).join(":")} ${halfOfDay(date).toLowerCase()}`;
  }

  /** Returns today's date with this time. */
  getDateFromHoursAndMinutes(hours: number, minutes: number): Date {
    const date = new Date(this.getNow());
    date.setHours(hours, minutes, 0, 0);
    return date;
  }

  /** Returns today's date with a time such as "7:30PM", or undefined if the text contains none. */
  convertTimeStringToDate(text: string): Date | undefined {
    const [, hours, minutes, half] = TIME.exec(text) ?? [];
    if (half === undefined) return undefined;
    const isNoonOrMidnight = Number(hours) === 12;
    const isAfternoon = half.toUpperCase() === "PM";
    const hourOfDay = (isNoonOrMidnight ? 0 : Number(hours)) + (isAfternoon ? 12 : 0);
    return this.getDateFromHoursAndMinutes(hourOfDay, Number(minutes));
  }

  /** Formats a time as "7:05 PM". */
  convertDateToTimeString(date: Date): string {
    return `${hourOfHalfDay(date)}:${twoDigits(date.getMinutes())} ${halfOfDay(date)}`;
  }

  /** Formats a reminder's time for the server, as "07:05PM". */
  convertDateToReminderString(date: Date): string {
    return `${twoDigits(hourOfHalfDay(date))}:${twoDigits(date.getMinutes())}${halfOfDay(date)}`;
  }

  /** Formats a duration as "01:02". Hours are shown as minutes, for example "125:00". */
  getMinutesSecondsString(value: number, isInSeconds = true): string {
    const seconds = Math.max(Math.ceil(isInSeconds ? value : value / 1000), 0);
    return `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(seconds % 60)}`;
  }
}
