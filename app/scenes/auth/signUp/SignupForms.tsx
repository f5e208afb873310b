import { useState } from "react";
import { Text, View } from "react-native";
import type { AppleAuthResult } from "@/auth/login/AppleAuthManager";
import { APP_CONFIG } from "@/core/config/APP_CONFIG";
import { DevTools } from "@/core/developer/DevTools";
import { DevToolsUserGenerator } from "@/core/developer/DevToolsUserGenerator";
import { RBIconType, RoundedButton } from "@/core/ui/buttons/RoundedButton";
import TextFieldIcon, { TextFieldIcon as IconType } from "@/core/ui/fields/TextFieldIcon";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { appleId } from "@/platform/appleId";
import { AppleIDLoginButton } from "../AppleIDLoginButton";
import { AuthAgreementsText } from "./AuthAgreementsText";
import { LoginInstead } from "./LoginInstead";
import { SignupPageLayout } from "./SignupPageLayout";

/** Resolves to an error message if the text is rejected. */
type Submit = (text: string) => Promise<string | undefined>;

interface SignupEmailPageProps {
  onSubmit: Submit;
  onApple: (result: AppleAuthResult) => void;
  toggleLoading: (isLoading: boolean) => void;
}

export const SignupEmailPage = ({ onSubmit, onApple, toggleLoading }: SignupEmailPageProps) => {
  const styles = useStyles(SignupFormStyles);
  const field = useField(onSubmit, () => new DevToolsUserGenerator().getEmail());

  return (
    <SignupPageLayout title={_("Sign up and start learning")} onTitleLongPress={field.generate}>
      <TextFieldIcon
        value={field.text}
        action={field.change}
        placeholder={_("Enter your email")}
        keyboardType="email-address"
        autoComplete="email"
        returnKeyType="done"
        onSubmit={field.submit}
        message={field.refusal}
        isError
        autofocus
      />
      <RoundedButton
        title={_("Sign up with email")}
        icon={RBIconType.EMAIL}
        disabled={!field.text.trim()}
        onPress={field.submit}
        style={styles.button}
      />
      {appleId.isAvailable() && (
        <>
          <DividerWithText text={_("or")} />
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

export const SignupPasswordPage = ({ onSubmit }: { onSubmit: Submit }) => {
  const styles = useStyles(SignupFormStyles);
  const shortest = APP_CONFIG.app.password_length;
  const submit = async (password: string) =>
    password.length < shortest
      ? _(
          "It seems your password is too short. It should contain at least {0} characters.",
          shortest,
        )
      : onSubmit(password);
  const field = useField(submit, () => new DevToolsUserGenerator().getPassword());

  return (
    <SignupPageLayout title={_("Choose a password")} onTitleLongPress={field.generate}>
      <TextFieldIcon
        icon={IconType.LOCK}
        value={field.text}
        action={field.change}
        placeholder={_("Password")}
        autoComplete="new-password"
        returnKeyType="done"
        onSubmit={field.submit}
        message={field.refusal ?? _("Minimum {0} characters", shortest)}
        isError={field.refusal !== undefined}
        isSecure
        autofocus
      />
      <RoundedButton
        title={_("Continue")}
        disabled={!field.text}
        onPress={field.submit}
        style={styles.button}
      />
      <AuthAgreementsText />
    </SignupPageLayout>
  );
};

/**
 * The state of a text field. The error message in `refusal` is cleared by the next change or
 * attempt. Developers can have the field filled in automatically.
 */
function useField(onSubmit: Submit, generate: () => string) {
  const devTools = DevTools.getCurrent();
  const [text, setText] = useState(() => (devTools?.isSignupPrefilledData() ? generate() : ""));
  const [refusal, setRefusal] = useState<string>();
  const change = (newText: string) => {
    setText(newText);
    setRefusal(undefined);
  };
  return {
    text,
    refusal,
    change,
    submit: async () => {
      setRefusal(undefined);
      setRefusal(await onSubmit(text));
    },
    generate: devTools && (() => change(generate())),
  };
}

const DividerWithText = ({ text }: { text: string }) => {
  const styles = useStyles(SignupFormStyles);
  return (
    <View style={styles.divider}>
      <View style={styles.line} />
      <Text style={styles.word}>{text}</Text>
      <View style={styles.line} />
    </View>
  );
};

const SignupFormStyles = createStyleSheet(({ colors }) => ({
  button: { marginTop: 8 },
  bottom: { marginTop: { S_0: "auto", L_744: 24 }, paddingTop: 16 },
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
