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

/** Asks for the mail with the link, and for the new password when that link has led here. */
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
  // Below this page may be another one for the same purpose.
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

/** One call to the server at a time; what fails is a text for the learner. */
function useAttempt() {
  const [isBusy, setIsBusy] = useState(false);
  const [failure, setFailure] = useState<string>();

  // Who left now would be signed in all the same, on another page.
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
