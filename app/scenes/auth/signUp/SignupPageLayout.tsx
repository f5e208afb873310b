import { type ReactNode, useState } from "react";
import { Text, View } from "react-native";
import { AnimationFadeInOut } from "@/core/ui/animation/AnimationFadeInOut";
import { RoundedButton } from "@/core/ui/buttons/RoundedButton";
import { GradientView } from "@/core/ui/progress/GradientView";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { AuthLayout } from "../AuthLayout";

interface SignupPageLayoutProps {
  title: string;
  subtitle?: string;
  /** Shown below the children, in gray. */
  description?: string;
  children?: ReactNode;
  /** Without it, the page has no "Continue" button. */
  onContinueButtonPressed?: () => void;
  isContinueButtonDisabled?: boolean;
  wide?: boolean;
  onTitleLongPress?: () => void;
}

/** The layout of all sign-up pages. */
export const SignupPageLayout = (props: SignupPageLayoutProps) => {
  const { subtitle, description, onContinueButtonPressed } = props;
  const styles = useStyles(SignupPageStyles);
  // False while the page fades in, so that a double tap doesn't also answer the next question.
  const [isTouchable, setIsTouchable] = useState(false);

  return (
    <AnimationFadeInOut
      completion={() => setIsTouchable(true)}
      style={[styles.page, !isTouchable && styles.untouchable]}
    >
      <AuthLayout
        title={props.title}
        onTitleLongPress={props.onTitleLongPress}
        wide={props.wide}
        footer={description && <Text style={styles.description}>{description}</Text>}
        bottom={
          onContinueButtonPressed && (
            <View style={styles.bottom}>
              <View style={styles.fade}>
                <GradientView style={styles.gradient} />
              </View>
              <RoundedButton
                title={_("Continue")}
                disabled={props.isContinueButtonDisabled}
                onPress={onContinueButtonPressed}
                style={styles.button}
              />
            </View>
          )
        }
      >
        {!!subtitle && <Text style={styles.subtitle}>{subtitle}</Text>}
        {props.children}
      </AuthLayout>
    </AnimationFadeInOut>
  );
};

const SignupPageStyles = createStyleSheet((theme) => ({
  page: { flex: 1 },
  untouchable: { pointerEvents: "none" },
  subtitle: {
    color: theme.colors.text,
    fontSize: { S_0: 15, L_744: 20 },
    textAlign: "center",
    marginTop: -10,
    marginBottom: { S_0: 20, L_744: 30 },
  },
  bottom: { paddingTop: 8 },
  /** Makes the content fade out where it scrolls behind the button. */
  fade: { position: "absolute", top: -24, left: 0, right: 0, height: 24, pointerEvents: "none" },
  /** Needed in browsers, where absolute positioning alone doesn't stretch a picture. */
  gradient: { width: "100%", height: "100%" },
  button: { alignSelf: "center", maxWidth: { S_0: 480, XXL_1024: 640 } },
  description: {
    color: theme.colors.gray70Support,
    fontSize: { S_0: 16, L_744: 20, XXL_1024: 24 },
    textAlign: "center",
  },
}));
