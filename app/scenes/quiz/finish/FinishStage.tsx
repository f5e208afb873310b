/*
 * Lays out the content of a finish stage together with its animation, side by side when the window
 * is wider than it is high, and otherwise one below the other. The children are rendered as given
 * and bring their own delays, while the animation is wrapped in `Appearing` here and waits for
 * `animationDelay`.
 */
import type { ReactNode } from "react";
import { useWindowDimensions, View } from "react-native";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { Appearing } from "./Appearing";

interface FinishStageProps {
  /** Shown below the children, or next to them in landscape. */
  animation: ReactNode;
  animationDelay: number;
  children: ReactNode;
}

export const FinishStage = ({ animation, animationDelay, children }: FinishStageProps) => {
  const styles = useStyles(FinishStageStyles);
  const { width, height } = useWindowDimensions();
  const isWide = width > height;
  return (
    <View style={isWide ? styles.row : styles.column}>
      <View style={isWide ? styles.half : styles.whole}>{children}</View>
      <Appearing
        delay={animationDelay}
        style={[styles.animation, isWide ? styles.beside : styles.below]}
      >
        {animation}
      </Appearing>
    </View>
  );
};

const ANIMATION_SIZE = { S_0: 260, L_744: 320, XXL_1024: 480 };

/**
 * `QuizFinishAnimation` positions its Lottie view absolutely, so it adds no height of its own.
 * `minHeight` in `below` therefore keeps 140 points for it when the content fills the column.
 */
const FinishStageStyles = createStyleSheet(() => ({
  column: {
    flexGrow: 1,
    width: "100%",
    maxWidth: { S_0: 360, L_744: 520, XXL_1024: 740 },
    alignItems: "center",
  },
  row: {
    flexGrow: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 32,
    width: "100%",
  },
  whole: { width: "100%", alignItems: "center" },
  half: { flexShrink: 1, flexBasis: { S_0: 360, L_744: 420, XXL_1024: 480 }, alignItems: "center" },
  animation: { width: ANIMATION_SIZE, maxHeight: ANIMATION_SIZE, justifyContent: "center" },
  below: { flexGrow: 1, minHeight: 140 },
  beside: { flexShrink: 1, height: "100%" },
}));
