import { DateManager } from "@/core/helpers/DateManager";
import type { FluencyType } from "@/core/shared/FluencyType";
import type { SRSSettingsData } from "@/preferences/SRSSettingsManager";

const FIRST_ITERATION = 1;

type Repetition = Pick<FluencyType, "due" | "ef" | "interval" | "iteration">;

/** Calculates when a word or caption has to be reviewed next (spaced repetition). */
export class SRSCalculator {
  constructor(
    private readonly settings: SRSSettingsData,
    /** The time of the answer. Set it for answers that were given earlier. */
    private readonly now = () => new DateManager().currentTimestamp(),
  ) {}

  calculate<Row extends Repetition>(row: Row, isCorrect: boolean): Row {
    if (!this.isShouldRecalculateSRS(row, isCorrect)) return row;
    const { l1, l4 } = this.settings;
    const iteration = row.iteration ?? FIRST_ITERATION;
    const repetition = this.getRepetition({ ...row, iteration }, isCorrect ? l4 : l1);
    return {
      ...row,
      ...repetition,
      due: this.getCalculatedDue(isCorrect ? repetition.interval : 1),
      iteration: iteration + 1,
    };
  }

  /** A correct answer doesn't change the schedule if the review isn't due yet. */
  isShouldRecalculateSRS({ due }: Pick<FluencyType, "due">, isCorrect: boolean): boolean {
    return due === null || !isCorrect || due <= this.now();
  }

  getCalculatedEasinessFactor(factor: number, quality: number): number {
    const { minQuality, minEF, maxEF } = this.settings;
    if (quality < minQuality) return factor;
    const distance = 5 - quality;
    const next = factor + 0.1 - distance * (0.08 + distance * 0.02);
    return Math.min(Math.max(next, minEF), maxEF);
  }

  /**
   * Returns the next interval. It is longer if the review was overdue, because the learner has
   * remembered the word or caption for this extra time.
   */
  getCalculatedInterval({ due, interval, ef }: Partial<FluencyType>): number {
    const { unit, maxInterval } = this.settings;
    const overdue = due ? this.now() - due : 0;
    const extra = overdue > unit ? Math.floor(overdue / unit) : 0;
    const next = Math.floor(((interval ?? 0) + extra) * (ef ?? 0));
    return Math.max(maxInterval > 0 ? Math.min(next, maxInterval) : next, 1);
  }

  getCalculatedDue(units: number): number {
    return this.now() + this.settings.unit * units;
  }

  private getRepetition(row: Repetition, quality: number): { ef: number; interval: number } {
    const { i1, i2, minQuality } = this.settings;
    const oldFactor = row.ef ?? 0;
    if (row.iteration === FIRST_ITERATION) return { ef: oldFactor, interval: i1 };
    if (row.iteration === FIRST_ITERATION + 1) return { ef: oldFactor, interval: i2 };
    const ef = this.getCalculatedEasinessFactor(oldFactor, quality);
    const interval = quality <= minQuality ? i1 : this.getCalculatedInterval({ ...row, ef });
    return { ef, interval };
  }
}
