import { DateUnit } from "@/core/helpers/DateManager";
import type { LocalStorage } from "@/core/storage/LocalStorage";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { recordFromServer } from "./serverRecord";

const KEY = STORAGE_KEYS.SETTINGS.RFR;

/** Parameters of spaced repetition. "EF" is the easiness factor. */
export interface SRSSettingsData {
  defaultEF: number;
  /** Intervals after the first and the second repetition. */
  i1: number;
  i2: number;
  /** Quality of an answer: `l1` for a wrong answer, `l4` for a correct one. */
  l1: number;
  l2: number;
  l3: number;
  l4: number;
  maxEF: number;
  /** 0 or less means no limit. */
  maxInterval: number;
  minEF: number;
  minQuality: number;
  /** Seconds in one unit of an interval. */
  unit: number;
}

const DEFAULTS: SRSSettingsData = {
  defaultEF: 3.5,
  i1: 2,
  i2: 4,
  l1: 1,
  l2: 0,
  l3: 0,
  l4: 6,
  maxEF: 500,
  maxInterval: 10000,
  minEF: 1,
  minQuality: 1,
  unit: DateUnit.DAY,
};

const SERVER_NAMES = {
  defaultEF: "initialEF",
  i1: "I1",
  i2: "I2",
  l1: "L1",
  l2: "L2",
  l3: "L3",
  l4: "L4",
  maxEF: "maxEF",
  maxInterval: "maxInterval",
  minEF: "minEF",
  minQuality: "minQuality",
  unit: "unit",
};

const UNITS: Record<string, DateUnit> = { minute: DateUnit.MINUTE, hour: DateUnit.HOUR };

export class SRSSettingsManager {
  constructor(private readonly storage: LocalStorage) {}

  getSettings(): SRSSettingsData {
    return this.storage.getAny(KEY, DEFAULTS);
  }

  setSettings(settings: SRSSettingsData): void {
    this.storage.setAny(KEY, settings);
  }

  saveFromServer(values: Record<string, unknown>): void {
    const unit = UNITS[String(values.unit)] ?? DateUnit.DAY;
    this.setSettings(recordFromServer(DEFAULTS, SERVER_NAMES, { ...values, unit }));
  }
}
