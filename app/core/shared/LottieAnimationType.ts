/** The animations that are part of the app. */
export enum LottieAnimationType {
  VOICE_REPLAY = 1,
  COLORED_LOADER = 2,
  SIGNUP_HAPPY = 4,
  SIGNUP_TARGET = 5,
  SIGNUP_CELEBRATING = 6,
  QUIZ_CELEBRATING = 7,
  QUIZ_COMPLETED = 8,
  QUIZ_LEARNING = 9,
  QUIZ_LIKE = 10,
  QUIZ_ROCKED = 11,
  QUIZ_STUDENT = 12,
}
