import { useEffect, useRef, useState } from "react";
import { Text, View } from "react-native";
import { LoginProgressController } from "@/auth/signIn/LoginProgressController";
import { PAGES } from "@/core/routes/PAGES";
import { LinkButton } from "@/core/ui/buttons/LinkButton";
import { RoundedButton } from "@/core/ui/buttons/RoundedButton";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { ProgressScene } from "@/scenes/shared/start/ProgressScene";

interface LoginProgressSceneProps {
  onComplete: () => void;
}

const LoginFailureStyles = createStyleSheet(({ colors, fonts }) => ({
  page: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: 24,
    padding: 32,
    backgroundColor: colors.background,
  },
  message: {
    maxWidth: 480,
    color: colors.text,
    fontSize: fonts.size.xl,
    textAlign: "center",
  },
  button: { width: { S_0: 280, L_744: 320 } },
}));

/** The last step of a sign-in. Should it break off, the learner decides how to go on. */
export const LoginProgressScene = ({ onComplete }: LoginProgressSceneProps) => {
  const styles = useStyles(LoginFailureStyles);
  const navigator = useAppNavigator();
  const [progress, setProgress] = useState(0);
  const [title, setTitle] = useState("");
  const [failure, setFailure] = useState<string>();
  const controller = useRef<LoginProgressController>(undefined);

  const run = () => {
    setFailure(undefined);
    void controller.current?.run();
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: one run for each page
  useEffect(() => {
    controller.current = new LoginProgressController({
      onProgress: setProgress,
      onTitle: setTitle,
      onComplete,
      onFailed: setFailure,
    });
    run();
  }, []);

  if (!failure) return <ProgressScene progress={progress} title={title} />;
  return (
    <View style={styles.page}>
      <Text role="alert" style={styles.message}>
        {failure}
      </Text>
      <RoundedButton title={_("Try again")} onPress={run} style={styles.button} />
      <LinkButton
        title={_("Back to login")}
        onPress={() => {
          controller.current?.leave();
          navigator.go(PAGES.AUTH.LOGIN);
        }}
      />
    </View>
  );
};
