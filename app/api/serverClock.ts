import { APP_CONFIG } from "@/core/config/APP_CONFIG";
import { DateUnit } from "@/core/helpers/DateManager";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { clock } from "@/platform/clock";

/** In seconds. Some learners set it by hand, and the dates that were kept by it stay. */
interface DeviceClock {
  /** Of the server's. */
  ahead: number;
  /** How far it was ahead before it was set back, and what it had come to at most. */
  earlier: { ahead: number; until: number }[];
}

/** It outlasts sign-outs, as the clock does. */
const KEY = "device_clock";
/** For what is known only roughly, and for what the server hears while it answers. */
const MARGIN = 5 * DateUnit.MINUTE;

const read = () => StorageFactory.getDefault().getAny<DeviceClock>(KEY, { ahead: 0, earlier: [] });

/**
 * The server wrote its time between the two moments. That corrects only what can't be true: else a slow
 * network would look like a wrong clock.
 */
export function noteServerTime(dateHeader = "", sentAt: number, receivedAt = clock.now()): void {
  const time = Date.parse(dateHeader) / 1000;
  if (!(time >= APP_CONFIG.app.database_version)) return;
  const { ahead: known, earlier } = read();
  // The header has no fractions.
  const before = Math.max(known, sentAt / 1000 - time - 1);
  const ahead = Math.min(before, receivedAt / 1000 - time);
  if (ahead === known) return;
  const wasSetBack = before - ahead > DateUnit.MINUTE;
  const left = { ahead: before, until: receivedAt / 1000 + before - ahead + MARGIN };
  const further = earlier.filter((other) => other.ahead > before);
  const clocks = wasSetBack ? [...further, left] : earlier;
  StorageFactory.getDefault().setAny(KEY, { ahead, earlier: clocks });
}

/** By so many seconds this device's clock is ahead of the server's. */
export const secondsAhead = (): number => read().ahead;

/**
 * Since when to ask the server for news, for the date of the last exchange by this device's clock, or for
 * that of the database, which is the server's own. It may be earlier, never later; 0 asks for everything.
 */
export function newsDate(date: number): number {
  if (!date) return 0;
  const { ahead, earlier } = read();
  const possible = earlier.filter(({ until }) => date <= until).map((other) => other.ahead);
  return Math.floor(date - Math.max(0, ahead, ...possible)) - MARGIN;
}
