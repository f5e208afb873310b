/** In milliseconds, unless the name or a comment says otherwise. */
export const ANIMATION_TIMINGS = {
  dailyGoal: {
    soundDelay: 300,
    /** In seconds. */
    pointsCountdown: 1.5,
    appear: 300,
  },
  details: {
    poster_appear: 80,
    buttons_appear: 100,
    /** The distance by which the buttons slide up when they appear, in layout points. */
    buttons_delta: 20,
  },
  list: {
    footer_delay: 600,
    cell_fadeout_delay: 600,
    cell_fadeout_duration: 400,
  },
  quiz: {
    speechRecognition: {
      /**
       * In tenths. `SpeechAnimationLine` picks a random value from this range, by which its sound
       * bars stretch. It adds more for some of them.
       */
      minLineRate: 12,
      maxLineRate: 28,
    },
  },
} as const;
