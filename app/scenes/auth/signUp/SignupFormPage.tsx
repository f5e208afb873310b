import { useState } from "react";
import { Text, View } from "react-native";
import { ErrorManager } from "@/api/ErrorManager";
import { inBackground } from "@/api/inBackground";
import { QVAlert } from "@/api/QVAlert";
import { AuthFactory } from "@/auth/AuthFactory";
import { AuthManager } from "@/auth/AuthManager";
import type { AppleAuthResult } from "@/auth/signIn/AppleAuthManager";
import { EmailChecker } from "@/auth/signUp/EmailChecker";
import { APP_CONFIG } from "@/core/config/APP_CONFIG";
import { contacts } from "@/core/config/contacts";
import { DevTools } from "@/core/developer/DevTools";
import { DevToolsUserGenerator } from "@/core/developer/DevToolsUserGenerator";
import { PAGES } from "@/core/routes/PAGES";
import { LogTag } from "@/core/shared/LogTag";
import { RBIconType, RoundedButton } from "@/core/ui/buttons/RoundedButton";
import TextFieldIcon, { TextFieldIcon as IconType } from "@/core/ui/fields/TextFieldIcon";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { AppleIDLoginButton } from "../AppleIDLoginButton";
import { LoginScreenCore } from "../login/LoginScreen";
import { TextWithLink } from "../TextWithLink";
import { AuthAgreementsText } from "./AuthAgreementsText";
import { SignupModal } from "./SignupModal";
import { SignupPageLayout } from "./SignupPageLayout";

interface SignupFormPageProps {
  toggleLoading: (isLoading: boolean) => void;
  /** The account is made and signed in. */
  onComplete: () => void;
  /** The learner had an account already, and nothing is left to ask. */
  onAuthFinished: () => void;
}

export const SignupFormPage = ({ onAuthFinished, ...props }: SignupFormPageProps) => {
  const [isPasswordAsked, setIsPasswordAsked] = useState(false);

  const onApple = ({ isNewUser }: AppleAuthResult) => {
    if (isNewUser) return props.onComplete();
    inBackground(AuthFactory.getLoginCompletionManager().finishLogin(), [LogTag.AUTH]);
    onAuthFinished();
  };

  if (isPasswordAsked) return <SignupPasswordPage {...props} />;
  return (
    <SignupEmailPage
      toggleLoading={props.toggleLoading}
      onComplete={() => setIsPasswordAsked(true)}
      onApple={onApple}
    />
  );
};

interface SignupEmailPageProps {
  toggleLoading: (isLoading: boolean) => void;
  onComplete: () => void;
  onApple: (result: AppleAuthResult) => void;
}

const SignupEmailPage = ({ toggleLoading, onComplete, onApple }: SignupEmailPageProps) => {
  const styles = useStyles(SignupFormStyles);
  const generate = () => new DevToolsUserGenerator().getEmail();
  const devTools = DevTools.getCurrent();
  const [email, setEmail] = useState(() => (devTools?.isSignupPrefilledData() ? generate() : ""));
  const [failure, setFailure] = useState<string>();

  const change = (text: string) => {
    setEmail(text);
    setFailure(undefined);
  };

  const check = async () => {
    toggleLoading(true);
    const reason = await new EmailChecker().check(email);
    toggleLoading(false);
    setFailure(reason);
    if (reason) return;
    AuthManager.getInstance().setEmail(email);
    onComplete();
  };

  return (
    <SignupPageLayout
      title={_("Sign up and start learning")}
      onTitleLongPress={devTools && (() => change(generate()))}
    >
      <TextFieldIcon
        value={email}
        action={change}
        placeholder={_("Enter your email")}
        keyboardType="email-address"
        autoComplete="email"
        returnKeyType="done"
        onSubmit={check}
        message={failure}
        isError
        autofocus
      />
      <RoundedButton
        title={_("Sign up with email")}
        icon={RBIconType.EMAIL}
        disabled={!email.trim()}
        onPress={check}
        style={styles.button}
      />
      {AuthManager.getInstance().isAppleIdAuthAllowed && (
        <>
          <QVDividerWithText />
          <AppleIDLoginButton
            title={_("Continue with Apple")}
            toggleLoading={toggleLoading}
            completedSuccess={onApple}
          />
        </>
      )}
      <AuthAgreementsText />
      <View style={styles.bottom}>
        <LoginInstead />
      </View>
    </SignupPageLayout>
  );
};

