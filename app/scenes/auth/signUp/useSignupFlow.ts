import { useEffect, useRef, useState } from "react";
import { inBackground, logErrors } from "@/api/inBackground";
import { AuthFactory } from "@/auth/AuthFactory";
import { AuthManager } from "@/auth/AuthManager";
import { ATTStatusManager } from "@/auth/consent/ATTStatusManager";
import { firstSignupScreens, SignupScreen, withScreensOfLevel } from "@/auth/signUp/signupScreens";
import { DevTools } from "@/core/developer/DevTools";
import { attempt } from "@/core/logging/attempt";
import { LogTag } from "@/core/shared/LogTag";
import { timers } from "@/platform/timers";

const TAGS = [LogTag.AUTH];

/** In milliseconds. After this time, the app opens even if the first sync is still running. */
const LONGEST_FINISH = 15_000;

/** The pages from which learners can't go back. On the last two, the account already exists. */
const WITHOUT_WAY_BACK: readonly (SignupScreen | undefined)[] = [
  SignupScreen.AFTERWORD,
  SignupScreen.GENRES,
  SignupScreen.PICK_VIDEO,
];

/**
 * Sends the learner's answers and runs the first sync. Errors are only logged: the learner already
 * has an account, so the app opens in any case.
 */
async function finishSignup(): Promise<void> {
  const finish = () => AuthFactory.getSignupCompletionManager().finishSignup();
  await Promise.race([logErrors(finish, TAGS), timers.wait(LONGEST_FINISH)]);
}

/** Returns the pages of the sign-up, the current page, and functions to go back and forth. */
export function useSignupFlow(onComplete: () => void) {
  const [screens, setScreens] = useState<readonly SignupScreen[]>([]);
  const [index, setIndex] = useState(0);
  const [isLoading, setIsLoading] = useState(true);
  const isFinishing = useRef(false);
  const screen = screens[index];

  useEffect(() => {
    AuthManager.getInstance().clearPresetsData();
    const prepare = async () => {
      const isConsentOpen = await attempt("Asking for the consent", () =>
        new ATTStatusManager().isATTShouldBePresented(),
      );
      const isFast = DevTools.getCurrent()?.isSkipSignupUnnecessaryScreens();
      setScreens(firstSignupScreens({ isFast, isConsentOpen: isConsentOpen === true }));
      setIsLoading(false);
    };
    inBackground(prepare(), TAGS);
  }, []);

  const showNextScreen = async (list = screens) => {
    if (index < list.length - 1) {
      setIndex(index + 1);
      return;
    }
    if (isFinishing.current) return;
    isFinishing.current = true;
    setIsLoading(true);
    await finishSignup();
    setIsLoading(false);
    onComplete();
  };

  return {
    screens,
    index,
    screen,
    isLoading,
    setIsLoading,
    isWayBack: !WITHOUT_WAY_BACK.includes(screen),
    showPrevScreen: () => setIndex(index - 1),
    next: () => inBackground(showNextScreen(), TAGS),
    /**
     * Call it once the learner has chosen a level, which determines the last pages of the sign-up.
     */
    nextAfterLevel() {
      const goOn = async () => {
        const list = await withScreensOfLevel(screens, AuthManager.getInstance().getLevel());
        setScreens(list);
        await showNextScreen(list);
      };
      inBackground(goOn(), TAGS);
    },
  };
}

export type SignupFlow = ReturnType<typeof useSignupFlow>;
