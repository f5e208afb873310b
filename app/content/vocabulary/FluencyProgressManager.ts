import type { ProgressSource } from "@/catalogue/progress/EntityProgressManager";
import { DateManager } from "@/core/helpers/DateManager";
import { EntityProgressStatus } from "@/core/shared/EntityProgressStatus";
import type { FluencyType } from "@/core/shared/FluencyType";

/** How far the learner is with one word or one sentence. */
export class FluencyProgressManager implements ProgressSource {
  constructor(private readonly fluency?: FluencyType) {}

  isProgressAllowed(): boolean {
    return true;
  }

  /** One right answer of either kind fills the bar. */
  getLearningProgress(): number {
    return this.fluency?.l1_correct || this.fluency?.l2_correct ? 100 : 0;
  }

  getIsAlreadyKnown(): boolean {
    return Boolean(this.fluency?.already_known);
  }

  isReadyForReview(): boolean {
    return this.fluency ? new DateManager().isDueCome(this.fluency.due) : false;
  }

  getStatus(): EntityProgressStatus {
    if (this.isReadyForReview()) return EntityProgressStatus.NEED_REVIEW;
    return this.getIsAlreadyKnown() ? EntityProgressStatus.LEARNED : EntityProgressStatus.LEARNING;
  }
}
