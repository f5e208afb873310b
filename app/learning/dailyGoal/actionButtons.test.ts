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
  ["CHALLENGE_LESSON", "an item with a lesson, but without words", { ...NO_WORDS, ...LESSON }],
  ["CHALLENGE_NEXT", "a quiz on an item without words", { ...NO_WORDS, ...LESSON, ...QUIZ }],
  [
    "LESSON_QUIZ",
    "an item of a course whose lesson wasn't watched",
    { ...LESSON, isFromCourse: true },
  ],
  [
    "QUIZ_COURSE",
    "an item of a course whose lesson was watched",
    { ...LESSON, lessonWasWatched: true, isFromCourse: true },
  ],
  [
    "COURSE_QUIZ",
    "a quiz on a learned item of a course",
    { ...QUIZ, isFromCourse: true, areButtonsSwap: true },
  ],
  ["QUIZ_NEXT", "a quiz on an item that isn't learned yet", { ...LESSON, ...QUIZ }],
  ["NEXT_QUIZ", "a quiz on a learned item", { ...QUIZ, areButtonsSwap: true }],
] as const)("the daily-goal page shows the buttons %s after %s", (type, _what, facts) => {
  const expected = DailyGoalActionButtonsType[type];
  expect(chooseActionButtons({ ...AFTER_CONTENT, ...facts })).toBe(expected);
});
