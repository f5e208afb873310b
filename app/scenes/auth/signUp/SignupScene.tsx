/*
 * Puts the sign-up together: an intro video, then whichever page `useSignupFlow` names as the
 * current one. `PAGES` gives each screen a render function, which picks the callbacks that its
 * page needs from the flow. A page reports that it is done, and the flow decides what follows. The
 * flow starts while the intro is still playing, so its list of screens can be ready by the end. If
 * it isn't, the loader is shown without a page.
 */
import { type ReactNode, useEffect, useState } from "react";
import { View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { inBackground } from "@/api/inBackground";
import { SignupScreen } from "@/auth/signUp/signupScreens";
import { DevTools } from "@/core/developer/DevTools";
import { PAGES as ROUTES } from "@/core/routes/PAGES";
import { QVLoader } from "@/core/ui/animation/QVLoader";
import { Header } from "@/core/ui/headers/Header";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { DeepLinkingService } from "@/scenes/shared/links/DeepLinkingService";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { useBackAction } from "@/scenes/shared/navigation/useBackAction";
import { EventSenderFactory } from "@/sync/events/EventSenderFactory";
import { SignupFormPage } from "./SignupFormPage";
import { SignupGenresPage } from "./SignupGenresPage";
import { SignupDailyGoalPage, SignupDifficultiesPage } from "./SignupGoalPages";
import { SignupIntroVideo } from "./SignupIntroVideo";
import { SignupLanguagesPage } from "./SignupLanguagesPage";
import {
  SignupMarketingAgePage,
  SignupMarketingReasonPage,
  SignupMarketingSourcePage,
} from "./SignupMarketingPages";
import { SignupPickVideoPage } from "./SignupPickVideoPage";
import { SignupAfterwordPage, SignupAttPage } from "./SignupPromotionPages";
import { SignupReminderPage } from "./SignupReminderPage";
import { type SignupFlow, useSignupFlow } from "./useSignupFlow";

interface SignupSceneProps {
  /** Opens the signed-in part of the app. */
  onSignupComplete: () => void;
}

interface SignupPage {
  /** The page's name in the analytics. Pages without a name aren't tracked. */
  name?: string;
  /**
   * `finishSignIn` is passed separately because it leaves the flow, whereas the functions of
   * `flow` move within it.
   */
  render: (flow: SignupFlow, finishSignIn: () => void) => ReactNode;
}

/**
 * The `Record` type makes the compiler demand an entry for each screen. The order of the entries
 * has no effect; `flow.screens` determines the sequence.
 */
const PAGES: Record<SignupScreen, SignupPage> = {
  [SignupScreen.LANGUAGES]: {
    name: "Select Language",
    // Pages that receive `setIsLoading` control the scene's own loader. While it is shown, the
    // back action is blocked, too.
    render: ({ next, setIsLoading }) => (
      <SignupLanguagesPage onComplete={next} toggleLoading={setIsLoading} />
    ),
  },
  [SignupScreen.DAILY_GOAL]: {
    name: "Daily Goal",
    render: ({ next }) => <SignupDailyGoalPage onComplete={next} />,
  },
  [SignupScreen.REMINDER]: { render: ({ next }) => <SignupReminderPage onComplete={next} /> },
  [SignupScreen.MARKETING_REASON]: {
    render: ({ next }) => <SignupMarketingReasonPage onComplete={next} />,
  },
  [SignupScreen.DIFFICULTIES]: {
    name: "Level Selection",
    // Uses `nextAfterLevel` instead of `next`, because the list of screens has to be rebuilt for
    // the chosen level before the flow moves on.
    render: ({ nextAfterLevel }) => <SignupDifficultiesPage onComplete={nextAfterLevel} />,
  },
  [SignupScreen.MARKETING_AGE]: {
    render: ({ next }) => <SignupMarketingAgePage onComplete={next} />,
  },
  [SignupScreen.MARKETING_SOURCE]: {
    render: ({ next }) => <SignupMarketingSourcePage onComplete={next} />,
  },
  [SignupScreen.AFTERWORD]: { render: ({ next }) => <SignupAfterwordPage onComplete={next} /> },
  [SignupScreen.ATT]: { render: ({ next }) => <SignupAttPage onComplete={next} /> },
  [SignupScreen.FORM]: {
    name: "Registration",
    // The form has two ways out: `next` continues the sign-up, and `finishSignIn` opens the login
    // progress instead.
    render: ({ next, setIsLoading }, finishSignIn) => (
      <SignupFormPage
        onComplete={next}
        onAuthFinished={finishSignIn}
        toggleLoading={setIsLoading}
      />
    ),
  },
  [SignupScreen.GENRES]: {
    name: "Pick Genres",
    render: ({ next, setIsLoading }) => (
      <SignupGenresPage onComplete={next} toggleLoading={setIsLoading} />
    ),
  },
  [SignupScreen.PICK_VIDEO]: { render: ({ next }) => <SignupPickVideoPage onComplete={next} /> },
};

/**
 * `Boolean` turns the `undefined` of absent developer tools into `false`, so the intro is shown
 * then.
 */
const isIntroSkipped = (): boolean => {
  const devTools = DevTools.getCurrent();
  return Boolean(devTools?.isSkipSignupUnnecessaryScreens() || devTools?.isSimulatorUsing());
};

/** The whole sign-up: an intro video, then one page after the other. */
export const SignupScene = ({ onSignupComplete }: SignupSceneProps) => {
  const styles = useStyles(SignupSceneStyles);
  const navigator = useAppNavigator();
  const flow = useSignupFlow(onSignupComplete);
  const { screen, index, isLoading } = flow;
  // Doesn't call `onSignupComplete`, which the flow does after its last screen.
  const finishSignIn = () => navigator.go(ROUTES.AUTH.LOGIN_PROGRESS);
  // The function itself is passed, so the developer settings are read once, when the scene mounts.
  const [isIntroOver, setIsIntroOver] = useState(isIntroSkipped);

  useEffect(() => {
    inBackground(EventSenderFactory.getEventsCollector().sendEvent("Signup Started"));
  }, []);

  useEffect(() => {
    // The first page is tracked when both conditions are met, whichever comes last: the screens
    // are known and the intro is over. Returning to an earlier page tracks it again.
    const name = screen && isIntroOver && PAGES[screen].name;
    if (name) inBackground(EventSenderFactory.getEventsCollector().trackScreen(name));
  }, [screen, isIntroOver]);

  // `showPrevScreen` subtracts 1 without checking the range, hence the condition `index > 0`.
  // While something is loading, or on a page without a way back, the handler leaves the page as it
  // is.
  useBackAction(index > 0, () => {
    if (!isLoading && flow.isWayBack) flow.showPrevScreen();
  });

  // `index` starts at 0 and the header's steps at 1. The loader is drawn in addition to the page,
  // not in its place, so the page stays mounted and keeps its state while loading.
  return (
    <>
      <DeepLinkingService />
      {isIntroOver ? (
        <SafeAreaView style={styles.screen}>
          <View style={styles.header}>
            <Header
              steps={flow.screens.length}
              currentStep={index + 1}
              isHidden={!flow.isWayBack}
              onBackButtonAction={() => navigator.back()}
            />
          </View>
          <View style={styles.page}>
            {screen && <Page key={screen}>{PAGES[screen].render(flow, finishSignIn)}</Page>}
            {isLoading && <QVLoader />}
          </View>
        </SafeAreaView>
      ) : (
        <SignupIntroVideo onComplete={() => setIsIntroOver(true)} />
      )}
    </>
  );
};

/** Wraps each sign-up page, so that its `key` gives the page a fresh state. */
const Page = ({ children }: { children: ReactNode }) => children;

const SignupSceneStyles = createStyleSheet(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.background },
  page: { flex: 1 },
  header: { paddingLeft: 8, paddingRight: 16, paddingVertical: 6 },
}));
