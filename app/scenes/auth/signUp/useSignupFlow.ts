import { useEffect, useRef, useState } from "react";
import { inBackground, orLog } from "@/api/inBackground";
import { AuthFactory } from "@/auth/AuthFactory";
import { AuthManager } from "@/auth/AuthManager";
import { ATTStatusManager } from "@/auth/consent/ATTStatusManager";
import { firstSignupScreens, SignupScreen, withScreensOfLevel } from "@/auth/signUp/signupScreens";
import { DevTools } from "@/core/developer/DevTools";
import { attempt } from "@/core/logging/attempt";
import { LogTag } from "@/core/shared/LogTag";
import { timers } from "@/platform/timers";

const TAGS = [LogTag.AUTH];

/** What hasn't reached the server by then does so while the learner looks around. */
const LONGEST_FINISH = 15_000;

/** From these there is no way back: what came before them is done with. */
const WITHOUT_WAY_BACK: readonly (SignupScreen | undefined)[] = [
  SignupScreen.AFTERWORD,
  SignupScreen.GENRES,
  SignupScreen.PICK_VIDEO,
];

/** The learner has an account by now: whatever fails here, the application opens. */
async function finishSignup(): Promise<void> {
  const finish = () => AuthFactory.getSignupCompletionManager().finishSignup();
  await Promise.race([orLog(finish, TAGS), timers.wait(LONGEST_FINISH)]);
}

/** The pages of the sign-up in their order, which of them is shown, and the way through them. */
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
    /** The level decides which pages come at the end. */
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
