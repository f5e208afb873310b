import { useEffect, useState } from "react";
import { Keyboard } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { ErrorManager } from "@/api/ErrorManager";
import { inBackground } from "@/api/inBackground";
import { AuthFactory } from "@/auth/AuthFactory";
import { ATTStatusManager } from "@/auth/consent/ATTStatusManager";
import { DevTools } from "@/core/developer/DevTools";
import { PAGES } from "@/core/routes/PAGES";
import { LogTag } from "@/core/shared/LogTag";
import { QVLoader } from "@/core/ui/animation/QVLoader";
import { NavigationHeader } from "@/core/ui/headers/NavigationHeader";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { DeepLinkingService } from "@/scenes/shared/links/DeepLinkingService";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { useBackAction } from "@/scenes/shared/navigation/useBackAction";
import { EventSenderFactory } from "@/sync/events/EventSenderFactory";
import { SignupAttPage } from "../signUp/SignupPromotionPages";
import { type Credentials, LoginForm } from "./LoginForm";

export const LoginScreen = () => {
  const navigator = useAppNavigator();
  useEffect(() => {
    inBackground(EventSenderFactory.getEventsCollector().sendEvent("Viewed Log In Screen"));
  }, []);

  return (
    <>
      <DeepLinkingService />
      <LoginScreenCore
        onForgotPassword={() => navigator.go(PAGES.AUTH.FORGOT_PASSWORD)}
        onSignup={() => navigator.go(PAGES.AUTH.SIGNUP)}
        onLogin={() => navigator.go(PAGES.AUTH.LOGIN_PROGRESS)}
      />
    </>
  );
};

interface LoginScreenCoreProps {
  /** Called instead of going back to the previous page. */
  onBack?: () => void;
  onForgotPassword: () => void;
  onSignup?: () => void;
  /**
   * Called when the server has accepted the login. Must open the login progress page, which loads
   * the learner's data.
   */
  onLogin: () => void;
}

/** The content of the login page. The sign-up also shows it, in a modal. */
export const LoginScreenCore = ({ onBack, onLogin, ...links }: LoginScreenCoreProps) => {
  const styles = useStyles(LoginScreenStyles);
  const { isBusy, isConsentAsked, login } = useLogin(onLogin);

  return (
    <SafeAreaView edges={["bottom", "left", "right"]} style={styles.screen}>
      {isConsentAsked ? (
        <SignupAttPage onComplete={onLogin} />
      ) : (
        <>
          <NavigationHeader leftButton={onBack && { onPress: onBack }} useSafeArea={!onBack} />
          <LoginForm
            {...links}
            isBusy={isBusy}
            onLogin={login}
            isForDeveloper={DevTools.getCurrent() !== undefined}
          />
        </>
      )}
      {isBusy && <QVLoader />}
    </SafeAreaView>
  );
};

function useLogin(onLogin: () => void) {
  const [isBusy, setIsBusy] = useState(false);
  const [isConsentAsked, setIsConsentAsked] = useState(false);

  // Disables going back: the login would continue, and sign the learner in on another page.
  useBackAction(isBusy || isConsentAsked, () => {});

  const login = async ({ email, password, impersonateId }: Credentials): Promise<boolean> => {
    Keyboard.dismiss();
    setIsBusy(true);
    try {
      await AuthFactory.getLoginManager().login(email, password, impersonateId.trim());
      if (await new ATTStatusManager().isATTShouldBePresented()) setIsConsentAsked(true);
      else onLogin();
      return true;
    } catch (error) {
      new ErrorManager(error).log([LogTag.AUTH, LogTag.API]).showToUser();
      return false;
    } finally {
      setIsBusy(false);
    }
  };

  return { isBusy, isConsentAsked, login };
}

const LoginScreenStyles = createStyleSheet(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.background },
}));
