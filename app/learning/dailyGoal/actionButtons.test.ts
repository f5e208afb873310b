/*
 * Checks `chooseActionButtons` with a table in which each row overrides a few facts of a common
 * base. The rows follow the order of the function's checks: missing words first, then an unwatched
 * lesson, then the course.
 */
import { chooseActionButtons, DailyGoalActionButtonsType } from "./actionButtons";

/**
 * Unchanged, these facts lead to QUIZ_NEXT, so a row needs to state only what differs.
 */
const AFTER_CONTENT = {
  isFromQuiz: false,
  isFromCourse: false,
  isEntityHasLesson: false,
  lessonWasWatched: false,
  areFeaturedExist: true,
  areButtonsSwap: false,
};
const NO_WORDS = { areFeaturedExist: false };
const LESSON = { isEntityHasLesson: true };
/**
 * Coming from a quiz rules out the lesson buttons, even if the lesson wasn't watched.
 */
const QUIZ = { isFromQuiz: true };

test.each([
  [
    "a notice above the lesson",
    "an item that has a lesson but no words",
    "CHALLENGE_LESSON",
    { ...NO_WORDS, ...LESSON },
  ],
  [
    "a notice above the next item",
    "a quiz on an item without words",
    "CHALLENGE_NEXT",
    { ...NO_WORDS, ...LESSON, ...QUIZ },
  ],
  [
    "the lesson above the quiz",
    "a course item whose lesson wasn't watched",
    "LESSON_QUIZ",
    { ...LESSON, isFromCourse: true },
  ],
  [
    "the quiz above the course",
    "a course item whose lesson was watched",
    "QUIZ_COURSE",
    { ...LESSON, lessonWasWatched: true, isFromCourse: true },
  ],
  [
    "the course above the quiz",
    "a quiz on a learned course item",
    "COURSE_QUIZ",
    { ...QUIZ, isFromCourse: true, areButtonsSwap: true },
  ],
  [
    "the quiz above the next item",
    "a quiz on an item that isn't learned yet",
    "QUIZ_NEXT",
    { ...LESSON, ...QUIZ },
  ],
  [
    "the next item above the quiz",
    "a quiz on a learned item",
    "NEXT_QUIZ",
    { ...QUIZ, areButtonsSwap: true },
  ],
] as const)("the daily-goal page shows %s after %s", (_buttons, _what, type, facts) => {
  // `as const` keeps `type` a literal, so it can index the enum.
  const expected = DailyGoalActionButtonsType[type];
  expect(chooseActionButtons({ ...AFTER_CONTENT, ...facts })).toBe(expected);
});