/** For learners who already have an account. */
const LoginInstead = () => {
  const navigator = useAppNavigator();
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);

  return (
    <>
      <TextWithLink
        text={_("Already have an account?")}
        link={_("Log in")}
        onPress={() => setIsOpen(true)}
      />
      <SignupModal visible={isOpen} onClose={close}>
        <LoginScreenCore
          onBack={close}
          onForgotPassword={() => {
            close();
            QVAlert.show(`You can change your password by visiting ${contacts.website()}.`);
          }}
          onLogin={() => {
            close();
            navigator.go(PAGES.AUTH.LOGIN_PROGRESS);
          }}
        />
      </SignupModal>
    </>
  );
};

const SignupPasswordPage = (props: Omit<SignupFormPageProps, "onAuthFinished">) => {
  const { toggleLoading, onComplete } = props;
  const styles = useStyles(SignupFormStyles);
  const devTools = DevTools.getCurrent();
  const prepared = () => new DevToolsUserGenerator().getPassword();
  const [password, setPassword] = useState(() =>
    devTools?.isSignupPrefilledData() ? prepared() : "",
  );
  const [failure, setFailure] = useState<string>();
  const shortest = APP_CONFIG.app.password_length;

  const change = (text: string) => {
    setPassword(text);
    setFailure(undefined);
  };

  const signUp = async () => {
    if (password.length < shortest)
      return setFailure(
        _(
          "It seems your password is too short. It should contain at least {0} characters.",
          shortest,
        ),
      );
    const signup = AuthManager.getInstance();
    signup.setPassword(password);
    toggleLoading(true);
    try {
      await AuthFactory.getSignupManager().signup(signup.getSignupData());
    } catch (error) {
      return setFailure(new ErrorManager(error).log([LogTag.AUTH]).getMessage(true));
    } finally {
      toggleLoading(false);
    }
    onComplete();
  };

  return (
    <SignupPageLayout
      title={_("Choose a password")}
      onTitleLongPress={devTools && (() => change(prepared()))}
    >
      <TextFieldIcon
        icon={IconType.LOCK}
        value={password}
        action={change}
        placeholder={_("Password")}
        autoComplete="new-password"
        returnKeyType="done"
        onSubmit={signUp}
        message={failure ?? _("Minimum {0} characters", shortest)}
        isError={failure !== undefined}
        isSecure
        autofocus
      />
      <RoundedButton
        title={_("Continue")}
        disabled={!password}
        onPress={signUp}
        style={styles.button}
      />
      <AuthAgreementsText />
    </SignupPageLayout>
  );
};

/** A line with a word in the middle. */
const QVDividerWithText = () => {
  const styles = useStyles(SignupFormStyles);
  return (
    <View style={styles.divider}>
      <View style={styles.line} />
      <Text style={styles.word}>{_("or")}</Text>
      <View style={styles.line} />
    </View>
  );
};

const SignupFormStyles = createStyleSheet(({ colors }) => ({
  button: { marginTop: 8 },
  bottom: { marginTop: "auto", paddingTop: 16 },
  divider: {
    flexDirection: "row",
    alignItems: "center",
    marginVertical: { S_0: 24, L_744: 30, XXL_1024: 36 },
  },
  line: { flex: 1, height: 1, backgroundColor: colors.barLine },
  word: {
    marginHorizontal: 20,
    color: colors.text,
    fontSize: { S_0: 18, L_744: 20, XXL_1024: 28 },
  },
}));
