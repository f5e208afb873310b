import { inBackground } from "@/api/inBackground";
import { DifficultyLevelManager } from "@/auth/DifficultyLevelManager";
import { User } from "@/core/session/User";
import type { EntityProgress } from "@/core/stores/ProgressStore";
import { CoursesFetcher } from "@/database/courses/CoursesFetcher";
import type { Entity } from "@/database/entities/Entity";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { ContentQuizCourseCounter, RateAppConditionEngage } from "./ContentQuizCourseCounter";
import { RateAppDataContentQuizCourseKeeper } from "./RateAppDataContentQuizCourseKeeper";

/**
 * Decides when to ask learners whether they like the app. Reads the stored data when it is created.
 */
export class RateAppManager {
  private readonly counter = new ContentQuizCourseCounter(
    new RateAppDataContentQuizCourseKeeper(
      SettingsFactory.getStorage({ forUser: true }),
      SettingsFactory.userTrails(),
    ),
    new CoursesFetcher(DifficultyLevelManager.getLevelPairs(User.getCurrent().level)),
  );

  engageContentWatched(): void {
    this.counter.engage(RateAppConditionEngage.CONTENT);
  }

  /**
   * Called after each quiz. Learners are asked when they have mastered an item, or had a quiz on
   * every item of a course.
   */
  engageQuiz(entity: Entity | undefined, progress: EntityProgress & { isAlreadyKnown?: boolean }) {
    if (entity) this.counter.setEntity(entity);
    if (entity?.parentCourseId) this.counter.engage(RateAppConditionEngage.QUIZ_IN_COURSE);
    const isMastered = progress.learned === 100 && progress.strength === 100;
    const { QUIZ, QUIZ_COMPLETED } = RateAppConditionEngage;
    this.counter.engage(isMastered || progress.isAlreadyKnown ? QUIZ_COMPLETED : QUIZ);
  }

  isShouldShowPopup(entity?: Entity): Promise<boolean> {
    if (entity) this.counter.setEntity(entity);
    return this.counter.isPopupShouldBeShown();
  }

  markPositive(): void {
    inBackground(this.counter.forceDisable());
  }

  markNegative(): void {
    inBackground(this.counter.markPopupShown());
  }
}
