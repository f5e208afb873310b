/*
 * Renders a centered animation above a translated line of text that invites the learner to add
 * words. It takes no props and keeps no state, so its parent alone decides when it appears.
 */
import { Text, View } from "react-native";
import { LottieAnimationType } from "@/core/shared/LottieAnimationType";
import { LottieAnimation } from "@/core/ui/animation/LottieAnimation";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";

/** Shown instead of a quiz button if the learner hasn't added any words from the item. */
export const ChallengeNotice = () => {
  const styles = useStyles(ChallengeStyles);
  return (
    <View style={styles.notice}>
      <LottieAnimation type={LottieAnimationType.QUIZ_LEARNING} style={styles.drawing} />
      <Text style={styles.text}>{_("Add words next time for a quiz challenge!")}</Text>
    </View>
  );
};

/**
 * The aspect ratio of 1 derives the drawing's height from its width, so just the width has to
 * vary.
 */
const ChallengeStyles = createStyleSheet(({ colors, fonts }) => ({
  notice: { alignItems: "center", marginBottom: { S_0: 14, L_744: 20 } },
  drawing: { width: { S_0: 90, L_744: 130 }, aspectRatio: 1 },
  text: { color: colors.text, fontSize: fonts.size.l, textAlign: "center" },
}));
