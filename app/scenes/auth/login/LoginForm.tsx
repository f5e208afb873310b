/*
 * Keeps the typed texts of a login form and passes them to onLogin, which does the login itself.
 * The texts live in one object, and change replaces single fields of it. The button and the
 * keyboard both end in submit, which checks canSubmit, waits for the result and empties the
 * password after a success. A field for impersonation stays hidden until a developer presses long
 * on the text beside the sign-up link.
 */
import { useEffect, useRef, useState } from "react";
import { Pressable, Text, type TextInput, View } from "react-native";
import { HapticAction } from "@/core/haptics/HapticAction";
import { HapticType } from "@/core/haptics/HapticType";
import { RoundedButton } from "@/core/ui/buttons/RoundedButton";
import TextFieldIcon, { TextFieldIcon as IconType } from "@/core/ui/fields/TextFieldIcon";
import { linkTo } from "@/core/ui/text/linkTo";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { timers } from "@/platform/timers";
import { AuthLayout } from "../AuthLayout";
import { TextWithLink } from "../TextWithLink";

export interface Credentials {
  email: string;
  password: string;
  /** The ID of another user to log in as. Only for developers. */
  impersonateId: string;
}

interface LoginFormProps {
  /**
   * Set by the parent. While it is true, canSubmit is false, which prevents a second login during
   * the first.
   */
  isBusy: boolean;
  /** Resolves to true if the login was successful. */
  onLogin: (credentials: Credentials) => Promise<boolean>;
  onForgotPassword: () => void;
  /** Without it, the form has no link to the sign-up. */
  onSignup?: () => void;
  /**
   * Has an effect only together with onSignup: the text that takes the long press is part of the
   * footer, which isn't drawn without it.
   */
  isForDeveloper?: boolean;
}

/** In milliseconds. The first field gets the focus after this time, when the page has appeared. */
const FOCUS_DELAY = 600;

const EMPTY: Credentials = { email: "", password: "", impersonateId: "" };

export const LoginForm = (props: LoginFormProps) => {
  const { isBusy, onLogin, onSignup, isForDeveloper = false } = props;
  const styles = useStyles(LoginFormStyles);
  const emailField = useRef<TextInput>(null);
  const passwordField = useRef<TextInput>(null);
  const [credentials, setCredentials] = useState(EMPTY);
  const [isImpersonationShown, setIsImpersonationShown] = useState(false);
  // Merges into the latest state, not into the one of the current render. This matters after the
  // wait in submit: clearing the password keeps whatever was typed into the other fields in the
  // meantime.
  const change = (field: Partial<Credentials>) => setCredentials((old) => ({ ...old, ...field }));
  // Trims for the check only: a password of three spaces counts as empty, but onLogin gets the
  // texts exactly as typed. The impersonation ID may stay empty.
  const canSubmit = !isBusy && !!credentials.email.trim() && !!credentials.password.trim();

  useEffect(() => {
    const timer = timers.after(FOCUS_DELAY, () => {
      // The learner may already be typing the password: don't move the focus away from it.
      if (!passwordField.current?.isFocused()) emailField.current?.focus();
    });
    // Without this, the timer would keep running after the form has closed.
    return () => timers.cancel(timer);
  }, []);

  const submit = async () => {
    // The check is needed although the button is disabled, because the done key calls submit as
    // well. If onLogin resolves to false, the password stays, so the learner can correct it. After
    // a success, only the password is emptied; the email and the impersonation ID remain.
    if (canSubmit && (await onLogin(credentials))) change({ password: "" });
  };

  // There is no way to hide the field again: it stays until the form is unmounted.
  const revealImpersonation = () => {
    HapticAction.go(HapticType.LIGHT);
    setIsImpersonationShown(true);
  };

  return (
    <AuthLayout
      title={_("Login")}
      footer={
        onSignup && (
          <TextWithLink
            text={_("New to Qolvera?")}
            link={_("Sign up")}
            onPress={onSignup}
            onTextLongPress={isForDeveloper ? revealImpersonation : undefined}
          />
        )
      }
    >
      <View style={styles.fields}>
        <TextFieldIcon
          ref={emailField}
          icon={IconType.EMAIL}
          value={credentials.email}
          action={(email) => change({ email })}
          placeholder={_("Your Email")}
          keyboardType="email-address"
          autoComplete="email"
          returnKeyType="next"
          submitBehavior="submit"
          onSubmit={() => passwordField.current?.focus()}
          disableMessages
        />
        <TextFieldIcon
          ref={passwordField}
          icon={IconType.LOCK}
          value={credentials.password}
          action={(password) => change({ password })}
          placeholder={_("Password")}
          autoComplete="current-password"
          returnKeyType="done"
          onSubmit={submit}
          isSecure
          disableMessages
        />
      </View>
      <Pressable {...linkTo(props.onForgotPassword)} style={styles.link}>
        <Text style={styles.linkText}>{_("Forgot password?")}</Text>
      </Pressable>
      {isImpersonationShown && (
        <TextFieldIcon
          value={credentials.impersonateId}
          action={(impersonateId) => change({ impersonateId })}
          placeholder={_("Impersonate ID")}
          onSubmit={submit}
          disableMessages
        />
      )}
      <RoundedButton
        title={_("Login")}
        onPress={submit}
        disabled={!canSubmit}
        style={styles.button}
      />
    </AuthLayout>
  );
};

/**
 * The link is 48 high, although its text is smaller, to give fingers enough room.
 */
const LoginFormStyles = createStyleSheet(({ colors, fonts }) => ({
  fields: { gap: 16 },
  link: { alignSelf: "flex-end", minHeight: 48, justifyContent: "center" },
  linkText: { color: colors.primary, fontSize: fonts.size.l },
  button: { marginTop: 8, marginBottom: 8 },
}));
