import type { ApiFluencyType } from "@/database/fluency/ApiFluencyType";
import type { QuizRoundCalculator } from "./QuizRoundCalculator";

/** Tells the server which words and sentences are understood: it doesn't know the rules. */
export class FluencySyncPreparator {
  constructor(private readonly roundCalculator: QuizRoundCalculator) {}

  async prepare(rows: readonly ApiFluencyType[]): Promise<ApiFluencyType[]> {
    return rows
      .filter((row) => row.entity > 0)
      .map((row) => ({ ...row, understood: this.roundCalculator.isUnderstood(row) }));
  }
}
