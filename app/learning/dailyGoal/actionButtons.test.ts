import { chooseActionButtons, DailyGoalActionButtonsType } from "./actionButtons";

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
const QUIZ = { isFromQuiz: true };

test.each([
  ["CHALLENGE_LESSON", { ...NO_WORDS, ...LESSON }],
  ["CHALLENGE_NEXT", { ...NO_WORDS, ...LESSON, ...QUIZ }],
  ["LESSON_QUIZ", { ...LESSON, isFromCourse: true }],
  ["QUIZ_COURSE", { ...LESSON, lessonWasWatched: true, isFromCourse: true }],
  ["COURSE_QUIZ", { ...QUIZ, isFromCourse: true, areButtonsSwap: true }],
  ["QUIZ_NEXT", { ...LESSON, ...QUIZ }],
  ["NEXT_QUIZ", { ...QUIZ, areButtonsSwap: true }],
] as const)("the daily-goal page offers %s if %o", (type, facts) => {
  const expected = DailyGoalActionButtonsType[type];
  expect(chooseActionButtons({ ...AFTER_CONTENT, ...facts })).toBe(expected);
});
