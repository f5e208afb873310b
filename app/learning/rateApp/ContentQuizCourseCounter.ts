/*
 * Tracks three reasons for the rating question: enough watched items, a mastered quiz and a course
 * with a quiz on every item. `engage` records progress, `isPopupShouldBeShown` looks for a reached
 * reason, and the answer resets or disables that reason. Every change replaces the data in memory
 * and saves it through the keeper. Once all three reasons are disabled, the question is ended for
 * good.
 */
import type { CoursesFetcher } from "@/database/courses/CoursesFetcher";
import type { Entity } from "@/database/entities/Entity";
import type {
  RateAppData,
  RateAppDataContentQuizCourseKeeper,
} from "./RateAppDataContentQuizCourseKeeper";

export enum RateAppConditionEngage {
  CONTENT = "RateAppConditionEngageCONTENT",
  QUIZ = "RateAppConditionEngageQUIZ",
  QUIZ_COMPLETED = "RateAppConditionEngageQUIZ_COMPLETED",
  QUIZ_IN_COURSE = "RateAppConditionEngageQUIZ_IN_COURSE",
}

/**
 * These names are also keys of `RateAppData`, which lets the methods below look up a reason's
 * section directly.
 */
type Condition = "content" | "quiz" | "course";

const ENOUGH_CONTENTS = 20;

/** Counts what the learner has done until it is time to ask whether they like the app. */
export class ContentQuizCourseCounter {
  private data: RateAppData;
  private entity: Entity | undefined;

  constructor(
    private readonly keeper: RateAppDataContentQuizCourseKeeper,
    private readonly coursesFetcher: CoursesFetcher,
  ) {
    this.data = keeper.loadData();
  }

  /** Sets the item whose course is counted. */
  setEntity(entity: Entity): void {
    // Must be set before a course can be counted or found reached. Without an item, the course
    // reason is simply not reached.
    this.entity = entity;
  }

  engage(kind: RateAppConditionEngage): void {
    const { content, quiz, enabled } = this.data;
    if (!enabled) return;
    if (kind === RateAppConditionEngage.CONTENT && content.enabled)
      this.save({ content: { ...content, appears: content.appears + 1 } });
    if (kind === RateAppConditionEngage.QUIZ_COMPLETED && quiz.enabled)
      this.save({ quiz: { ...quiz, isReached: true } });
    if (kind === RateAppConditionEngage.QUIZ_IN_COURSE) this.engageCourse();
  }

  async isPopupShouldBeShown(): Promise<boolean> {
    return (await this.findReached(["content", "quiz", "course"])) !== undefined;
  }

  /**
   * Called after a negative answer. Watched items and a mastered item can lead to the
   * question again, but a course only once.
   */
  async markPopupShown(): Promise<void> {
    // Searched before the data is read, so that the sections saved below are those current after
    // the wait.
    const reached = await this.findReached(["content", "quiz", "course"]);
    const { content, quiz, course } = this.data;
    // Starts again from 0 whatever the count was: after 22 items, 20 more are needed, not 18.
    if (reached === "content") this.save({ content: { ...content, appears: 0 } });
    if (reached === "quiz") this.save({ quiz: { ...quiz, isReached: false } });
    if (reached === "course") this.save({ course: { ...course, enabled: false } });
    this.endWhenAllIsAsked();
  }

  /** Called after a positive answer. The same reason never leads to the question again. */
  async forceDisable(): Promise<void> {
    const reached = await this.findReached(["content", "course", "quiz"]);
    if (reached) this.save({ [reached]: { ...this.data[reached], enabled: false } });
    this.endWhenAllIsAsked();
  }

  private async findReached(order: readonly Condition[]): Promise<Condition | undefined> {
    if (!this.data.enabled) return undefined;
    for (const condition of order) {
      // A disabled reason is skipped without being checked, which for the course also saves a
      // database query.
      if (this.data[condition].enabled && (await this.isReached(condition))) return condition;
    }
    return undefined;
  }

  private async isReached(condition: Condition): Promise<boolean> {
    const { content, quiz, course } = this.data;
    if (condition === "content") return content.appears >= ENOUGH_CONTENTS;
    if (condition === "quiz") return quiz.isReached;
    const courseId = this.entity?.parentCourseId;
    const engaged = courseId && course.coursesItemsEngaged[courseId];
    if (!engaged) return false;
    // Compares distinct items with the size of the course: in a course of 2 items, 1 tag isn't
    // enough and 2 are.
    return engaged.length >= (await this.coursesFetcher.getCoursesEntities([courseId])).length;
  }

  private engageCourse(): void {
    const { course } = this.data;
    const courseId = this.entity?.parentCourseId;
    if (!this.entity || !courseId || !course.enabled) return;
    // The set counts repeated quizzes on an item once. For a course without an entry yet, it
    // starts empty.
    const tags = new Set(course.coursesItemsEngaged[courseId]).add(this.entity.getTag());
    const coursesItemsEngaged = { ...course.coursesItemsEngaged, [courseId]: [...tags] };
    this.save({ course: { ...course, coursesItemsEngaged } });
  }

  private endWhenAllIsAsked(): void {
    const { content, quiz, course } = this.data;
    if (content.enabled || quiz.enabled || course.enabled) return;
    // The stored flag alone wouldn't last, because `loadData` replaces it with the learner's
    // trail. `complete` adds that trail.
    this.save({ enabled: false });
    this.keeper.complete();
  }

  /**
   * Merges only the top level, so callers must pass a whole section, including the fields that
   * stay the same.
   */
  private save(change: Partial<RateAppData>): void {
    this.data = { ...this.data, ...change };
    this.keeper.saveData(this.data);
  }
}
