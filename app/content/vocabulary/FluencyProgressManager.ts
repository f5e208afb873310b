/*
 * Derives progress and status from one optional fluency record; without a record the progress is
 * 0, nothing is due and the status is LEARNING.
 */
import type { ProgressSource } from "@/catalogue/progress/EntityProgressManager";
import { DateManager } from "@/core/helpers/DateManager";
import { EntityProgressStatus } from "@/core/shared/EntityProgressStatus";
import type { FluencyType } from "@/core/shared/FluencyType";

/** The learner's progress with one word or caption. */
export class FluencyProgressManager implements ProgressSource {
  constructor(private readonly fluency?: FluencyType) {}

  isProgressAllowed(): boolean {
    return true;
  }

  /** A single correct answer already counts as 100 percent. */
  getLearningProgress(): number {
    // `||` binds tighter than `?:`, so a correct answer in either direction gives 100.
    return this.fluency?.l1_correct || this.fluency?.l2_correct ? 100 : 0;
  }

  getIsAlreadyKnown(): boolean {
    return Boolean(this.fluency?.already_known);
  }

  isReadyForReview(): boolean {
    return this.fluency ? new DateManager().isDueCome(this.fluency.due) : false;
  }

  getStatus(): EntityProgressStatus {
    // Being due is checked first, so a known word that is due shows NEED_REVIEW rather than
    // LEARNED.
    if (this.isReadyForReview()) return EntityProgressStatus.NEED_REVIEW;
    return this.getIsAlreadyKnown() ? EntityProgressStatus.LEARNED : EntityProgressStatus.LEARNING;
  }
}
