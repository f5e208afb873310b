import { APP_CONFIG } from "@/core/config/APP_CONFIG";
import { DateUnit } from "@/core/helpers/DateManager";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { clock } from "@/platform/clock";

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

/** The latest one comes first. */
const read = () => StorageFactory.getDefault().getAny<DeviceClock[]>(KEY, []);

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
 * The server wrote its time between the two moments. That corrects only what can't be true: else a slow
 * network would look like a wrong clock.
 */
export function noteServerTime(dateHeader = "", sentAt: number, receivedAt = clock.now()): void {
  const time = Date.parse(dateHeader) / 1000;
  if (!(time >= APP_CONFIG.app.database_version)) return;
  const clocks = read();
  const known = clocks[0]?.ahead;
  // The header has no fractions.
  const before = Math.max(known ?? 0, sentAt / 1000 - time - 1);
  const ahead = Math.min(before, receivedAt / 1000 - time);
  if (ahead === known) return;
  const whenSent = withChange(clocks, before, sentAt / 1000);
  StorageFactory.getDefault().setAny(KEY, withChange(whenSent, ahead, receivedAt / 1000));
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
