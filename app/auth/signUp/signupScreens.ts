import { CoursesFetcher } from "@/database/courses/CoursesFetcher";
import { DifficultyLevel } from "@/i18n/DifficultyLevel";
import { DifficultyLevelManager } from "../DifficultyLevelManager";

/** The pages of the sign-up. */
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

/** For developers, who sign up all day. */
const FAST_SCREENS = [LANGUAGES, DIFFICULTIES, DAILY_GOAL, FORM];

interface FirstScreensOptions {
  isFast?: boolean;
  /** Whether the system has yet to ask if the learner may be tracked. */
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
 * Beginners start with the course of their level. Who has none chooses what to watch, and who knows
 * the language already picks a first video, too.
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
