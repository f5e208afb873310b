/*
 * Keeps the streak freeze values that the server sends as one stored record, and returns the
 * defaults until a first record has been saved.
 */
import type { LocalStorage } from "@/core/storage/LocalStorage";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { recordFromServer } from "./serverRecord";

const KEY = STORAGE_KEYS.SETTINGS.STREAK_FREEZE;

export interface StreakFreeze {
  /** In points. */
  cost: number;
  recoveryFrom: number;
  recoveryPeriod: number;
}

const DEFAULTS: StreakFreeze = { cost: 1000, recoveryFrom: 0, recoveryPeriod: 1 };

const SERVER_NAMES = {
  cost: "streak_freeze_cost",
  recoveryFrom: "streak_recovery_from",
  recoveryPeriod: "streak_recovery_period",
};

export class StreakFreezeSettings {
  constructor(private readonly storage: LocalStorage) {}

  getSettings(): StreakFreeze {
    return this.storage.getAny(KEY, DEFAULTS);
  }

  saveFromServer(values: Record<string, unknown>): void {
    // Replaces the whole record: a value that is missing or not numeric goes back to its default,
    // not to the one stored before. `{ streak_freeze_cost: "500" }` gives a cost of 500, with 0
    // and 1 for the recovery values.
    this.storage.setAny(KEY, recordFromServer(DEFAULTS, SERVER_NAMES, values));
  }
}
