/*
 * Draws the inputs, the link and the button of a login form without keeping any of the form's
 * state. The texts, their setters, submit and canSubmit all come from the form object. The
 * keyboard leads from the email to the password, and from there to the same form.submit that the
 * button calls.
 */
import { useEffect, useRef } from "react";
import { Pressable, Text, type TextInput, View } from "react-native";
import { RoundedButton } from "@/core/ui/buttons/RoundedButton";
import TextFieldIcon, { TextFieldIcon as IconType } from "@/core/ui/fields/TextFieldIcon";
import { useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { timers } from "@/platform/timers";
import { LoginScreenStyles } from "./LoginScreenStyles";
import type { LoginForm } from "./useLoginForm";

interface LoginFieldsProps {
  form: LoginForm;
  /**
   * Without it, the link is still drawn, but pressing it does nothing.
   */
  onForgotPasswordPress?: () => void;
  /**
   * Decides only whether the field is drawn. The text itself stays in the form, even while the
   * field is hidden.
   */
  isImpersonationShown: boolean;
}

/** The page has to stand still before the keyboard comes up. */
const FOCUS_DELAY = 600;

export const LoginFields = (props: LoginFieldsProps) => {
  const { form, onForgotPasswordPress, isImpersonationShown } = props;
  const styles = useStyles(LoginScreenStyles);
  const emailField = useRef<TextInput>(null);
  // Gets the focus from the "next" key of the email field. That field submits without blurring, so
  // the keyboard doesn't close in between.
  const passwordField = useRef<TextInput>(null);

  // Runs once per mount, so later renders, such as those after each typed letter, don't pull the
  // focus back to the email.
  useEffect(() => {
    const timer = timers.after(FOCUS_DELAY, () => emailField.current?.focus());
    // Leaving the page within the 600 milliseconds cancels the focus.
    return () => timers.cancel(timer);
  }, []);

  return (
    <>
      <View style={styles.fields}>
        <TextFieldIcon
          ref={emailField}
          icon={IconType.EMAIL}
          value={form.email}
          action={form.setEmail}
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
          value={form.password}
          action={form.setPassword}
          placeholder={_("Password")}
          autoComplete="current-password"
          returnKeyType="done"
          onSubmit={form.submit}
          isSecure
          disableMessages
        />
      </View>
      <Pressable role="link" onPress={onForgotPasswordPress} style={styles.link}>
        <Text style={styles.linkText}>{_("Forgot password?")}</Text>
      </Pressable>
      {isImpersonationShown && (
        <TextFieldIcon
          value={form.impersonateId}
          action={form.setImpersonateId}
          placeholder={_("Impersonate ID")}
          onSubmit={form.submit}
          disableMessages
        />
      )}
      <RoundedButton
        title={_("Login")}
        onPress={form.submit}
        disabled={!form.canSubmit}
        style={styles.button}
      />
    </>
  );
};
