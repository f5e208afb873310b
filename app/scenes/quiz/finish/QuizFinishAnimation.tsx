import { useState } from "react";
import { Text, useWindowDimensions, View } from "react-native";
import { LottieAnimation } from "@/core/ui/animation/LottieAnimation";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { Appearing } from "./Appearing";
import type { FinishLook } from "./finishLooks";

interface QuizFinishAnimationProps {
  look: FinishLook;
  /** Takes the animation's place when it has been played. */
  isTitleFollowing?: boolean;
  isLooped?: boolean;
}

/** Of a small phone, or one that lies on its side. */
const LITTLE_HEIGHT = 680;

export const QuizFinishAnimation = ({
  look,
  isTitleFollowing,
  isLooped,
}: QuizFinishAnimationProps) => {
  const styles = useStyles(QuizFinishAnimationStyles);
  const [isPlayed, setIsPlayed] = useState(false);
  const isLow = useWindowDimensions().height < LITTLE_HEIGHT;
  return (
    <View style={[styles.box, isLow && styles.lowBox]}>
      {isPlayed && isTitleFollowing ? (
        <Appearing delay={100}>
          <Text style={styles.title}>{_(look.title)}</Text>
        </Appearing>
      ) : (
        <LottieAnimation
          type={look.animation}
          isPlaying
          isLooped={isLooped}
          onFinish={() => setIsPlayed(true)}
          style={[styles.animation, isLow && styles.lowAnimation]}
        />
      )}
    </View>
  );
};

const QuizFinishAnimationStyles = createStyleSheet(({ colors, fonts }) => ({
  box: {
    width: { S_0: 260, L_744: 320, XXL_1024: 480 },
    aspectRatio: 1,
    alignItems: "center",
    justifyContent: "center",
  },
  lowBox: { aspectRatio: "auto", height: 180 },
  animation: { width: "100%", aspectRatio: 1 },
  lowAnimation: { width: 180 },
  title: {
    color: colors.text,
    fontSize: fonts.size.xxl,
    fontWeight: fonts.weight.medium,
    textAlign: "center",
  },
}));
