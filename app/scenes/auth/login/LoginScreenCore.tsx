import { useEffect, useRef, useState } from "react";
import { Keyboard, Pressable, Text, type TextInput, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { LoginCompletionController } from "@/auth/signIn/LoginCompletionController";
import type { DevTools } from "@/core/developer/DevTools";
import { HapticAction } from "@/core/haptics/HapticAction";
import { HapticType } from "@/core/haptics/HapticType";
import { PAGES } from "@/core/routes/PAGES";
import { QVLoader } from "@/core/ui/animation/QVLoader";
import { RoundedButton } from "@/core/ui/buttons/RoundedButton";
import TextFieldIcon, { TextFieldIcon as IconType } from "@/core/ui/fields/TextFieldIcon";
import { NavigationHeader } from "@/core/ui/headers/NavigationHeader";
import { useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { AuthLayout } from "../AuthLayout";
import { TextWithLink } from "../TextWithLink";
import { LoginScreenStyles } from "./LoginScreenStyles";
import { useLoginForm } from "./useLoginForm";

interface LoginScreenCoreProps {
  backButtonAction?: () => void;
  isCanSignup?: boolean;
  onAuthAction?: () => void;
  onForgotPasswordPress?: () => void;
  onLoginCompleted?: () => void;
  /** The host's own loader. */
  toggleLoading?: (isLoading: boolean) => void;
  onSignupNeeded?: () => void;
  devTools?: DevTools;
}

/** The page has to stand still before the keyboard comes up. */
const FOCUS_DELAY = 600;

export const LoginScreenCore = (props: LoginScreenCoreProps) => {
  const { backButtonAction, isCanSignup = true, onLoginCompleted, onSignupNeeded } = props;
  const styles = useStyles(LoginScreenStyles);
  const navigator = useAppNavigator();
  const emailField = useRef<TextInput>(null);
  const passwordField = useRef<TextInput>(null);
  const [controller] = useState(() => new LoginCompletionController());
  const [isLoaderShown, setIsLoaderShown] = useState(false);
  const [isImpersonationShown, setIsImpersonationShown] = useState(false);

  const form = useLoginForm({
    controller,
    onAuthAction: props.onAuthAction,
    setIsBlocked: (isBlocked) => {
      if (isBlocked) Keyboard.dismiss();
      (props.toggleLoading ?? setIsLoaderShown)(isBlocked);
    },
  });

  controller.setOnLoginComplete(onLoginCompleted).setShowProgress(() => {
    form.end();
    navigator.go(PAGES.AUTH.LOGIN_PROGRESS);
  });

  useEffect(() => {
    const timer = setTimeout(() => emailField.current?.focus(), FOCUS_DELAY);
    return () => clearTimeout(timer);
  }, []);

  const revealImpersonation = () => {
    if (!props.devTools) return;
    HapticAction.go(HapticType.LIGHT);
    setIsImpersonationShown(true);
  };

  return (
    <SafeAreaView edges={["bottom"]} style={styles.screen}>
      <NavigationHeader
        leftButton={backButtonAction && { onPress: backButtonAction }}
        useSafeArea={!backButtonAction}
      />
      <AuthLayout
        title={_("Login")}
        titleStyle={styles.title}
        containerStyle={styles.layout}
        scrollable
        scrollContainerStyle={styles.scroll}
        footer={
          isCanSignup && (
            <TextWithLink
              text={_("New to Qolvera?")}
              link={_("Sign up")}
              onPress={() => onSignupNeeded?.()}
              onTextLongPress={revealImpersonation}
            />
          )
        }
      >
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
        <Pressable role="link" onPress={props.onForgotPasswordPress} style={styles.link}>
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
      </AuthLayout>
      {isLoaderShown && <QVLoader />}
    </SafeAreaView>
  );
};
