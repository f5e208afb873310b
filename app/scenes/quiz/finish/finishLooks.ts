/*
 * Maps the result of a quiz to an animation and a title for each of the two finish stages. A
 * completed item gets its own pair whatever the grade is; otherwise the grade selects the pair.
 * The texts stay in English here, marked with `uiText`, and are translated when they are rendered.
 */
import { LottieAnimationType } from "@/core/shared/LottieAnimationType";
import { uiText } from "@/i18n/uiText";
import { QuizStatisticResultsAccuracyGrade } from "@/quiz/finish/QuizStatistic";

const { HIGH, GOOD, MODERATE, NEED_IMPROVEMENT, NONE } = QuizStatisticResultsAccuracyGrade;
const { QUIZ_ROCKED, QUIZ_LIKE, QUIZ_STUDENT, QUIZ_LEARNING, QUIZ_COMPLETED, QUIZ_CELEBRATING } =
  LottieAnimationType;

export interface FinishLook {
  animation: LottieAnimationType;
  /** In English. Callers translate it with `_`. */
  title: string;
}

/** The first look is shown with the item, the second one with the results. */
type FinishLooks = readonly [item: FinishLook, results: FinishLook];

/**
 * The `Record` type makes the compiler demand a pair for each grade, so a new grade can't be
 * forgotten here. Within a pair the animation is the same and just the title changes. The line
 * break in a title splits it into two lines on the screen.
 */
const BY_GRADE: Record<QuizStatisticResultsAccuracyGrade, FinishLooks> = {
  [HIGH]: [
    {
      animation: QUIZ_ROCKED,
      title: uiText("Excellent work!\nYour dedication shines through."),
    },
    {
      animation: QUIZ_ROCKED,
      title: uiText("Impressive progress!\nEvery language opens new worlds."),
    },
  ],
  [GOOD]: [
    { animation: QUIZ_LIKE, title: uiText("Great job!\nYou're moving closer to fluency.") },
    {
      animation: QUIZ_LIKE,
      title: uiText("Well done!\nYour journey is progressing beautifully."),
    },
  ],
  [MODERATE]: [
    {
      animation: QUIZ_STUDENT,
      title: uiText("Good effort!\nEach challenge is a growth opportunity."),
    },
    {
      animation: QUIZ_STUDENT,
      title: uiText("On track!\nRemember, every expert was once a beginner."),
    },
  ],
  [NEED_IMPROVEMENT]: [
    {
      animation: QUIZ_LEARNING,
      title: uiText("Keep going!\nEvery mistake is a step to success."),
    },
    {
      animation: QUIZ_LEARNING,
      title: uiText("Stay determined.\nUps and downs are part of learning."),
    },
  ],
  [NONE]: [
    {
      animation: QUIZ_LEARNING,
      title: uiText("Every new word is a milestone.\nKeep growing!"),
    },
    { animation: QUIZ_LEARNING, title: uiText("Languages bridge cultures.\nEmbrace the journey!") },
  ],
};

/**
 * Both stages share this title, and only their animations differ. The first stage shows it after
 * its animation has ended, the second one as its heading.
 */
const COMPLETED_TITLE = uiText("Hurray! 100% complete.\nCelebrate your progress!");
const COMPLETED: FinishLooks = [
  { animation: QUIZ_COMPLETED, title: COMPLETED_TITLE },
  { animation: QUIZ_CELEBRATING, title: COMPLETED_TITLE },
];

/** Returns the looks for the grade, or special ones if this quiz has completed the item. */
export const getFinishLooks = (
  isCompleted: boolean,
  grade: QuizStatisticResultsAccuracyGrade,
): FinishLooks => (isCompleted ? COMPLETED : BY_GRADE[grade]);
