/*
 * Plays the Lottie animation of a look and, if `isTitleFollowing` is set, replaces it with the
 * translated title when it reports its end.
 */
import { useState } from "react";
import { StyleSheet, Text } from "react-native";
import { LottieAnimation } from "@/core/ui/animation/LottieAnimation";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { Appearing } from "./Appearing";
import type { FinishLook } from "./finishLooks";

interface QuizFinishAnimationProps {
  look: FinishLook;
  /** Whether the title replaces the animation when it has ended. */
  isTitleFollowing?: boolean;
  isLooped?: boolean;
}

/** Plays an animation that fills its parent. */
export const QuizFinishAnimation = ({
  look,
  isTitleFollowing,
  isLooped,
}: QuizFinishAnimationProps) => {
  const styles = useStyles(QuizFinishAnimationStyles);
  // Without `isTitleFollowing` this has no visible effect: the same animation stays mounted after
  // its end.
  const [isPlayed, setIsPlayed] = useState(false);
  return isPlayed && isTitleFollowing ? (
    <Appearing delay={100}>
      <Text style={styles.title}>{_(look.title)}</Text>
    </Appearing>
  ) : (
    <LottieAnimation
      type={look.animation}
      isPlaying
      isLooped={isLooped}
      onFinish={() => setIsPlayed(true)}
      style={StyleSheet.absoluteFill}
    />
  );
};

/**
 * The title has no absolute position, unlike the animation, so it is placed by the parent, which
 * `FinishStage` centres vertically with `justifyContent`.
 */
const QuizFinishAnimationStyles = createStyleSheet(({ colors, fonts }) => ({
  title: {
    color: colors.text,
    fontSize: fonts.size.xxl,
    fontWeight: fonts.weight.medium,
    textAlign: "center",
  },
}));
