import type { LocalStorage } from "@/core/storage/LocalStorage";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { recordFromServer } from "./serverRecord";

const KEY = STORAGE_KEYS.SETTINGS.ENCOURAGEMENTS;

const SERVER_NAMES = {
  pointsCorrectionStep: "correct_correction_step",
  pointsCQ1: "correct_cq_1",
  pointsCQ2: "correct_cq_2",
  pointsCQ3: "correct_cq_3",
  pointsWatchContent: "points_content",
  pointsWQ1: "correct_wq_1",
  pointsWQ2: "correct_wq_2",
  pointsWQ3: "correct_wq_3",
};

/**
 * Points for what the learner does. "CQ" is a question about a sentence, "WQ" one about a word: 1
 * is for choosing the answer, 2 for putting it together, 3 for typing it.
 */
export type Encouragements = Record<keyof typeof SERVER_NAMES, number>;

const DEFAULTS: Encouragements = {
  pointsCorrectionStep: 20,
  pointsCQ1: 20,
  pointsCQ2: 20,
  pointsCQ3: 20,
  pointsWatchContent: 20,
  pointsWQ1: 20,
  pointsWQ2: 20,
  pointsWQ3: 20,
};

export class EncouragementSettings {
  constructor(private readonly storage: LocalStorage) {}

  getSettings(): Encouragements {
    return this.storage.getAny(KEY, DEFAULTS);
  }

  saveFromServer(values: Record<string, unknown>): void {
    this.storage.setAny(KEY, recordFromServer(DEFAULTS, SERVER_NAMES, values));
  }
}
