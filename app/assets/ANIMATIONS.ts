/** A vector animation in the form that the players on phone and browser read. */
export interface AnimationDocument {
  v: string;
  fr: number;
  ip: number;
  op: number;
  w: number;
  h: number;
  assets: object[];
  layers: object[];
}

/** Each document is read when it is first asked for, and kept. */
export const ANIMATIONS = {
  VOICE_REPLAY: (): AnimationDocument => require("./animations/voice-replay.json"),
  COLORED_LOADER: (): AnimationDocument => require("./animations/colored-loader.json"),
  SIGNUP_HAPPY: (): AnimationDocument => require("./animations/signup-happy.json"),
  SIGNUP_TARGET: (): AnimationDocument => require("./animations/signup-target.json"),
  SIGNUP_CELEBRATING: (): AnimationDocument => require("./animations/signup-celebrating.json"),
  QUIZ_CELEBRATING: (): AnimationDocument => require("./animations/quiz-celebrating.json"),
  QUIZ_COMPLETED: (): AnimationDocument => require("./animations/quiz-completed.json"),
  QUIZ_LEARNING: (): AnimationDocument => require("./animations/quiz-learning.json"),
  QUIZ_LIKE: (): AnimationDocument => require("./animations/quiz-like.json"),
  QUIZ_ROCKED: (): AnimationDocument => require("./animations/quiz-rocked.json"),
  QUIZ_STUDENT: (): AnimationDocument => require("./animations/quiz-student.json"),
};
