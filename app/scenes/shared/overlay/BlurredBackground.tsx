/*
 * Lays a dark layer over the whole screen and draws the children above it. The layer contains a
 * touch area that takes each touch as soon as it starts, so `onClose` runs on the press and not on
 * the release. `isAnimated` only decides whether the layer fades in and out.
 */
import type { ReactNode } from "react";
import { View } from "react-native";
import { AnimationFadeInOut } from "@/core/ui/animation/AnimationFadeInOut";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { BLUR_BEHIND } from "./BLUR_BEHIND";
import { keepTouch } from "./keepTouch";

interface BlurredBackgroundProps {
  children: ReactNode;
  isAnimated?: boolean;
  onClose?: () => void;
}

const APPEARANCE_TIME = 150;

/**
 * A view gets `onResponderGrant` only after it has claimed the touch, which this answer does.
 */
const alwaysTrue = () => true;

/** Dims and blurs the page behind its children. Touching the background calls `onClose`. */
export const BlurredBackground = (props: BlurredBackgroundProps) => {
  const { children, isAnimated = false, onClose } = props;
  const styles = useStyles(BlurredBackgroundStyles);
  // Hidden from screen readers: they and keyboards have other ways to close the children.
  const touchArea = (
    <View
      ref={keepTouch}
      aria-hidden
      onStartShouldSetResponder={alwaysTrue}
      onResponderGrant={onClose}
      style={styles.touchArea}
    />
  );

  // The children are siblings of the layer: touches on them don't reach `onClose`, and they don't
  // fade with it.
  return (
    <View style={styles.screen}>
      {isAnimated ? (
        <AnimationFadeInOut duration={APPEARANCE_TIME} style={styles.layer}>
          {touchArea}
        </AnimationFadeInOut>
      ) : (
        <View style={styles.layer}>{touchArea}</View>
      )}
      {children}
    </View>
  );
};

const BlurredBackgroundStyles = createStyleSheet(() => ({
  screen: { flex: 1 },
  layer: {
    position: "absolute",
    inset: 0,
    backgroundColor: "rgba(0, 0, 0, 0.4)",
    ...BLUR_BEHIND,
  },
  touchArea: { flex: 1 },
}));
