import { APP_CONFIG } from "@/core/config/APP_CONFIG";
import { DateUnit } from "@/core/helpers/DateManager";
import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { clock } from "@/platform/clock";
import { isRecord } from "./errors/isRecord";

/**
 * A period in which the device's clock was wrong by the same amount. Needed to interpret dates that
 * were stored in this period. All values are in seconds.
 */
interface DeviceClock {
  /** How far the clock was ahead of the server's. */
  ahead: number;
  /** The start of the period, as shown by this clock. */
  since: number;
  /** The end of the period. Undefined while it lasts. */
  until?: number;
}

/** Not deleted at sign-out, because all learners on a device have the same clock. */
const KEY = "device_clock";
/**
 * In seconds. Changes are requested from this much earlier, to cover inaccuracies and changes that
 * reach the server while it responds.
 */
const MARGIN = 5 * DateUnit.MINUTE;
/** Only the latest periods are stored, because some learners change their clock often. */
const MOST_CLOCKS = 30;

/** Recognizes valid entries: earlier versions of the app stored other data under the same key. */
const isDeviceClock = (value: unknown): value is DeviceClock =>
  isRecord(value) && typeof value.ahead === "number" && typeof value.since === "number";

/** Sorted from the latest to the earliest. */
function read(): DeviceClock[] {
  const stored = StorageFactory.getDefault().getAny<unknown>(KEY);
  return Array.isArray(stored) ? stored.filter(isDeviceClock) : [];
}

/** Starts a new period if the clock has been changed. `now` is the time that the clock shows. */
function withChange(clocks: DeviceClock[], ahead: number, now: number): DeviceClock[] {
  const [latest, ...earlier] = clocks;
  if (!latest) return [{ ahead, since: 0 }];
  const change = ahead - latest.ahead;
  if (Math.abs(change) < DateUnit.MINUTE) return [{ ...latest, ahead }, ...earlier];
  const left = { ...latest, until: now - change + MARGIN };
  // Starts the period an hour early: a running sync may have stored a date before this request.
  return [{ ahead, since: now - DateUnit.HOUR }, left, ...earlier].slice(0, MOST_CLOCKS);
}

/**
 * Compares the device's clock with the `Date` header of a response. The stored difference is only
 * corrected if it is impossible: otherwise, a slow network would look like a wrong clock.
 */
export function noteServerTime(dateHeader = "", sentAt: number, receivedAt = clock.now()): void {
  const serverTime = Date.parse(dateHeader) / 1000;
  if (!(serverTime >= APP_CONFIG.app.database_version)) return;
  const clocks = read();
  const known = clocks[0]?.ahead;
  // The server wrote the header after the request was sent, and left out the fraction of a second.
  const leastAhead = sentAt / 1000 - serverTime - 1;
  // The server wrote the header before the response arrived.
  const mostAhead = receivedAt / 1000 - serverTime;
  // Before the first response, the clock is assumed to be right.
  const aheadWhenSent = Math.max(known ?? 0, leastAhead);
  // Lower than `aheadWhenSent` if the clock has been set back meanwhile.
  const aheadWhenReceived = Math.min(aheadWhenSent, mostAhead);
  if (aheadWhenReceived === known) return;
  const clocksWhenSent = withChange(clocks, aheadWhenSent, sentAt / 1000);
  const clocksWhenReceived = withChange(clocksWhenSent, aheadWhenReceived, receivedAt / 1000);
  try {
    StorageFactory.getDefault().setAny(KEY, clocksWhenReceived);
  } catch (error) {
    // The storage may be full. The response is still valid.
    LogFactory.getOuter().warning(`Can't store the server's time: ${error}`, [LogTag.API]);
  }
}

/** How many seconds this device's clock is ahead of the server's. */
export const secondsAhead = (): number => read()[0]?.ahead ?? 0;

/**
 * Converts the date of the last sync, or of the database file, to the server's time, to request all
 * changes since then. The result may be too early, but never too late. 0 requests everything.
 */
export function changedSince(date: number): number {
  if (!date) return 0;
  const possible = read().filter(({ since, until = date }) => since <= date && date <= until);
  return Math.floor(date - Math.max(0, ...possible.map(({ ahead }) => ahead))) - MARGIN;
}
