/** Milliseconds where the name or a comment says nothing else. */
export const ANIMATION_TIMINGS = {
  dailyGoal: {
    soundDelay: 300,
    /** Seconds. */
    pointsCountdown: 1.5,
    appear: 300,
  },
  details: {
    poster_appear: 80,
    buttons_appear: 100,
    /** Layout points below its place where the buttons panel starts. */
    buttons_delta: 20,
  },
  list: {
    footer_delay: 600,
    cell_fadeout_delay: 600,
    cell_fadeout_duration: 400,
  },
  quiz: {
    speechRecognition: {
      /** Tenths: the bars stretch from 1.2 to 2.8 times their height. */
      minLineRate: 12,
      maxLineRate: 28,
    },
  },
} as const;
