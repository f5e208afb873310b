import { useNavigation, usePreventRemove } from "@react-navigation/native";
import { useEffect, useState } from "react";
import { ScrollView, Text } from "react-native";
import { inBackground } from "@/api/inBackground";
import { LoginProgressController } from "@/auth/login/LoginProgressController";
import { PAGES } from "@/core/routes/PAGES";
import { LogTag } from "@/core/shared/LogTag";
import { LinkButton } from "@/core/ui/buttons/LinkButton";
import { RoundedButton } from "@/core/ui/buttons/RoundedButton";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { useIsShortWindow } from "@/scenes/shared/hooks/useIsShortWindow";
import { OpenElsewhere } from "@/scenes/shared/loader/OpenElsewhere";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { ProgressScene } from "@/scenes/shared/start/ProgressScene";
import { SplashLogo } from "@/scenes/shared/start/SplashLogo";

interface LoginProgressSceneProps {
  onComplete: () => void;
}

/**
 * The last step of a login: loads the learner's data. If this fails, learners can try again or
 * leave.
 */
export const LoginProgressScene = ({ onComplete }: LoginProgressSceneProps) => {
  const styles = useStyles(LoginProgressStyles);
  const isShort = useIsShortWindow();
  const navigator = useAppNavigator();
  const navigation = useNavigation();
  const [progress, setProgress] = useState(0);
  const [failure, setFailure] = useState<string>();
  const [controller] = useState(() => new LoginProgressController(setProgress));

  const run = async () => {
    setFailure(undefined);
    const reason = await controller.run();
    if (reason) setFailure(reason);
    else onComplete();
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: starts one run when the page opens
  useEffect(() => {
    inBackground(run(), [LogTag.AUTH]);
  }, []);

  // Learners can only leave after a failure, because a running login can't be stopped. Leaving
  // signs them out, so that they aren't left half signed in.
  usePreventRemove(true, ({ data }) => {
    if (!failure) return;
    controller.leave();
    navigation.dispatch(data.action);
  });

  if (!failure)
    return (
      <ProgressScene progress={progress} title={_("Your journey begins...")}>
        <OpenElsewhere />
      </ProgressScene>
    );
  const leave = () => {
    if (navigation.canGoBack()) navigator.back();
    else navigator.replace(PAGES.AUTH.WELCOME);
  };
  return (
    <ScrollView
      alwaysBounceVertical={false}
      style={styles.page}
      contentContainerStyle={styles.content}
    >
      <SplashLogo style={isShort ? styles.shortLogo : styles.logo} />
      <Text role="alert" style={styles.message}>
        {failure}
      </Text>
      <RoundedButton title={_("Try again")} onPress={run} style={styles.button} />
      <LinkButton title={_("Back to login")} onPress={leave} />
    </ScrollView>
  );
};

const LoginProgressStyles = createStyleSheet(({ colors, fonts }) => ({
  page: { backgroundColor: colors.background },
  content: {
    flexGrow: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: 24,
    padding: 32,
  },
  logo: { width: { S_0: 140, L_744: 200 }, height: { S_0: 140, L_744: 200 } },
  shortLogo: { width: 80, height: 80 },
  message: {
    maxWidth: 480,
    color: colors.text,
    fontSize: fonts.size.xl,
    textAlign: "center",
  },
  button: { width: { S_0: 280, L_744: 320 } },
}));
