import advanced from "./videos/signup/advanced.mp4";
import beginner from "./videos/signup/beginner.mp4";
import intermediate from "./videos/signup/intermediate.mp4";
import intro from "./videos/signup/intro.mp4";
import thanks from "./videos/signup/thanks.mp4";
import welcome from "./videos/signup/welcome.mp4";

/**
 * The videos of the sign-up. The intro is in portrait and plays once. The other videos are 4:3 and
 * loop.
 */
export const SIGNUP_VIDEOS = {
  SIGNUP_INTRO: intro,
  SIGNUP_WELCOME: welcome,
  SIGNUP_DIFFICULTY_BEGINNER: beginner,
  SIGNUP_DIFFICULTY_INTERMEDIATE: intermediate,
  SIGNUP_DIFFICULTY_ADVANCED: advanced,
  SIGNUP_THANKS: thanks,
};
