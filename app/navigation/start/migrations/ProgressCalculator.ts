export type ProgressCallback = (percent: number) => void;

/** Calculates the total progress of several equal parts, in percent. */
export class ProgressCalculator {
  currentProgress = 0;
  partsCount = 0;
  private progressCallback?: ProgressCallback;

  setPartsCount(partsCount: number): this {
    this.partsCount = partsCount;
    return this.moveTo(0);
  }

  setProgressCallback(progressCallback?: ProgressCallback): this {
    this.progressCallback = progressCallback;
    return this;
  }

  partCompleted(): void {
    this.moveTo(this.currentProgress + this.getPartWeight());
  }

  partItemCompleted(percentOfPart: number): void {
    this.progressCallback?.(this.currentProgress + (percentOfPart * this.getPartWeight()) / 100);
  }

  complete(): void {
    this.moveTo(100);
  }

  /** Rounded down, so that the parts never add up to more than 100. */
  getPartWeight(): number {
    return this.partsCount === 0 ? 0 : Math.floor(100 / this.partsCount);
  }

  private moveTo(progress: number): this {
    this.currentProgress = progress;
    this.progressCallback?.(progress);
    return this;
  }
}
