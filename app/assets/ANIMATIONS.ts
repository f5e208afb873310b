/** A vector animation in the JSON format that the players on phones and in browsers read. */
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

type Load = () => Promise<{ default: AnimationDocument }>;

/** Functions that load an animation when it is first needed. */
export const ANIMATIONS = {
  VOICE_REPLAY: () => import("./animations/voice-replay.json"),
  COLORED_LOADER: () => import("./animations/colored-loader.json"),
  SIGNUP_HAPPY: () => import("./animations/signup-happy.json"),
  SIGNUP_TARGET: () => import("./animations/signup-target.json"),
  SIGNUP_CELEBRATING: () => import("./animations/signup-celebrating.json"),
  QUIZ_CELEBRATING: () => import("./animations/quiz-celebrating.json"),
  QUIZ_COMPLETED: () => import("./animations/quiz-completed.json"),
  QUIZ_LEARNING: () => import("./animations/quiz-learning.json"),
  QUIZ_LIKE: () => import("./animations/quiz-like.json"),
  QUIZ_ROCKED: () => import("./animations/quiz-rocked.json"),
  QUIZ_STUDENT: () => import("./animations/quiz-student.json"),
} satisfies Record<string, Load>;
