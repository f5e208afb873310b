import { EntityProgressStatus } from "@/core/shared/EntityProgressStatus";
import { EntityType } from "@/core/shared/EntityType";
import { EntityInformer } from "@/database/entities/EntityInformer";

const { AUDIO, VIDEO, FLASHCARD, COURSE, PLAYLIST, RFR, ALREADY_KNOWN } = EntityType;

/** What a progress bar needs to know about an item, a word or a caption. */
export interface ProgressSource {
  isProgressAllowed(): boolean;
  /** In percent. */
  getLearningProgress(): number;
  getIsAlreadyKnown(): boolean;
  getStatus(): EntityProgressStatus;
}

/**
 * Determines an item's status from two percentages: how much the learner has learned, and how well
 * they still remember it.
 */
export class EntityProgressManager implements ProgressSource {
  private readonly type: EntityType;

  constructor(
    readonly tag: string,
    private readonly learned = 0,
    private readonly strength = 0,
    private readonly isLoading = false,
  ) {
    this.type = EntityInformer.typeByTag(tag);
  }

  isProgressAllowed(): boolean {
    return [AUDIO, VIDEO, FLASHCARD, COURSE, PLAYLIST].includes(this.type);
  }

  getStatus(): EntityProgressStatus {
    if (this.type === RFR) return EntityProgressStatus.NEED_REVIEW;
    if (this.type === ALREADY_KNOWN) return EntityProgressStatus.LEARNED;
    if (this.learned < 100) return EntityProgressStatus.LEARNING;
    return this.strength < 100 ? EntityProgressStatus.NEED_REVIEW : EntityProgressStatus.LEARNED;
  }

  isLearning(): boolean {
    return this.getStatus() === EntityProgressStatus.LEARNING;
  }

  isForReview(): boolean {
    return this.getStatus() === EntityProgressStatus.NEED_REVIEW;
  }

  isLearned(): boolean {
    return this.getStatus() === EntityProgressStatus.LEARNED;
  }

  getLearningProgress(): number {
    return this.learned;
  }

  getStrengthProgress(): number {
    return this.strength;
  }

  /** Always false: only a word or caption can be marked as known, not a whole item. */
  getIsAlreadyKnown(): boolean {
    return false;
  }

  getIsLoadingProgress(): boolean {
    return this.isLoading;
  }
}
