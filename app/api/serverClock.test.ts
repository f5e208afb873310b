/*
 * Simulates requests under right and wrong device clocks, then checks which server time
 * `changedSince` gives for a stored date. The calls build up clock periods in storage, so their
 * order within a test matters. Dates passed to `changedSince` are in device time, the expected
 * bounds in server time.
 */
import { StorageFactory } from "@/core/storage/StorageFactory";
import { keyValueStore } from "@/platform/keyValue";
import { changedSince, noteServerTime, secondsAhead } from "./serverClock";

const HOUR = 3600;
const NOON = Date.UTC(2025, 8, 1, 12) / 1000;

beforeEach(() => {
  for (const key of keyValueStore.keys()) keyValueStore.remove(key);
});

/** Simulates a request that takes `seconds`. The device's clock is `ahead` seconds ahead. */
function call(serverTime: number, ahead: number, seconds = 1): void {
  // The header loses its half second, and `noteServerTime` allows one second for that: a clock
  // 18,000 seconds ahead is stored as 17,999.
  const header = new Date((serverTime + seconds / 2) * 1000).toUTCString();
  const sentAt = (serverTime + ahead) * 1000;
  noteServerTime(header, sentAt, sentAt + seconds * 1000);
}

test.each([
  ["right", [0], 0],
  ["ahead", [5 * HOUR], 5 * HOUR],
  ["behind", [-5 * HOUR], -5 * HOUR],
  ["ahead and has been corrected", [5 * HOUR, 0], 5 * HOUR],
  ["right and has been set back", [0, -5 * HOUR], 0],
  ["ahead by 24 hours, then by 5 hours, then right", [24 * HOUR, 5 * HOUR, 0], 24 * HOUR],
  ["ahead by 5 hours, then by 48 hours, then right", [5 * HOUR, 48 * HOUR, 0], 5 * HOUR],
])("a sync misses no changes if the device's clock was %s", (_, clocks, first) => {
  for (const [hours, ahead] of clocks.entries()) call(NOON + hours * HOUR, ahead);
  // Four minutes, not the full margin of five, because the stored difference can be a second
  // short: 18,000 - 17,999 - 300 gives NOON - 299.
  expect(changedSince(NOON + first)).toBeLessThan(NOON - 4 * 60);
});

test("a sync misses no changes if the device's clock was set back right after the last sync", () => {
  call(NOON, HOUR, 50);
  call(NOON + 50, 0);
  // The slow request stores 3574 seconds instead of 3600. Without the margin, the period would end
  // at NOON + 3624, before this date, NOON + 3650.
  expect(changedSince(NOON + 50 + HOUR)).toBeLessThan(NOON + 50 - 4 * 60);
});

test("all changes since the database was made are requested, even if the device's clock is behind", () => {
  call(NOON, -5 * HOUR);
  expect(changedSince(NOON - HOUR)).toBeLessThan(NOON - HOUR);
});

test("syncs don't request old changes again once a wrong clock has been corrected", () => {
  call(NOON, 5 * HOUR);
  call(NOON + HOUR, 0);
  // The wrong period ends about 6 hours and 5 minutes after NOON on its own clock, so this date
  // falls outside it.
  expect(changedSince(NOON + 7 * HOUR)).toBeGreaterThan(NOON + 6.9 * HOUR);
});

test("syncs don't request old changes again if the clock was a month ahead for an hour", () => {
  const month = 30 * 24 * HOUR;
  call(NOON, 0);
  call(NOON + HOUR, month);
  call(NOON + 2 * HOUR, 0);
  // On its own clock, the wrong period starts only at NOON + month, so it doesn't contain this
  // date.
  expect(changedSince(NOON + 3 * HOUR)).toBeGreaterThan(NOON + 2.9 * HOUR);
  // The date of another language, which was last synced while the clock was wrong.
  expect(changedSince(NOON + HOUR + month)).toBeLessThan(NOON + HOUR);
});

test.each([
  ["has the format of an earlier version", { ahead: 0, earlier: [] }],
  ["is a list of invalid entries", [null, 5, { ahead: "5" }]],
])("stored data about the clock is replaced if it %s", (_, stored) => {
  StorageFactory.getDefault().setAny("device_clock", stored);
  expect(changedSince(NOON)).toBe(NOON - 5 * 60);
  call(NOON, 5 * HOUR);
  expect(secondsAhead()).toBeGreaterThan(4.9 * HOUR);
});

test("the clock counts as right if the network is slow or a response has no valid date", () => {
  // The header allows a difference from -26 to 25 seconds. The assumed 0 lies between them and is
  // kept.
  call(NOON, 0, 50);
  for (const header of [undefined, "", "yesterday", new Date(0).toUTCString()])
    noteServerTime(header, NOON * 1000, NOON * 1000);
  expect(secondsAhead()).toBe(0);
  expect(changedSince(0)).toBe(0);
});
