/** The first word of a name is the highlighted button, above; the second the plain one, below. */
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
  /** The learner came from a course. */
  isFromCourse: boolean;
  isEntityHasLesson: boolean;
  lessonWasWatched: boolean;
  /** Whether there are words to quiz. */
  areFeaturedExist: boolean;
  /** The item is learned: another quiz of it is less of interest. */
  areButtonsSwap: boolean;
}

/** What is offered after a content or a quiz. */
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
