import { useState } from "react";
import { SafeAreaView } from "react-native-safe-area-context";
import { ForgotPasswordController } from "@/auth/passwordReset/ForgotPasswordController";
import { PAGES } from "@/core/routes/PAGES";
import { QVLoader } from "@/core/ui/animation/QVLoader";
import { NavigationHeader } from "@/core/ui/headers/NavigationHeader";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { DeepLinkingService } from "@/scenes/shared/links/DeepLinkingService";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { useBackAction } from "@/scenes/shared/navigation/useBackAction";
import { ForgotPasswordChangePasswordForm } from "./ForgotPasswordChangePasswordForm";
import { ForgotPasswordEmailForm, ForgotPasswordInfo } from "./ForgotPasswordEmail";

/**
 * Sends an email with a link for resetting the password. If the learner has opened that link, asks
 * for the new password.
 */
export const ForgotPasswordScreen = () => {
  const styles = useStyles(ForgotPasswordStyles);
  const navigator = useAppNavigator<typeof PAGES.AUTH.CHANGE_PASSWORD>();
  const code = navigator.getRouteParam("code");
  const [controller] = useState(() => new ForgotPasswordController());
  const [sentTo, setSentTo] = useState<string>();
  const { isBusy, failure, attempt } = useAttempt();

  const send = (email: string) =>
    attempt(async () => {
      await controller.sendEmail(email);
      setSentTo(email);
    });
  const change = (password: string, confirmed: string) =>
    attempt(async () => {
      await controller.changePassword(code, password, confirmed);
      navigator.go(PAGES.AUTH.LOGIN_PROGRESS);
    });
  // If a link has opened this page, the back button leads to the welcome page, because the previous
  // page may be the form for the email address.
  const leave = code ? { onPress: () => navigator.go(PAGES.AUTH.WELCOME) } : undefined;

  return (
    <SafeAreaView edges={["bottom", "left", "right"]} style={styles.screen}>
      <DeepLinkingService />
      <NavigationHeader leftButton={leave} useSafeArea />
      {code ? (
        <ForgotPasswordChangePasswordForm failure={failure} onSubmit={change} />
      ) : sentTo ? (
        <ForgotPasswordInfo email={sentTo} failure={failure} onResend={() => send(sentTo)} />
      ) : (
        <ForgotPasswordEmailForm failure={failure} onSend={send} />
      )}
      {isBusy && <QVLoader />}
    </SafeAreaView>
  );
};

/** Runs one request at a time. `failure` is the error message for the learner. */
function useAttempt() {
  const [isBusy, setIsBusy] = useState(false);
  const [failure, setFailure] = useState<string>();

  // Disables going back: the request would continue, and might sign the learner in on another page.
  useBackAction(isBusy, () => {});

  const attempt = async (work: () => Promise<void>) => {
    setIsBusy(true);
    setFailure(undefined);
    try {
      await work();
    } catch (reason) {
      setFailure(String(reason));
    } finally {
      setIsBusy(false);
    }
  };
  return { isBusy, failure, attempt };
}

const ForgotPasswordStyles = createStyleSheet(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.background },
}));
