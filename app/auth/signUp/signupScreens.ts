import { CoursesFetcher } from "@/database/courses/CoursesFetcher";
import { DifficultyLevel } from "@/i18n/DifficultyLevel";
import { DifficultyLevelManager } from "../DifficultyLevelManager";

export enum SignupScreen {
  LANGUAGES = "SignupScreenLANGUAGES",
  DIFFICULTIES = "SignupScreenDIFFICULTIES",
  DAILY_GOAL = "SignupScreenDAILY_GOAL",
  REMINDER = "SignupScreenREMINDER",
  ATT = "SignupScreenATT",
  FORM = "SignupScreenFORM",
  AFTERWORD = "SignupScreenAFTERWORD",
  GENRES = "SignupScreenGENRES",
  MARKETING_REASON = "SignupScreenMARKETING_REASON",
  MARKETING_AGE = "SignupScreenMARKETING_AGE",
  MARKETING_SOURCE = "SignupScreenMARKETING_SOURCE",
  PICK_VIDEO = "SignupScreenPICK_VIDEO",
}

const { LANGUAGES, DIFFICULTIES, DAILY_GOAL, REMINDER, ATT, FORM, AFTERWORD } = SignupScreen;
const { GENRES, MARKETING_REASON, MARKETING_AGE, MARKETING_SOURCE, PICK_VIDEO } = SignupScreen;

/** A shorter sign-up for developers. */
const FAST_SCREENS = [LANGUAGES, DIFFICULTIES, DAILY_GOAL, FORM];

interface FirstScreensOptions {
  isFast?: boolean;
  /** Whether the learner still has to be asked for consent to tracking. */
  isConsentOpen: boolean;
}

export const firstSignupScreens = ({ isFast, isConsentOpen }: FirstScreensOptions) =>
  isFast
    ? FAST_SCREENS
    : [
        LANGUAGES,
        DAILY_GOAL,
        REMINDER,
        MARKETING_REASON,
        DIFFICULTIES,
        MARKETING_AGE,
        MARKETING_SOURCE,
        AFTERWORD,
        ...(isConsentOpen ? [ATT] : []),
        FORM,
      ];

/**
 * Adds the last pages, which depend on the level. Beginners start with a course; if there is none,
 * they choose genres. Other learners choose genres and a first video.
 */
export async function withScreensOfLevel(
  screens: readonly SignupScreen[],
  level = 0,
): Promise<SignupScreen[]> {
  const isBeginner = new DifficultyLevel(level).isBeginner();
  const isCourseThere =
    isBeginner &&
    (await new CoursesFetcher(DifficultyLevelManager.getLevelPairs(level)).isAnyCourseExists());
  return [
    ...screens.filter((screen) => screen !== GENRES && screen !== PICK_VIDEO),
    ...(isCourseThere ? [] : [GENRES]),
    ...(isBeginner ? [] : [PICK_VIDEO]),
  ];
}
