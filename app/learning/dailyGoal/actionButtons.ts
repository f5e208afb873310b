/**
 * What the daily-goal page offers. The first word names the highlighted part at the top, the second
 * the plain button below it.
 */
export enum DailyGoalActionButtonsType {
  CHALLENGE_LESSON = "DailyGoalActionButtonsTypeCHALLENGE_LESSON",
  CHALLENGE_NEXT = "DailyGoalActionButtonsTypeCHALLENGE_NEXT",
  COURSE_QUIZ = "DailyGoalActionButtonsTypeCOURSE_QUIZ",
  LESSON_QUIZ = "DailyGoalActionButtonsTypeLESSON_QUIZ",
  NEXT_QUIZ = "DailyGoalActionButtonsTypeNEXT_QUIZ",
  QUIZ_COURSE = "DailyGoalActionButtonsTypeQUIZ_COURSE",
  QUIZ_NEXT = "DailyGoalActionButtonsTypeQUIZ_NEXT",
}

export interface ActionButtonsFacts {
  isFromQuiz: boolean;
  /** Whether the learner opened the item from a course. */
  isFromCourse: boolean;
  isEntityHasLesson: boolean;
  lessonWasWatched: boolean;
  /** Whether there are words for a quiz. */
  areFeaturedExist: boolean;
  /** True if the item is learned. The quiz button is then the lower one. */
  areButtonsSwap: boolean;
}

/** Chooses the buttons of the daily-goal page, which follows an item or a quiz. */
export function chooseActionButtons(facts: ActionButtonsFacts): DailyGoalActionButtonsType {
  const { isFromQuiz, isEntityHasLesson, areButtonsSwap } = facts;
  if (!facts.areFeaturedExist)
    return isEntityHasLesson && !isFromQuiz
      ? DailyGoalActionButtonsType.CHALLENGE_LESSON
      : DailyGoalActionButtonsType.CHALLENGE_NEXT;
  if (isEntityHasLesson && !facts.lessonWasWatched && !isFromQuiz)
    return DailyGoalActionButtonsType.LESSON_QUIZ;
  if (facts.isFromCourse)
    return areButtonsSwap
      ? DailyGoalActionButtonsType.COURSE_QUIZ
      : DailyGoalActionButtonsType.QUIZ_COURSE;
  return areButtonsSwap
    ? DailyGoalActionButtonsType.NEXT_QUIZ
    : DailyGoalActionButtonsType.QUIZ_NEXT;
}
