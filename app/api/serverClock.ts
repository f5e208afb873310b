import { APP_CONFIG } from "@/core/config/APP_CONFIG";
import { DateUnit } from "@/core/helpers/DateManager";
import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { clock } from "@/platform/clock";
import { isRecord } from "./errors/isRecord";

/** In seconds. Some learners set it by hand, and the dates that were kept by it stay. */
interface DeviceClock {
  /** Of the server's. */
  ahead: number;
  /** In its own time: between the two, dates may have been kept by it. */
  since: number;
  until?: number;
}

/** It outlasts sign-outs, as the clock does. */
const KEY = "device_clock";
/** For what is known only roughly, and for what the server hears while it answers. */
const MARGIN = 5 * DateUnit.MINUTE;
/** Whoever plays with the clock does so often. */
const MOST_CLOCKS = 30;

/** Earlier versions stored other data under the same key. */
const isDeviceClock = (value: unknown): value is DeviceClock =>
  isRecord(value) && typeof value.ahead === "number" && typeof value.since === "number";

/** The latest one comes first. */
function read(): DeviceClock[] {
  const stored = StorageFactory.getDefault().getAny<unknown>(KEY);
  return Array.isArray(stored) ? stored.filter(isDeviceClock) : [];
}

/** The clock shows `now`. Where it was set since the last call, it counts as another one. */
function withChange(clocks: DeviceClock[], ahead: number, now: number): DeviceClock[] {
  const [latest, ...earlier] = clocks;
  if (!latest) return [{ ahead, since: 0 }];
  const change = ahead - latest.ahead;
  if (Math.abs(change) < DateUnit.MINUTE) return [{ ...latest, ahead }, ...earlier];
  const left = { ...latest, until: now - change + MARGIN };
  // What runs may have begun before its first call.
  return [{ ahead, since: now - DateUnit.HOUR }, left, ...earlier].slice(0, MOST_CLOCKS);
}

/**
 * Compares the device's clock with the `Date` header of a response. The stored difference is only corrected
 * if it is impossible: otherwise, a slow network would look like a wrong clock.
 */
export function noteServerTime(dateHeader = "", sentAt: number, receivedAt = clock.now()): void {
  const serverTime = Date.parse(dateHeader) / 1000;
  if (!(serverTime >= APP_CONFIG.app.database_version)) return;
  const clocks = read();
  const known = clocks[0]?.ahead;
  // The server wrote the header after the request was sent, and left out the fraction of a second.
  const leastAhead = sentAt / 1000 - serverTime - 1;
  // It wrote the header before the response arrived.
  const mostAhead = receivedAt / 1000 - serverTime;
  // Before the first response, the clock is assumed to be right.
  const aheadWhenSent = Math.max(known ?? 0, leastAhead);
  // Lower than that if the clock has been set back.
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

/** By so many seconds this device's clock is ahead of the server's. */
export const secondsAhead = (): number => read()[0]?.ahead ?? 0;

/**
 * Since when to ask the server for news, for the date of the last exchange by this device's clock, or for
 * that of the database, which is the server's own. It may be earlier, never later; 0 asks for everything.
 */
export function newsDate(date: number): number {
  if (!date) return 0;
  const possible = read().filter(({ since, until = date }) => since <= date && date <= until);
  return Math.floor(date - Math.max(0, ...possible.map(({ ahead }) => ahead))) - MARGIN;
}
