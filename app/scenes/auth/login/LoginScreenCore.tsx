import { useState } from "react";
import { Keyboard, useWindowDimensions } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import type { DevTools } from "@/core/developer/DevTools";
import { HapticAction } from "@/core/haptics/HapticAction";
import { HapticType } from "@/core/haptics/HapticType";
import { QVLoader } from "@/core/ui/animation/QVLoader";
import { NavigationHeader } from "@/core/ui/headers/NavigationHeader";
import { useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { AuthLayout } from "../AuthLayout";
import { TextWithLink } from "../TextWithLink";
import { LoginFields } from "./LoginFields";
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

const LOW_WINDOW = 500;

export const LoginScreenCore = (props: LoginScreenCoreProps) => {
  const { backButtonAction, isCanSignup = true, onAuthAction, onLoginCompleted } = props;
  const styles = useStyles(LoginScreenStyles);
  const isWindowLow = useWindowDimensions().height < LOW_WINDOW;
  const [isLoaderShown, setIsLoaderShown] = useState(false);
  const [isImpersonationShown, setIsImpersonationShown] = useState(false);

  const setIsBlocked = (isBlocked: boolean) => {
    if (isBlocked) Keyboard.dismiss();
    (props.toggleLoading ?? setIsLoaderShown)(isBlocked);
  };
  const form = useLoginForm({ onAuthAction, onLoginCompleted, setIsBlocked });

  const revealImpersonation = () => {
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
        titleStyle={[styles.title, isWindowLow && styles.titleOnTop]}
        containerStyle={styles.layout}
        scrollable
        scrollContainerStyle={styles.scroll}
        footer={
          isCanSignup && (
            <TextWithLink
              text={_("New to Qolvera?")}
              link={_("Sign up")}
              onPress={() => props.onSignupNeeded?.()}
              onTextLongPress={props.devTools && revealImpersonation}
            />
          )
        }
      >
        <LoginFields
          form={form}
          onForgotPasswordPress={props.onForgotPasswordPress}
          isImpersonationShown={isImpersonationShown}
        />
      </AuthLayout>
      {isLoaderShown && <QVLoader />}
    </SafeAreaView>
  );
};
